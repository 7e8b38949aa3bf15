namespace Kiln;

/// <summary>A layer of a picture: a camera's models, or a canvas.</summary>
readonly record struct DrawStep(Camera? Camera, ICanvasPainter? Canvas)
{
    /// <summary>Whether it can be drawn without the depths of the layers below it.</summary>
    public bool StartsAfresh => Camera is not { Clear: CameraClear.Nothing };
}
