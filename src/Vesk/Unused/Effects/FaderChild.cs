/*
 * Copies the alpha of the parent's image to its own when it has changed; Start looks both images
 * up once.
 */
namespace Vesk.Effects;

/// <summary>An image that fades with the one on its parent.</summary>
public sealed class FaderChild : Component
{
    const float Threshold = 0.001f;

    Image? parentImage;
    Image? selfImage;
    float lastAlpha;

    protected override void Start() => (parentImage, selfImage) = (Actor.Parent?.Get<Image>(), Get<Image>());

    protected override void Update()
    {
        // Compared with the last copied value, so small steps add up until they pass the
        // threshold.
        if (!parentImage.IsAlive() || !selfImage.IsAlive() || parentImage.Alpha.SafeEquals(lastAlpha, Threshold)) return;
        selfImage.Alpha = lastAlpha = parentImage.Alpha;
    }
}
