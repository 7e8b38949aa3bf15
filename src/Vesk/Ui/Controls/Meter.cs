namespace Vesk;

/// <summary>A picture of a share that moves to a new one.</summary>
public sealed class Meter : Component
{
    internal const float FillSeconds = 0.6f;

    float shown;
    Tween? way;

    public required Image Picture { get; init; }
    public required Func<float, Picture> Draw { get; init; }

    /// <summary>From 0 to 1. A new value fills in its own time.</summary>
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

    /// <summary>Without a way: a tap ends every filling.</summary>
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
