using System.Numerics;

namespace Vesk.Tutorial;

/// <summary>Rings that spread out around the feet of a figure that can be chosen.</summary>
sealed class PulsingRings : Component
{
    const float Round = 1.8f;
    const int Count = 2;

    /// <param name="size">Of the spot; 0 takes the drawing's own.</param>
    /// <param name="flat">How flat it is seen.</param>
    public static PulsingRings Build(float size = 0, float flat = 1)
    {
        var actor = Actor.WithRect("EmphasisCircles");
        for (var i = 0; i < Count; i++)
        {
            var ring = Ui.Picture(Draw.GroundRing()).On(actor).Pin(Corner.Middle);
            if (size > 0) ring.Rect.SizeDelta = new(size, size * flat);
            ring.TakesTouches = false;
        }
        return actor.Add(new PulsingRings());
    }

    protected override void Start()
    {
        for (var i = 0; i < Count; i++)
        {
            var (ring, offset) = (Actor.Children[i].Get<Image>()!, i / (float)Count);
            Tweens.Play(ring, Round, share =>
            {
                var now = (share + offset) % 1;
                ring.Rect.LocalScale = new Vector3(0.9f + 0.75f * now);
                ring.Alpha = 0.75f * (1 - now);
            }).Ease(Ease.Linear).Loop();
        }
    }
}
