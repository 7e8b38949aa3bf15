namespace Kiln;

/// <summary>A scene that needs no game around it: controls in all their states, a sheet of pictures, a figure. "./shots" takes its picture.</summary>
public abstract class Showcase : SceneRecipe
{
    /// <summary>How long it plays before the picture is taken.</summary>
    public virtual double Seconds => 1;

    /// <summary>Whether everything that takes time to load is there; <see cref="Seconds"/> is counted from then on.</summary>
    public virtual bool IsReady => true;
}
