namespace Kiln;

/// <summary>Builds a scene in code. Derive one class for each scene and keep it beside the scene's controller.</summary>
public abstract class SceneRecipe
{
    public abstract string Name { get; }

    /// <summary>Adds the scene's actors, children first, with all references set. They wake when it returns.</summary>
    public abstract void Build(Scene scene);
}
