/*
 * Builds the panels for meeting an opponent and getting ready for a duel, all on one canvas. Build
 * only lays them out and hands them to a TutorialStadiumMenu on the canvas's actor, which fills
 * them with the players, opens them in turn and waits for the presses. Two helpers serve more than
 * one panel: Page makes the full windows, and Energies draws the circle of colours.
 */
using System.Numerics;

namespace Vesk.Tutorial;

static class StadiumMenuBuilder
{
    static readonly Vector2 button = new(840, 132);

    public static TutorialStadiumMenu Build(Canvas canvas)
    {
        var plate = PlayerPlate.Build().Pin(Corner.Top, 0, -56);
        var info = Ui.Panel("PlayerInfo", PanelMotion.FromTop, plate.Actor).On(canvas);
        // The ring is 20 higher than the plate and pinned 10 above its top, at 46 instead of 56,
        // so it stands out by 10 above and below.
        var cp = Emphasis.Build(300, PlayerPlate.Height + 20, fromBelow: true);
        cp.On(canvas).Pin(Corner.Top, 372, -46, 300, PlayerPlate.Height + 20);
        var energy = Ui.Panel("EnergyBall", PanelMotion.Pop, Energies().Actor).On(canvas);

        var play = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Stadium_StartDuel"), Icons.Ball).Pin(Corner.Bottom, 0, 120, button.X, button.Y);
        var mark = Emphasis.Build(button.X + 40, button.Y + 40);
        // The ring is 40 larger than the button both ways, so its foot lies 20 lower, at 100
        // instead of 120, to keep both on one middle.
        mark.Panel.Pin(Corner.Bottom, 0, 100, button.X + 40, button.Y + 40);
        var playPanel = Ui.Panel("Play", PanelMotion.FromBottom, mark.Actor, play.Actor).On(canvas);
        // The ring has a panel of its own inside this one. These two hooks tie it to the button's
        // panel: it fades in once that has opened and is gone once that has closed.
        playPanel.OnOpened = mark.Panel.Open;
        playPanel.OnClosed = mark.Panel.SetClose;

        var (window, page) = Page("InfoWindow", canvas);
        Ui.Text(TextStyles.Title.InOneLine(), GameText.GetText("Label_Duel_Title"), Palette.TextOnDark).On(page).At(52, 48, 900, 100);
        var opponent = DuelistCardBuilder.Build(isOpponent: true).On(page).Pin(Corner.Top, 0, -206, DuelistCardBuilder.Width, DuelistCardBuilder.Height);
        var user = DuelistCardBuilder.Build(isOpponent: false).On(page).Pin(Corner.Top, 0, -890, DuelistCardBuilder.Width, DuelistCardBuilder.Height);
        Ui.Tag(GameText.GetText("Label_Common_Versus"), Palette.Chalk0, Palette.TextOnLight, 104).On(page).Pin(Corner.Top, 0, -820);
        var skills = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Duel_Skills"), Icons.Swap).On(page).Pin(Corner.BottomLeft, 40, 76, 380, 124);
        var next = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Tutorial_Next"), Icons.Next).On(page).Pin(Corner.BottomRight, -40, 76, 596, 124);

        var (items, bag) = Page("ItemWindow", canvas);
        Ui.Text(TextStyles.Title.InOneLine(), GameText.GetText("Label_Duel_Items"), Palette.TextOnDark).On(bag).At(52, 48, 900, 100);
        Balls().On(bag).Pin(Corner.Top, 0, -260);
        // Energies pins its card at 260 for the panel above; here it moves down, as the balls
        // reach from 260 to 590. It is a second card, built by a second call, because each panel
        // needs its own.
        Energies().On(bag).Pin(Corner.Top, 0, -640);
        var start = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Duel_Start"), Icons.Ball).On(bag).Pin(Corner.Bottom, 0, 76, 984, 124);

        play.SEName = next.SEName = start.SEName = UiSound.Confirm;
        return canvas.Actor.Add(new TutorialStadiumMenu
        {
            PlayerInfo = info,
            Plate = plate,
            EmphasisCP = cp,
            EnergyBall = energy,
            Play = playPanel,
            PlayButton = play,
            InfoWindow = window,
            Opponent = opponent,
            User = user,
            StatusChangeButton = skills,
            DuelNextButton = next,
            ItemWindow = items,
            DuelStartButton = start
        });
    }

    /// <summary>Its ground fills the window.</summary>
    static (TweenableUI Window, Actor Page) Page(string name, Canvas canvas)
    {
        // The ground takes touches, so they don't reach what lies behind the window. The page on
        // it keeps the reference size in the middle, so the fixed places of its content hold on a
        // screen of another shape.
        var window = Ui.Panel(name, PanelMotion.Sheet, Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill().Actor).On(canvas);
        return (window, Actor.WithRect("Page").On(window).Pin(Corner.Middle, 0, 0, Canvas.Reference.X, Canvas.Reference.Y));
    }

    static Image Balls()
    {
        var card = Ui.Picture(Draw.SideCard(opponent: false));
        card.Rect.SizeDelta = new(1008, 330);
        Ui.Picture(Draw.Disc(Icons.Ball, Palette.Chalk0, Palette.TextOnLight, 0)).On(card).Pin(Corner.Left, 60, 0, 220, 220);
        Ui.Text(TextStyles.Heading.Left(), GameText.GetText("Label_Duel_EnergyBalls"), Palette.TextOnDark).On(card).At(340, 90, 620, 150);
        return card;
    }

    /// <summary>Each points at the colour that it beats.</summary>
    static Image Energies()
    {
        // The colours stand 120 degrees apart, and each beats the next one clockwise. Red at 90
        // beats yellow at -30: the arrow sits halfway at 30 and is turned by -60, which is the
        // direction from red down to yellow. At 0.62 of the radius it lies a little outside the
        // straight line between the two, which passes at half the radius.
        const float radius = 212, size = 216;
        var card = Ui.Picture(Draw.DarkCard()).Pin(Corner.Top, 0, -260, 860, 700);
        foreach (var (power, degrees) in (ReadOnlySpan<(POWER_TYPE, float)>)[(POWER_TYPE.Red, 90), (POWER_TYPE.Yellow, -30), (POWER_TYPE.Blue, 210)])
        {
            var at = Place(degrees, radius);
            Ui.Picture(Draw.EnergyCard(power, 1)).On(card).Pin(Corner.Middle, at.X, at.Y, size, size);
            var way = Place(degrees - 60, radius * 0.62f);
            var arrow = Ui.Icon(Icons.Next, 104, Palette.TextOnDark, Palette.TextOnDark).On(card).Pin(Corner.Middle, way.X, way.Y);
            arrow.Transform.LocalRotation = Angles.ToRotation(new(0, 0, degrees - 150));
        }
        return card;

        static Vector2 Place(float degrees, float distance)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            // Angles run counterclockwise from the right. A triangle with its tip up reaches 212
            // above its centre but only 106 below, so it is lowered by 50: the heights become 162
            // and -156, nearly even in the card.
            return new Vector2(cos, sin) * distance + new Vector2(0, -50);
        }
    }
}
