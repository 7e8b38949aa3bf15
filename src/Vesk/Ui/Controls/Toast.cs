/*
 * Plays a sound, fades its group in, waits, fades out and then destroys its own actor.
 */
namespace Vesk;

/// <summary>Appears and disappears by itself within two seconds.</summary>
public sealed class Toast : Component
{
    const float FadeSeconds = 0.2f;
    const double StaySeconds = 1.6;

    protected override void Start() => Run(async () =>
    {
        UiSound.Play("Notice");
        var group = Get<CanvasGroup>()!;
        // The alpha isn't reset first, so the group must start transparent for this fade to show.
        await Own(group.FadeTo(1, FadeSeconds).Ease(Ease.OutCubic).Over);
        await UnscaledSeconds(StaySeconds);
        await Own(group.FadeTo(0, FadeSeconds).Ease(Ease.OutCubic).Over);
        Actor.Destroy();
    });
}
