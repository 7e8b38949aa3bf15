namespace Vesk;

/// <summary>Fades in only when the wait gets long enough to be noticed: an answer that comes at once shows no flash.</summary>
public sealed class LateCover : Component
{
    const double Patience = 0.3, FadeTime = 0.2;

    public bool IsOpen { get; private set; }

    CanvasGroup Group => Get<CanvasGroup>()!;

    public void Open()
    {
        if (IsOpen) return;
        IsOpen = true;
        // If it is still visible, it comes back at once.
        Fade(1, Group.Alpha > 0 ? 0 : Patience);
        Actor.ActiveSelf = true;
    }

    public void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        if (Group.Alpha > 0)
        {
            Fade(0, 0).OnComplete(() => Actor.ActiveSelf = false);
            return;
        }
        Tweens.Kill(Group);
        Actor.ActiveSelf = false;
    }

    Tween Fade(float alpha, double delay)
    {
        Tweens.Kill(Group);
        return Group.FadeTo(alpha, FadeTime).Delay(delay).Unscaled();
    }
}
