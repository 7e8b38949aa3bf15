/*
 * Slides a card in from one side of the screen while its power figure and rates count up from
 * zero. The base class's Open calls Fill, which stores the parameter and sets everything that
 * stays fixed, and only then Enter, which starts the movement. Both Enter and Count read the
 * stored parameter, so they must not run before Fill has accepted one.
 */
namespace Vesk.Cutscene;

/// <summary>Says who comes onto the pitch, and for which match. The user's side comes from the left, the opponent's from the right.</summary>
sealed class NamePanel : DemoPanel
{
    const float Width = 940, Height = 230, Y = 300, Rates = 320;
    const double Coming = 0.28, Counting = 0.6;

    PlayerStatusParameter? shown;

    public required Image Card { get; init; }
    public required Label Name { get; init; }
    public required Label Power { get; init; }
    public required CircleParameterUI Circle { get; init; }
    public required Chip Match { get; init; }

    public static NamePanel Build()
    {
        var (panel, group) = Begin("Names");
        var card = Ui.Picture(null).On(panel).Pin(Corner.Bottom, 0, Y, Width, Height);
        var name = Ui.Text(TextStyles.Title.InOneLine(), "", Palette.TextOnDark).On(card);
        var power = Ui.Text(TextStyles.NumberL.Left() with { Wraps = false }, "", readsTags: true).On(card).Fill(48, 125, Rates, -5);
        var circle = Ui.CircleParameter(onDark: true, isWide: true).On(card).Pin(Corner.Right, -30);
        var match = Ui.Tag("", Palette.Gold400, Palette.Ink900, 76).On(card).Pin(Corner.TopLeft, 44, 46);
        return panel.Add(new NamePanel { Group = group, Card = card, Name = name, Power = power, Circle = circle, Match = match });
    }

    /// <summary>
    /// The count starts halfway through the slide and ends last: 0.14 + 0.6 = 0.74 seconds.
    /// </summary>
    protected override double Unfolding => Coming / 2 + Counting;

    protected override bool Fill(object? parameter)
    {
        shown = parameter as PlayerStatusParameter;
        if (shown == null) return false;
        Card.Picture = Draw.SideCard(shown.isOpponent);
        Name.SetText(shown.name);
        // With rates, the wider right inset keeps a long name clear of the circle.
        Name.Fill(48, 28, shown.HasRates ? Rates : 48, 108);
        Power.Color = shown.isOpponent ? Palette.Rival200 : Palette.Turf300;
        Circle.Actor.ActiveSelf = shown.HasRates;
        if (shown.HasRates) Circle.Setup(shown.r, shown.y, shown.b);
        // Null for any parameter but a RoundTitleParameter, which hides the tag; number 0 gives
        // the key "ChallengerBattle_Round1".
        var match = (shown as RoundTitleParameter)?.number + 1;
        Match.Actor.ActiveSelf = match != null;
        if (match != null) Match.Label.Text = GameText.GetText("ChallengerBattle_Round" + match);
        // The count begins after a delay, during which the previous showing's values would
        // otherwise be seen.
        Count(0);
        return true;
    }

    protected override void Enter()
    {
        // Slide and count run on separate targets, so reopening must stop both.
        Tweens.Kill(Card.Rect);
        Tweens.Kill(Card);
        // Half of each width puts the card just past the edge: for a panel 1080 wide, 1010 from
        // the centre.
        var outside = (Actor.Rect.Width + Width) / 2;
        Card.Rect.AnchoredPosition = new(shown!.isOpponent ? outside : -outside, Y);
        Card.Rect.AnchoredMoveTo(new(0, Y), Coming).Ease(Ease.OutCubic);
        Tweens.Play(Card, Counting, Count).Ease(Ease.OutCubic).Delay(Coming / 2);
    }

    void Count(float share)
    {
        Power.Text = $"<size=50%>{GameText.GetText("Label_Common_Cp")}</size> {((int)MathF.Round(shown!.cp * share)).Show()}";
        Circle.FillLimit = share;
    }
}
