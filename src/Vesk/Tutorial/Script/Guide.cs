using System.Numerics;

namespace Vesk.Tutorial;

/// <summary>Corvin the crow. He stands behind his words, in the middle or, where there is something to see, at the side.</summary>
sealed class Guide : Component
{
    public const double MoveSeconds = 0.3;

    const double FadeSeconds = 0.5;

    /// <summary>The drawing is 1200 x 1030.</summary>
    static readonly Vector2 large = new(1120, 961), small = new(640, 549);

    public required Image Picture { get; init; }
    public required CanvasGroup Group { get; init; }

    /// <summary>He takes his name with him.</summary>
    public required CanvasGroup NamePlate { get; init; }

    /// <summary>Where his card begins, from the foot of the screen.</summary>
    public required float Ground { get; init; }

    /// <summary>He stands at the side.</summary>
    public bool IsAside { get; private set; }

    public void ChangePose(GuidePose pose)
    {
        IsAside = pose <= GuidePose.Surprised;
        Picture.Picture = Draw.Guide(pose, half: true);
        var size = IsAside ? small : large;
        Picture.Pin(Corner.Bottom, IsAside ? -240 : 20, Ground, size.X, size.Y);
    }

    public Task Fade(bool isShown)
    {
        var alpha = isShown ? 1 : 0;
        NamePlate.FadeTo(alpha, FadeSeconds);
        return Own(Group.FadeTo(alpha, FadeSeconds).Over);
    }

    /// <summary>Makes room for a card in the middle of the screen, and comes back.</summary>
    /// <param name="ground">Where that card begins.</param>
    public void StandOn(float? ground)
    {
        var scale = ground == null ? 1 : 0.78f;
        Rect.ScaleTo(scale, MoveSeconds).Ease(Ease.OutCubic);
        Rect.AnchoredMoveTo(new(0, ground is { } height ? height - Ground * scale - (1 - scale) * Canvas.Reference.Y / 2 : 0), MoveSeconds).Ease(Ease.OutCubic);
    }
}
