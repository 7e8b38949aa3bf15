namespace Vesk;

/// <summary>Sets a camera's view by the length of a lens, as film makers do.</summary>
public sealed class DemoFocalLength : Component
{
    /// <summary>Of the film gate that the lens shines on, in millimetres: 0.945 inches.</summary>
    const float FilmHeight = 0.945f / 0.03937f;

    public required Camera VirtualCamera { get; init; }

    /// <summary>In millimetres. Animations drive it.</summary>
    public float FocalLength { get; set; } = 35;

    protected override void LateUpdate() => VirtualCamera.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(FilmHeight / 2 / FocalLength));
}
