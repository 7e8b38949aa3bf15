namespace Kiln;

/// <summary>A layer of a picture: a camera's models, or a canvas.</summary>
readonly record struct DrawStep(Camera? Camera, ICanvasPainter? Canvas)
{
    /// <summary>Whether it can begin without knowing how near the things below it are.</summary>
    public bool StartsAfresh => Camera is not { Clear: CameraClear.Nothing };
}
