namespace Vesk.Effects;

/// <summary>Covers the screen with an image, or uncovers it.</summary>
public sealed class Fader : Component
{
    Actor? cover;

    /// <summary>The child "Image" unless it is set.</summary>
    public Actor? Cover
    {
        get => cover.Live() ?? (cover = Actor.Find("Image"));
        set => cover = value;
    }

    public void SetVisible(bool isVisible, float alpha)
    {
        Actor.ActiveSelf = isVisible;
        if (Cover?.Get<Graphic>() is { } image) image.Alpha = alpha;
    }

    /// <summary>With 0 seconds, it is done and the callback runs within the call.</summary>
    public void RequestFade(float alpha, double seconds, Action? onComplete = null)
    {
        var image = Cover?.Get<Graphic>();
        if (image != null) Tweens.Kill(image);
        if (image != null && seconds > 0)
        {
            image.FadeTo(alpha, seconds).OnComplete(onComplete);
            return;
        }
        if (image != null) image.Alpha = alpha;
        onComplete?.Invoke();
    }

    /// <summary>From covered to clear.</summary>
    public void RequestFadeIn(double seconds, Action? onComplete = null) => FadeFrom(1, 0, seconds, onComplete);

    /// <summary>From clear to covered.</summary>
    public void RequestFadeOut(double seconds, Action? onComplete = null) => FadeFrom(0, 1, seconds, onComplete);

    void FadeFrom(float from, float to, double seconds, Action? onComplete)
    {
        if (Cover?.Get<Graphic>() is { } image) image.Alpha = from;
        RequestFade(to, seconds, onComplete);
    }
}
