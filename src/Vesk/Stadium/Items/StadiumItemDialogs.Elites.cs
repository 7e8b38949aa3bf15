/*
 * Invites elite supporters in a loop: ElitesDialog answers null to leave, 0 to buy and a positive
 * number to invite that many. OpenElites acts on the answer through Purchases or Place and then
 * builds the dialog again, so stock and limit are read afresh. While the dialog is open, the
 * status function and the stepper are shared state: the labels made by Song and the EliteButton
 * keep reading both, so rate, time and button follow the clock and the chosen number.
 */
namespace Vesk.Stadium;

/// <content>Elite supporters sing for the next players: the more supporters, the rarer the players.</content>
public sealed partial class StadiumItemDialogs
{
    /// <param name="status">When they can be invited; it changes while the dialog is open.</param>
    public async Task OpenElites(Func<EliteStatus> status)
    {
        await Own(World.FetchPurse());
        var item = World.ItemOf(ITEM_TYPE.EliteSupporter);
        while (await Own(Stage.Ask(null, (Action<int?> answer) => ElitesDialog(item, status, answer))) is { } count)
        {
            // Place gets no question here.
            if (count > 0) await Place(item.ItemId, null, count);
            else await Own(Purchases.OpenItemBuyDialog(Tables.GetShopItemIDByItemID(item.ItemId), Shop));
        }
        await Own(Stage.Close());
    }

    /// <summary>Answers with how many to invite; 0 if the user has to buy some first.</summary>
    internal static CardsDialog ElitesDialog(MD_ItemMaster item, Func<EliteStatus> status, Action<int?> answer)
    {
        const float overlap = 48;
        var held = World.GetItemInventryCount(item.ItemId);
        // Both the stock and the stadium's remaining room limit the number: with 5 held and room
        // for 3, most is 3.
        var most = Math.Min(held, Stadium.GetEliteItemUseRemainCount());
        // Starts at 1, or at 0 if none can be added.
        var (strip, count) = DialogParts.Count(Math.Min(1, most), most);
        // The text for a full stadium appears if the user has supporters but no room for them.
        // Without any, the usual text stays, as buying comes first.
        var row = Ui.ItemRow(LoadAssetUtility.LoadItemIcon(item.ItemId), "×" + held.Show(), item.Names.ToLString(), GameText.GetText(held > 0 && most == 0 ? "Label_Elite_Full" : "Label_Elite_Text"));
        row.Actor.Get<Image>()!.Picture = null;
        row.Rect.Width = Width;
        row.Wraps = true;
        var back = DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(null));
        // The dialog's own close button is switched off below, so this one takes over the key for
        // leaving.
        back.Actor.Add(new KeyRole(KeyMeaning.Leave));
        var use = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Word_Buy"), () => answer(held == 0 ? 0 : count.Value));
        // Added only if there is something to use. With nothing held the count is 0, and the
        // component would disable the button that leads to buying. It also replaces the caption
        // set above.
        if (held > 0) use.Actor.Add(new EliteButton { Button = use, Count = count, Status = status });
        var buttons = Ui.Grid((Width - 24) / 2, 124, 24, 2, back, use);
        var dialog = Ui.CardsDialog(Song(status, count, overlap), held > 0 ? DialogParts.Stack(28, row.Actor, strip, buttons) : DialogParts.Stack(28, row.Actor, buttons));
        // The lower card lies over the edge of the upper one.
        dialog.Cards[0].Picture = Draw.SideCard(opponent: false, overlap);
        // The negative spacing pulls the lower card up by 48, over the upper one.
        dialog.Cards[0].Actor.Parent!.Get<VerticalLayout>()!.Spacing = -overlap;
        dialog.CloseButton!.Actor.ActiveSelf = false;
        return dialog;
    }

    /// <summary>Shows the effect of the active supporters plus those the user would add, and how much time is left.</summary>
    static Actor Song(Func<EliteStatus> status, Stepper count, float below)
    {
        const float left = 400;
        var head = Actor.WithRect("Rate", rect => rect.SizeDelta = new(Width, 200));
        Ui.Picture(Draw.Disc(Icons.Scarf, Palette.Chalk0, Palette.TextOnLight, 0)).On(head).At(left - 180, 24, 150, 150);
        Ui.Text(TextStyles.Body.Left().InOneLine(), GameText.GetText("Label_Elite_Rate"), Palette.TextOnDarkSecond).On(head).At(left, 0, Width - left, 48);
        var rate = Ui.Text(TextStyles.NumberM.Left() with { Size = 130, Wraps = false }, "", Palette.TextOnDarkAccent).On(head).At(left, 48, Width - left, 140);
        // Adds the stepper's number to those at work, so 3 active and 2 chosen show the rate for
        // 5.
        Follow(rate, () => EliteStatus.Times(Stadium.GetEliteItemCountToDisplayRate(status().Count + count.Value)));

        var (active, time) = (Ui.Stat(GameText.GetText("Label_Elite_Active"), "", onDark: true), Ui.Stat("", "", onDark: true));
        foreach (var label in (ReadOnlySpan<Label>)[active.Caption, active.Value, time.Caption, time.Value]) label.Style = label.Style.Centered();
        Follow(active.Value, () => status().Count.Show());
        // Padding turns "2:05" into "02:05". AlarmOf sets its own blink of 0.15 seconds because
        // EliteStatus.At gives infinity while players appear, which would be a steady red; in
        // other states it returns 0 and the colour stays plain.
        Follow(time.Value, () => status().Left.PadLeft(5, '0'), () => Color.Lerp(Palette.TextOnDark, Palette.Red.MarkOnDark, AlarmOf(status())));
        // The same time has two meanings: until closing while supporters can be invited, otherwise
        // until opening.
        Follow(time.Caption, () => GameText.GetText(status().State == EliteItemState.UseEnable ? "Label_Elite_Left" : "Label_Elite_Opens"));
        var line = Ui.Picture(Draw.Flat(Palette.TextOnDark.WithAlpha(0.2f)));
        line.Rect.SizeDelta = new(Width, 3);
        // The last actor keeps the part covered by the lower card empty: the stack's gap of 28
        // plus its height of 48 - 28 = 20 make up the overlap of 48.
        return DialogParts.Stack(28, head, line.Actor, Ui.Stats(active, time), Actor.WithRect("Below", rect => rect.SizeDelta = new(Width, below - 28)));

        static void Follow(Label label, Func<string> text, Func<Color>? color = null) => label.Actor.Add(new LiveText { Label = label, Text = text, Color = color });
    }

    /// <summary>The time blinks while players appear.</summary>
    static float AlarmOf(EliteStatus status) => status.State == EliteItemState.PlayerAppearing ? (status with { Blink = 0.15 }).RedAt(Time.UnscaledNow) : 0;

    /// <summary>Can be pressed as long as supporters would come in time.</summary>
    sealed class EliteButton : Component
    {
        public required SimplePressButton Button { get; init; }
        public required Stepper Count { get; init; }
        public required Func<EliteStatus> Status { get; init; }

        /// <summary>
        /// Checked continually because both the stepper and the clock can change the result while
        /// the dialog is open.
        /// </summary>
        protected override void Update()
        {
            Button.Face().Text = GameText.GetText("Label_Elite_Use", Count.Value.Show());
            var isPossible = Count.Value > 0 && Status().State == EliteItemState.UseEnable;
            // Calls SetEnable on a change alone, not in every update.
            if (Button.Enabled != isPossible) Button.SetEnable(isPossible);
        }
    }
}
