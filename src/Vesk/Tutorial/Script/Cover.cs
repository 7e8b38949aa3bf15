namespace Vesk.Tutorial;

/// <summary>Hides the screen while something behind it changes: black for a change of place, white for a beginning or an end.</summary>
sealed class Cover : Component
{
    const double FadeSeconds = 0.5;

    public required Image Picture { get; init; }

    /// <summary>Fades the screen out, changes what is behind, and fades it in again.</summary>
    public async Task Over(Color color, Func<Task> change)
    {
        (Picture.Color, Picture.Actor.ActiveSelf) = (color.WithAlpha(0), true);
        await Own(Picture.FadeTo(1, FadeSeconds).Over);
        await change();
        await Own(Picture.FadeTo(0, FadeSeconds).Over);
        Picture.Actor.ActiveSelf = false;
    }
}
