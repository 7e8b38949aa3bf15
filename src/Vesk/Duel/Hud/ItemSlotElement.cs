namespace Vesk.Duel;

/// <summary>A high energy item that can be used whenever no card is held.</summary>
public sealed class ItemSlotElement : Component
{
    const int CallSwings = 6;
    const double CallSeconds = 2.1;

    public required POWER_TYPE Type { get; init; }
    public required int ItemId { get; init; }
    public required SimplePressButtonPane Button { get; init; }

    /// <summary>Presses the button.</summary>
    public required Key Key { get; init; }

    public required CanvasGroup Group { get; init; }
    public required Label Levels { get; init; }
    public required Label Count { get; init; }

    /// <summary>Glows during <see cref="Call"/>.</summary>
    public required Image Light { get; init; }

    /// <summary>How many levels it adds.</summary>
    public int UpLevel { get; private set; } = 1;

    public int TotalCount { get; private set; }

    public void ItemSetUp(int count)
    {
        TotalCount = count;
        UpLevel = Math.Max(1, (int)(MasterDataManager.Instance?.GetItemMaster(ItemId)?.ItemValue?.Rate ?? 1));
        Levels.Text = $"+{UpLevel}";
        Show();
    }

    public void ItemUse()
    {
        TotalCount--;
        Show();
        Tweens.Kill(Transform, complete: true);
        Tweens.Sequence(Transform).Append(Transform.ScaleTo(1.3f, 0.2).Ease(Ease.InOutBack)).Append(Transform.ScaleTo(1, 0.15));
    }

    /// <summary>Reminds the user that it is there.</summary>
    public void Call()
    {
        Transform.ScaleTo(1.14f, CallSeconds / CallSwings).Loop(CallSwings, LoopKind.BackAndForth);
        Light.FadeTo(1, CallSeconds / CallSwings).Loop(CallSwings, LoopKind.BackAndForth);
    }

    /// <param name="canPress">If false, or if none is left, a press does nothing at all.</param>
    public void SetUsable(bool isUsable, bool canPress)
    {
        Group.Alpha = isUsable && TotalCount > 0 ? 1 : 0.6f;
        Button.Interactable = canPress && TotalCount > 0;
    }

    protected override void Update()
    {
        if (Button.Interactable && Input.WasPressed(Key)) Button.OnClick?.Invoke();
    }

    void Show() => Count.Text = TotalCount.Show();
}
