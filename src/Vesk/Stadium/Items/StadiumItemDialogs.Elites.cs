using System.Globalization;

namespace Vesk.Stadium;

/// <content>Elite supporters sing for the players who come next: the more, the rarer these are.</content>
public sealed partial class StadiumItemDialogs
{
    /// <param name="window">When they can be invited; it changes while the dialog is open.</param>
    public async Task OpenElites(Func<EliteWindow> window)
    {
        if (Tables.ItemMasterList.FirstOrDefault(item => item.ItemType == ITEM_TYPE.EliteSupporter) is not { } item) return;
        await Own(World.FetchPurse());
        while (await Own(Stage.Ask(null, (Action<int?> answer) => ElitesDialog(item, window, answer))) is { } count)
        {
            if (count > 0) await Place(item.ItemId, null, count);
            else await Own(Purchases.OpenItemBuyDialog(Tables.GetShopItemIDByItemID(item.ItemId), Shop));
        }
        await Own(Stage.Close());
    }

    /// <summary>Answers with how many to invite, 0 for who has to buy them first.</summary>
    internal static CardsDialog ElitesDialog(MD_ItemMaster item, Func<EliteWindow> window, Action<int?> answer)
    {
        var held = World.GetItemInventryCount(item.ItemId);
        var most = Math.Min(held, Stadium.GetEliteItemUseRemainCount());
        var (strip, count) = DialogParts.Count(Math.Min(1, most), most);

        var rate = Ui.Figure(GameText.GetText("Label_Elite_Rate"), "", onDark: true, size: 130, color: Palette.TextOnDarkAccent);
        var active = Ui.Figure(GameText.GetText("Label_Elite_Active"), "", onDark: true);
        var time = Ui.Figure(GameText.GetText("Label_Elite_Left"), "", onDark: true);
        Follow(rate, () => GameText.GetText("EliteSupport_MultiplyValue", (Stadium.GetEliteItemCountToDisplayRate(window().Count + count.Value) / 100f).ToString("0.0#", CultureInfo.CurrentCulture)));
        Follow(active, () => window().Count.Show());
        Follow(time, () => window().Time);
        time.Actor.Add(new LiveText { Label = time.Caption, Text = () => GameText.GetText(window().State == EliteItemState.PlayerAppearing ? "Label_Elite_Opens" : "Label_Elite_Left") });

        var row = Ui.ItemRow(LoadAssetUtility.LoadItemIcon(item.ItemId), "×" + held.Show(), item.Names.ToLString(), GameText.GetText("Label_Elite_Text"));
        row.Actor.Get<Image>()!.Picture = null;
        row.Wraps = true;
        var use = DialogStage.Button(ButtonKind.Primary, "", () => answer(count.Value));
        if (held == 0) use = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Word_Buy"), () => answer(0));
        else use.Actor.Add(new EliteButton { Button = use, Count = count, Window = window });
        var buttons = Ui.Grid((Width - 24) / 2, 124, 24, 2, DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(null)), use);
        var dialog = held == 0
            ? Ui.CardsDialog(DialogParts.Stack(28, rate.Actor, Ui.Figures(active, time)), DialogParts.Stack(28, row.Actor, buttons))
            : Ui.CardsDialog(DialogParts.Stack(28, rate.Actor, Ui.Figures(active, time)), DialogParts.Stack(28, row.Actor, strip, buttons));
        dialog.Cards[0].Picture = Draw.SideCard(opponent: false, 48);
        return dialog;

        static void Follow(Figure figure, Func<string> text) => figure.Actor.Add(new LiveText { Label = figure.Value, Text = text });
    }

    /// <summary>Can be pressed as long as they would come in time.</summary>
    sealed class EliteButton : Component
    {
        public required SimplePressButton Button { get; init; }
        public required Stepper Count { get; init; }
        public required Func<EliteWindow> Window { get; init; }

        protected override void Update()
        {
            Button.Face().Text = GameText.GetText("Label_Elite_Use", Count.Value.Show());
            var isPossible = Count.Value > 0 && Window().State == EliteItemState.UseEnable;
            if (Button.Enabled != isPossible) Button.SetEnable(isPossible);
        }
    }
}
