namespace Vesk.Tutorial;

/// <summary>The card with the guide's words.</summary>
sealed class SpeechFrame : Component
{
    /// <summary>From the edge of the screen.</summary>
    public const float Foot = 84;

    const float Margin = 110, LeastHeight = 236;

    /// <summary>In a duel: below its panels, and above the circle even with many words.</summary>
    const float DuelTop = 302, DuelBottom = 580;

    bool isInDuel;

    public required TweenableUI Panel { get; init; }
    public required SpeechCard Card { get; init; }

    /// <summary>Shows how far the player has come; null on a frame that only has room for words.</summary>
    public Chip? Level { get; init; }

    /// <summary>As high as its words need, instead of always the same.</summary>
    public bool FitsText { get; init; }

    public bool IsShown => Panel.State is UIState.Opening or UIState.Idle;

    public bool IsAtRest => Panel.IsOpen();

    /// <summary>Leaves the guide alone on the screen, or gives him his words back.</summary>
    public void ShowCard(bool isShown) => Card.Actor.ActiveSelf = isShown;

    /// <param name="text">May contain tags.</param>
    public void Say(string text)
    {
        Card.Say(text);
        if (FitsText) Fit();
    }

    /// <param name="isShown">Where something else is to be seen it would be in the way.</param>
    public void ShowLevel(int level, int levels, bool isShown)
    {
        if (Level == null) return;
        Level.Label.Text = $"<color=#{Palette.TextOnDarkAccent.ToHex()}>{level}</color> / {levels}";
        Level.Actor.ActiveSelf = isShown;
    }

    /// <summary>In a duel the circle and the cards stay free; otherwise it stands at the foot of the screen.</summary>
    public void Stand(bool inDuel)
    {
        isInDuel = inDuel;
        Place();
    }

    public async Task Open()
    {
        if (Panel.IsOpen()) return;
        Panel.Open();
        await Own(Panel.Ended);
    }

    public async Task Close()
    {
        if (Panel.IsClose()) return;
        Panel.Close();
        await Own(Panel.Ended);
    }

    void Fit()
    {
        var rect = Card.Rect;
        rect.ResizeInPlace(rect.Size with { Y = 1000 });
        rect.ResizeInPlace(rect.Size with { Y = MathF.Max(LeastHeight, MathF.Ceiling(Card.Text.PreferredHeight) + Margin) });
        Place();
    }

    void Place()
    {
        if (isInDuel) Card.Pin(Corner.Top, 0, -MathF.Min(DuelTop, DuelBottom - Card.Rect.Height));
        else Card.Pin(Corner.Bottom, 0, Foot);
    }
}
