namespace Vesk;

/// <summary>Fades in only when the wait gets long enough to be noticed: an answer that comes at once shows no flash.</summary>
sealed class LateCover : Component
{
    const double Patience = 0.3, FadeTime = 0.2;

    Tween? fade;

    protected override void OnEnable()
    {
        var group = Get<CanvasGroup>()!;
        group.Alpha = 0;
        fade = group.FadeTo(1, FadeTime).Delay(Patience).Unscaled();
    }

    protected override void OnDisable() => fade?.Kill();
}
