namespace Vesk.Effects;

/// <summary>A text or a raw image that comes and goes.</summary>
public sealed class ColorLoopFade : Component
{
    protected override void Start()
    {
        Graphic? graphic = Get<Label>();
        (graphic ?? Get<RawImage>())?.ColorTo(new(0, 0, 0, 0), 0.8).Ease(Ease.InExpo).Loop(kind: LoopKind.BackAndForth);
    }
}
