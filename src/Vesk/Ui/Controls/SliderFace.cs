/*
 * Polls the slider in LateUpdate and redraws its picture only when the share or the interactable
 * state has changed.
 */
namespace Vesk;

sealed class SliderFace : Component
{
    (float Share, bool Enabled) shown = (-1, true);

    public required Image Picture { get; init; }
    public required Slider Slider { get; init; }

    protected override void Awake() => Show();

    protected override void LateUpdate() => Show();

    void Show()
    {
        var now = (Slider.Share, Slider.Interactable);
        // Tuples compare by value, so both parts must match to skip drawing.
        if (shown == now) return;
        shown = now;
        Picture.Picture = Draw.Slider(now.Share, now.Interactable);
    }
}
