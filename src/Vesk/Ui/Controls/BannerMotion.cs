namespace Vesk;

public static class BannerMotion
{
    const float Height = 1.7f;

    /// <summary>Drops one huge word into its place; at first it is no wider than the screen.</summary>
    public static Tween Land(this Image banner)
    {
        var picture = banner.Picture!;
        var width = MathF.Min(banner.Rect.Width, banner.Rect.Height * picture.Width / picture.Height);
        banner.Transform.LocalScale = new(MathF.Min(Height, Canvas.Reference.X / width));
        return banner.Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack);
    }
}
