namespace Vesk;

/// <summary>What a guide says to the user, with the name on a plate over the card's edge.</summary>
public sealed class SpeechCard : Component
{
    public required Image NamePlate { get; init; }
    public required Label Name { get; init; }

    /// <summary>Tags take effect, so fill in names with <see cref="GameText.GetText(string, ReadOnlySpan{object?})"/>.</summary>
    public required Label Text { get; init; }

    /// <summary>Shows that a touch leads on.</summary>
    public required Image Next { get; init; }

    /// <param name="leadsOn">A touch shows the next words.</param>
    public void Say(string text, bool leadsOn = true)
    {
        Text.Text = text;
        Next.Actor.ActiveSelf = leadsOn;
    }
}
