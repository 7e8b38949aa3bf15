namespace Kiln;

/// <summary>A scene that needs no game around it: controls in all their states, a sheet of pictures, a figure. "./shots" takes its picture.</summary>
public abstract class Showcase : SceneRecipe
{
    /// <summary>How long it plays before the picture is taken.</summary>
    public virtual double Seconds => 1;

    /// <summary>Whether all has come that takes its time; the clock for <see cref="Seconds"/> begins then.</summary>
    public virtual bool IsReady => true;
}
