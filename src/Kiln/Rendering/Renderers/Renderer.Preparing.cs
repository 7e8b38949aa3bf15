namespace Kiln;

public abstract partial class Renderer
{
    /// <summary>
    /// Translates the shaders of materials, and brings their textures to the graphics card, a few in each frame. Call it behind a
    /// curtain: what is drawn for the first time without it can hold a frame up for long.
    /// </summary>
    /// <param name="light">In which they will be seen, if not everywhere's.</param>
    /// <returns>Ends when all are ready.</returns>
    public static Task Prepare(IEnumerable<Material> materials, Lighting? light = null) =>
        KilnHost.Current.Display.Preparations.Add(materials, (light ?? Lighting.Everywhere).FogReach);

    /// <summary>The same for what changes a camera's picture: draws it once, on a tiny one.</summary>
    public static Task Prepare(CameraEffect effect, Camera camera) => KilnHost.Current.Display.Preparations.Add(effect, camera);

    /// <summary>
    /// The same for everything on an actor and below, meshes included, active or not: it then appears at once and as a whole. What
    /// comes or goes there meanwhile is left alone.
    /// </summary>
    public static async Task Prepare(Actor tree, Lighting? light = null)
    {
        var particles = tree.AllInChildren<ParticleSystem>(alsoInactive: true).Where(system => !system.Actor.HasRect);
        await Prepare([.. particles.Select(system => ParticlePictures.MaterialOf(system.Effect))], light);
        await KilnHost.Current.Display.Preparations.Add([.. tree.AllInChildren<Renderer>(alsoInactive: true)], (light ?? Lighting.Everywhere).FogReach);
    }
}
