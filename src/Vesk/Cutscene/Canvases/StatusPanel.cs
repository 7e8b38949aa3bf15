/*
 * Shows a plate with a name, the power and the shares of its three colours, and slides it in from
 * the left. Build creates the plate with empty texts, Fill writes one PlayerStatusParameter into
 * it, and Enter only moves the plate, whatever it holds.
 */
using System.Globalization;
using System.Numerics;

namespace Vesk.Cutscene;

/// <summary>Who comes onto the pitch: a name, and for footballers their power.</summary>
sealed class StatusPanel : DemoPanel
{
    const float Height = 250, Foot = 330;

    public required Actor Plate { get; init; }
    public required Label Name { get; init; }
    public required Label Match { get; init; }
    public required Label Power { get; init; }
    public required CircleParameterUI Rates { get; init; }

    /// <summary>
    /// The side's colours are fixed here and Fill doesn't change them, so a panel built for one
    /// side can't be reused for the other.
    /// </summary>
    public static StatusPanel Build(bool isOpponent)
    {
        var (panel, group) = Begin("Status");
        var plate = Ui.Picture(Draw.Plate(Palette.Ink900.WithAlpha(0.9f), 34, 0)).On(panel);
        plate.Pin(Corner.Bottom, 0, Foot, 960, Height);
        Ui.Picture(Draw.Flat(isOpponent ? Palette.Rival400 : Palette.Turf400, 5)).On(plate).Pin(Corner.Left, 34, 0, 10, Height - 76);
        var match = Ui.Text(TextStyles.Section.InOneLine(), "", isOpponent ? Palette.Rival200 : Palette.TextOnDarkAccent).On(plate).At(70, 22, 540, 52);
        var name = Ui.Text(TextStyles.Title.InOneLine(), "", Palette.TextOnDark).On(plate).At(70, 72, 570, 92);
        var power = Ui.Text(TextStyles.NumberM.Left() with { Wraps = false }, "", isOpponent ? Palette.Rival200 : Palette.TextOnDarkAccent).On(plate).At(70, 164, 540, 66);
        var rates = Ui.CircleParameter(onDark: true, isWide: true).On(plate).Pin(Corner.Right, -36);
        return panel.Add(new StatusPanel { Group = group, Plate = plate.Actor, Name = name, Match = match, Power = power, Rates = rates });
    }

    protected override bool Fill(object? parameter)
    {
        if (parameter is not PlayerStatusParameter status) return false;
        Name.SetText(status.name);
        Match.Text = status.number is { } number ? GameText.GetText($"ChallengerBattle_Round{number + 1}") : "";
        // A power of 0 leaves the line empty instead of showing a zero.
        Power.Text = status.cp > 0 ? GameText.GetText("Label_Common_Cp") + " " + status.cp.ToString("N0", CultureInfo.CurrentCulture) : "";
        // A team is created without rates, so their sum is 0 and the circle is hidden.
        Rates.Actor.ActiveSelf = status.r + status.y + status.b > 0;
        Rates.Setup(status.r, status.y, status.b);
        return true;
    }

    protected override void Enter()
    {
        Tweens.Kill(Plate.Rect);
        // Pin took the distance to the plate's lower edge, but this position is its centre: 330 +
        // 250 / 2 = 455. It must agree with the Pin in Build, or the plate comes to rest somewhere
        // else.
        var place = new Vector2(0, Foot + Height / 2);
        Plate.Rect.AnchoredPosition = place with { X = -1100 };
        Plate.Rect.AnchoredMoveTo(place, 0.3).Ease(Ease.OutCubic);
    }
}
