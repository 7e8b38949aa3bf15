namespace Kiln;

/// <summary>An extra step in a camera's drawing (<see cref="Camera.Effects"/>), which can change what has been drawn so far.</summary>
public abstract class CameraEffect
{
    public bool Enabled { get; set; } = true;

    /// <summary>Runs after everything up to this queue is drawn; by default at the end.</summary>
    public int AfterQueue { get; set; } = int.MaxValue;

    protected internal abstract void Draw(CameraPicture picture);
}
