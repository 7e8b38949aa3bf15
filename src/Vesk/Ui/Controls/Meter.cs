namespace Vesk;

/// <summary>A picture of a share that glides to new values.</summary>
public sealed class Meter : Component
{
    internal const float FillSeconds = 0.6f;

    float shown;
    Tween? way;

    public required Image Picture { get; init; }
    public required Func<float, Picture> Draw { get; init; }

    /// <summary>From 0 to 1. It is animated towards a new value.</summary>
    public float Share
    {
        get;
        set
        {
            field = value;
            way?.Kill();
            way = Tweens.Value(this, () => shown, Show, value, FillSeconds).Ease(Ease.OutCubic);
        }
    }

    /// <summary>Skips the animation, as a tap does.</summary>
    public void SetNow(float share)
    {
        Share = share;
        way?.Kill(complete: true);
    }

    void Show(float share)
    {
        shown = share;
        Picture.Picture = Draw(share);
    }
}
