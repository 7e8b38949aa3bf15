/*
 * Builds the card for one day of a login bonus and plays its stamping. Build chooses between a
 * wide and a narrow layout by the number of columns, and gives the card a shade and a stamp in
 * either case, invisible unless the day was received. Receive reveals these two later, so it is
 * meant for a card built as not yet received. Coins have fixed icons and names, while other gifts
 * are looked up by their id.
 */
namespace Vesk.Home;

/// <summary>One day of a login bonus: what it brings, and a stamp when it was received.</summary>
sealed class LoginBonusObject : Component
{
    public const float Width = 216, Height = 268, Gap = 22;

    const float StampScale = 1.7f, Shade = 0.4f;

    public required Image Overlay { get; init; }
    public required Image Stamp { get; init; }

    /// <param name="columns">The last day fills up its row.</param>
    /// <param name="isToday">It is stamped later, by <see cref="Receive"/>.</param>
    public static LoginBonusObject Build(LoginBonusItem gift, int columns, bool isLast, bool isToday, bool isReceived)
    {
        // Takes in the gaps between the columns but not the one after the last: 1 column gives
        // 216, 2 give 2 * 238 - 22 = 454.
        var width = columns * (Width + Gap) - Gap;
        var card = Ui.Picture(isToday ? Draw.Card(30, chosen: true) : isLast ? Draw.Flat(Draw.GoldGround, 30) : Draw.Card());
        card.Rect.SizeDelta = new(width, Height);
        var day = Ui.Text(TextStyles.Row.InOneLine() with { Size = 34 }, GameText.GetText("Label_Login_Day", (int)gift.Day), isToday ? Palette.TextOnLightAccent : null).On(card);
        var icon = Ui.Picture(PictureOf(gift)).On(card);
        icon.KeepsAspect = true;
        icon.Actor.ActiveSelf = icon.Picture != null;
        if (columns > 1)
        {
            day.Fill(30, 50, 180, 170);
            icon.Pin(Corner.Right, -26, 0, 144, 144);
            var name = NameOf(gift);
            // A single gift shows its name alone. If the name is empty, the count is shown even
            // for 1, so that the text isn't blank.
            Ui.Text(TextStyles.ButtonM.Left() with { MaxLines = 3 }, gift.Number > 1 || name.Length == 0 ? $"{name} ×{gift.Number.Show()}" : name).On(card).Fill(30, 104, 196, 24);
        }
        else
        {
            day.Style = day.Style.Centered();
            day.Fill(8, 10, 8, 212);
            icon.Pin(Corner.Middle, 0, 14, 128, 128);
            Ui.Text(TextStyles.Chip.InOneLine() with { Size = 44 }, "×" + gift.Number.Show()).On(card).Fill(8, 188, 8, 26);
        }
        var overlay = Ui.Picture(Draw.Flat(Color.Black, 30)).On(card).Fill();
        var stamp = Ui.Picture(Draw.Tick(isToday ? TickState.Ready : TickState.Received)).On(card).Pin(Corner.TopRight, isToday ? 10 : 0, isToday ? -82 : -46, 88, 88);
        (overlay.Alpha, stamp.Alpha) = isReceived ? (Shade, 1) : (0, 0);
        return card.Actor.Add(new LoginBonusObject { Overlay = overlay, Stamp = stamp });
    }

    /// <summary>Completes when the day is stamped.</summary>
    public async Task Receive()
    {
        // Enlarged while its alpha is still 0, so that the jump in size isn't seen and the stamp
        // can shrink into place.
        Stamp.Transform.LocalScale = new(StampScale);
        await Seconds(0.5);
        ShowStamp();
        // Leaves the stamp, which settles in 0.4 seconds, on the bright card for a while before
        // the shade comes. The waits and the last fade add up to about 2.2 seconds.
        await Seconds(1.4);
        await Overlay.FadeTo(Shade, 0.3);
    }

    void ShowStamp()
    {
        UiSound.Play("Present");
        // The fade and the scaling start together, and neither is awaited. OutBack overshoots, so
        // the stamp dips a little below its final size before it settles.
        Stamp.FadeTo(1, 0.2);
        Stamp.Transform.ScaleTo(1, 0.4f).Ease(Ease.OutBack);
    }

    static Picture? PictureOf(LoginBonusItem gift) => gift.Type switch
    {
        PRESENT_TYPE.FreeCoin => LoadAssetUtility.LoadItemIcon("Icon_ItemZC"),
        PRESENT_TYPE.PaidCoin => LoadAssetUtility.LoadItemIcon("Icon_ItemZR"),
        _ => LoadAssetUtility.LoadItemIcon((int)gift.Id)
    };

    /// <summary>
    /// Gives an empty text for an item that the master data doesn't know; Build then falls back on
    /// the count.
    /// </summary>
    static string NameOf(LoginBonusItem gift) => gift.Type switch
    {
        PRESENT_TYPE.FreeCoin => GameText.GetText("Word_NameZG").Trim(),
        PRESENT_TYPE.PaidCoin => GameText.GetText("Word_NameZR").Trim(),
        _ => MasterDataManager.Instance?.GetItemMaster((int)gift.Id)?.Names.ToLString() ?? ""
    };
}
