/*
 * Holds one page of the team list and delays building its pitch until Fill is called. A page with
 * a draft shows that team at reduced scale, and one without shows a faded pitch with a plus. A
 * press anywhere on the pitch calls OnPress.
 */
namespace Vesk.Team;

/// <summary>One eleven in the list, or the page for a new one. It is filled only shortly before it is seen.</summary>
sealed class ElevenPage : Component
{
    const float Scale = 0.86f;

    DeckFrame? deck;

    /// <summary>Null for a new team.</summary>
    public required TeamDraft? Team { get; init; }

    public required Action OnPress { get; init; }

    public bool IsBenchOpen => deck is { IsBenchOpen: true };

    public static Actor Build(TeamDraft? team, Action onPress) =>
        Ui.Group("Eleven").Add(new ElevenPage { Team = team, OnPress = onPress }).Actor;

    public void Fill()
    {
        // The list calls this on each turn, so a page already built is left as it is.
        if (deck != null) return;
        deck = DeckFrame.Build().On(Actor);
        deck.Rect.Anchor = Corner.Top;
        deck.Rect.AnchoredPosition = default;
        deck.Rect.LocalScale = new(Scale);
        var button = deck.Actor.Add(new SimplePressButtonPane());
        button.OnReactionComplete = _ => OnPress();
        if (Team != null) deck.Setup(Team);
        else
        {
            deck.Get<Image>()!.Color = Color.White.WithAlpha(0.5f);
            Ui.Picture(Draw.Disc(Icons.Plus, Palette.Turf500, Palette.TextOnTurf)).On(deck).Pin(Corner.Middle, 0, 40, 260, 260);
            Ui.Text(TextStyles.Heading, GameText.GetText("Label_Team_New"), Palette.TextOnDark).On(deck).Pin(Corner.Middle, 0, -170, 900, 90);
        }
        // Setup has already closed the bench, but at scale 1. This repeats it with Scale, or the
        // pitch would grow to full size.
        if (Team != null) ShowBench(false);
    }

    /// <summary>
    /// Needs Fill to have run, because the deck doesn't exist before.
    /// </summary>
    public void ShowBench(bool isOpen) => deck!.ShowBench(isOpen, Scale);
}
