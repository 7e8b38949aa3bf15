/*
 * Fetches the login bonus and takes its dialog from opening to dismissal. Tell asks the server and
 * cleans up, while Show puts the parts together and runs the sequence: open, let today's
 * LoginBonusObject stamp itself, show what was received, then wait for the user. Days are counted
 * from 1 in BonusDay but from 0 in the array, so each access subtracts 1.
 */
using System.Numerics;

namespace Vesk.Home;

/// <summary>Shows what the days of a login bonus bring, stamps today's and names it. The server has already handed it out.</summary>
sealed class New_LoginBonusController : Component, INotice
{
    const int Columns = 4;
    /// <summary>
    /// MostHeight is 3.4 * 290 = 986, so a longer list is cut within its fourth row.
    /// </summary>
    const float Head = 190, Margin = 34, Foot = 380, RowWidth = 932, MostHeight = 3.4f * (LoginBonusObject.Height + LoginBonusObject.Gap);

    public required DialogStage Stage { get; init; }

    public async Task Tell()
    {
        // Only the first bonus is shown. No answer, an empty list or a bonus without days ends the
        // notice at once.
        if (await Own(ZRConnectionManager.Instance!.CheckLoginBonus()) is not { BonusList: [{ PresentItemList: { Length: > 0 } days } bonus, ..] }) return;
        var root = Ui.Panel("LoginBonus", PanelMotion.Fade).On(Stage);
        try
        {
            await Show(root, bonus, days);
        }
        finally
        {
            // Runs after a failure too, so that no panel is left on the stage when
            // NoticesController goes on.
            root.Actor.Destroy();
        }
    }

    async Task Show(TweenableUI root, LoginBonusInfo bonus, LoginBonusItem[] days)
    {
        var title = bonus.Title?.ToLString() ?? "";
        var background = Ui.Picture(Draw.Dim(), takesTouches: true).On(root).Fill();
        var window = Ui.Panel("Window").On(root);
        // The days come first, because the card's height depends on theirs.
        var (tiles, height) = BuildDays(days, bonus.BonusDay);
        var card = BuildCard(title, height).On(window);
        tiles.On(card);
        root.Open();
        window.Open();
        await Own(window.Ended);

        // A day that isn't in the list has nothing to stamp.
        if (bonus.BonusDay >= 1 && bonus.BonusDay <= days.Length)
        {
            // Relies on the tiles being found in the order in which BuildDays added them. Waiting
            // here holds back the gift's row and the button until the stamping is over.
            await Own(tiles.Actor.AllInChildren<LoginBonusObject>().ElementAt(bonus.BonusDay - 1).Receive());
            var received = BuildReceived(title, days[bonus.BonusDay - 1], bonus.GetItem?.Present ?? 0).On(card).Pin(Corner.Bottom, 0, 192, RowWidth, 186);
            received.Transform.LocalScale = Vector3.Zero;
            _ = received.Transform.ScaleTo(1, 0.35f).Ease(Ease.OutBack);
        }

        var read = new TaskCompletionSource();
        var close = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Common_Continue")).On(card).Pin(Corner.Bottom, 0, 46, 760, 124);
        close.Actor.Add(new KeyRole(KeyMeaning.Leave));
        // The button and the background share one handler. TrySetResult lets a second press pass
        // without an exception.
        close.OnReactionComplete = background.Actor.Add(new SimplePressButtonPane { SEName = UiSound.Back }).OnReactionComplete = _ => read.TrySetResult();
        await Own(read.Task);
        window.Close();
        root.Close();
        await Own(root.Ended);
    }

    static Image BuildCard(string title, float height)
    {
        var card = Ui.Picture(Draw.Dialog(), takesTouches: true).Pin(Corner.Middle, 0, -100, 1000, Head + height + 2 * Margin + Foot);
        card.Color = Color.Hex("E9F0EC");
        var guide = Ui.Picture(Draw.Guide(GuidePose.Waves, half: true)).On(card).Pin(Corner.TopRight, 20, 386, 450, 386);
        guide.KeepsAspect = true;
        // As large as the card, so that only the upper corners are round.
        var frame = Ui.Group("Head").On(card.Actor);
        frame.Add(new Mask { Radius = 48 });
        Ui.Picture(Draw.Flat(Fill.Down(Color.Hex("0C5A44"), Color.Hex("0A4536")))).On(frame).Across(0, Head, 0);
        Ui.Picture(Draw.Stripes(0.05f)).On(frame).Across(0, Head, 0);
        Ui.Text(TextStyles.Title.InOneLine(), GameText.GetText("Label_Login_Title"), Palette.TextOnDark).On(frame).Across(28, 84, 52);
        Ui.Text(TextStyles.Body.InOneLine(), title, Palette.TextOnDark).On(frame).Across(116, 48, 52);
        return card;
    }

    /// <summary>Long campaigns scroll, and begin at today's row.</summary>
    static (DraggableScrollView View, float Height) BuildDays(LoginBonusItem[] days, int today)
    {
        const float step = LoginBonusObject.Height + LoginBonusObject.Gap;
        // The whole-number division rounds up: 7 days give (7 + 3) / 4 = 2 rows, a length of 580.
        var length = (days.Length + Columns - 1) / Columns * step;
        var height = MathF.Min(length, MostHeight);
        // The 28 extra are 14 on each side of the tiles, which start at 14 within the content; the
        // view begins 14 higher to make up for it.
        var view = Ui.ScrollArea("Days").Across(Head + Margin - 14, height + 28, 20);
        view.Content.SizeDelta = new(0, length + 28);
        for (var i = 0; i < days.Length; i++)
        {
            var isLast = i == days.Length - 1;
            // The last day takes the columns left in its row: with 7 days i is 6, so it spans 4 -
            // 2 = 2. Days before today count as received, and today's is left for Receive.
            var tile = LoginBonusObject.Build(days[i], isLast ? Columns - i % Columns : 1, isLast, i + 1 == today, i + 1 < today);
            tile.On(view.Content.Actor).At(14 + i % Columns * (LoginBonusObject.Width + LoginBonusObject.Gap), 14 + i / Columns * step);
        }
        // Dividing whole numbers first gives the row: day 13 of 28 scrolls by 3 * 290 = 870. Day
        // 25 would need 1740 and is held at 2030 - 986 = 1044, the end of the list. A list that
        // fits stays at 0.
        view.Content.AnchoredPosition = new(0, Math.Clamp((today - 1) / Columns * step, 0, length - height));
        return (view, height);
    }

    /// <param name="kept">How many found no room and wait in the present box.</param>
    static Row BuildReceived(string title, LoginBonusItem gift, int kept)
    {
        var present = new PresentData(gift.Type, (int)gift.Id, gift.Number);
        var row = Ui.ItemRow(present.Picture, present.Count, present.Name);
        row.Second.ReadsTags = true;
        row.Second.Text = kept > 0 ? Ui.KeptText(kept) : GameText.GetText("LoginBonus_Receive", title);
        row.Rect.Width = RowWidth;
        row.Wraps = true;
        return row;
    }
}
