namespace Vesk.Effects;

/// <summary>How high three bands are in relation to each other.</summary>
public readonly record struct BandSizes(int Upper, int Center, int Bottom);

/// <summary>A background of three bands, which share its height.</summary>
public sealed class AlphaBGControl : Component
{
    BandSizes shown;

    /// <summary>The upper, the middle and the lower one.</summary>
    public required RawImage[] Images { get; init; }

    public BandSizes Sizes { get; set; } = new(10, 60, 10);

    public void Reflesh()
    {
        shown = Sizes;
        ReadOnlySpan<int> sizes = [shown.Upper, shown.Center, shown.Bottom];
        var sum = shown.Upper + shown.Center + shown.Bottom;
        if (sum == 0) return;
        var height = Rect.Height;
        for (var i = 0; i < sizes.Length; i++) Images[i].Rect.Height = height * sizes[i] / sum;
    }

    public void SetAlpha(float alpha)
    {
        foreach (var image in Images) image.Alpha = alpha;
    }

    protected override void Start() => Reflesh();

    protected override void Update()
    {
        if (Sizes != shown) Reflesh();
    }
}
