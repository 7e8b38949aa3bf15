namespace Vesk;

public static class BannerMotion
{
    const float Height = 1.7f;

    /// <summary>One huge word comes down onto its place; a long one from no higher than the screen is wide.</summary>
    public static Tween Land(this Image banner)
    {
        var picture = banner.Picture!;
        var width = MathF.Min(banner.Rect.Width, banner.Rect.Height * picture.Width / picture.Height);
        banner.Transform.LocalScale = new(MathF.Min(Height, Canvas.Reference.X / width));
        return banner.Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack);
    }
}
