namespace Kiln;

/// <summary>A step of its own in a camera's drawing (<see cref="Camera.Effects"/>): it can change the picture as far as it is drawn.</summary>
public abstract class CameraEffect
{
    public bool Enabled { get; set; } = true;

    /// <summary>Comes after everything up to this queue; by default after all.</summary>
    public int AfterQueue { get; set; } = int.MaxValue;

    protected internal abstract void Draw(CameraPicture picture);
}
