/*
 * Redraws the toggle from place, which runs from 0 for off to 1 for on and is moved by a tween
 * after a change.
 */
namespace Vesk;

/// <summary>Slides the knob to the toggle's value.</summary>
sealed class ToggleFace : Component
{
    const float SlideSeconds = 0.15f;

    float place;
    Tween? way;

    public required Image Picture { get; init; }
    public required Toggle Toggle { get; init; }

    protected override void Awake()
    {
        Toggle.StateChanged += Follow;
        place = Target;
        Show();
    }

    float Target => Toggle.Value ? 1 : 0;

    void Follow()
    {
        // Two tweens must not both write place; the next slide starts wherever this one stopped.
        way?.Kill();
        way = null;
        if (place != Target && IsLive) way = Tweens.Value(this, () => place, MoveTo, Target, SlideSeconds);
        else place = Target;
        Show();
    }

    void MoveTo(float share)
    {
        place = share;
        Show();
    }

    void Show() => Picture.Picture = Draw.Toggle(place, Toggle.Interactable);
}
