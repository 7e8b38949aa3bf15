namespace Vesk.Duel;

/// <summary>The items that the user keeps chosen for duels, and a button to choose more. They stay chosen until the program ends.</summary>
sealed class DuelItemSelectControllerUI : Component
{
    /// <summary>More aren't shown.</summary>
    public const int MaxDuelItemSelect = 50;

    public required DraggableScrollView ScrollView { get; init; }
    public required SimplePressButtonPane ItemAddButton { get; init; }
    public required DuelItemSelectDialog DuelItemSelectDialog { get; init; }

    Errand Errand => field ??= new(this);

    /// <param name="dialogs">Of the scene, for what is missing.</param>
    public static DuelItemSelectControllerUI Build(StadiumMenuItemUseBuyDialogs dialogs)
    {
        var list = Ui.List();
        var add = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Duel_ChooseItems"), Icons.Plus);
        add.Rect.Height = 124;
        return list.Actor.Add(new DuelItemSelectControllerUI { ScrollView = list, ItemAddButton = add.On(list.Content.Actor), DuelItemSelectDialog = new(dialogs) });
    }

    /// <param name="retryDisp">Nothing can be bought now.</param>
    public void Setup(bool retryDisp)
    {
        ItemAddButton.OnReactionComplete = _ => Errand.Begin(() => Add(retryDisp));
        UpdateUseItemList();
    }

    public void UpdateUseItemList()
    {
        foreach (var row in ScrollView.Content.Actor.AllInChildren<Row>().ToArray()) row.Actor.Destroy();
        foreach (var item in WorldManager.DuelUseItemID.Take(MaxDuelItemSelect))
        {
            var row = DuelItemSelectDialog.Row(item).On(ScrollView.Content.Actor);
            row.Button!.OnReactionComplete = _ => Errand.Begin(() => Cancel(item));
        }
        ItemAddButton.Actor.ActiveSelf = WorldManager.DuelUseItemID.Count < MaxDuelItemSelect;
        ItemAddButton.Actor.SiblingIndex = int.MaxValue;
    }

    async Task Add(bool retryDisp)
    {
        if (await Own(DuelItemSelectDialog.Choose(!retryDisp)) is not { } item || WorldManager.DuelUseItemID.Contains(item)) return;
        WorldManager.DuelUseItemID.Add(item);
        UpdateUseItemList();
    }

    async Task Cancel(int item)
    {
        if (!await Own(DuelItemSelectDialog.Confirm(item, "Word_DuelItemSelectCancel", "Word_Cancel"))) return;
        WorldManager.DuelUseItemID.Remove(item);
        UpdateUseItemList();
    }
}
