namespace Kiln;

public abstract partial class Renderer
{
    /// <summary>
    /// Compiles the shaders of materials and uploads their textures, a few in each frame. Call it behind a curtain: otherwise, drawing
    /// something for the first time can hold up a frame for long.
    /// </summary>
    /// <param name="light">The light they will be seen in, unless it is the shared one.</param>
    /// <returns>Completes when all are ready.</returns>
    public static Task Prepare(IEnumerable<Material> materials, Lighting? light = null) =>
        KilnHost.Current.Display.Preparations.Add(materials, (light ?? Lighting.Everywhere).FogReach);

    /// <summary>The same for a camera effect: runs it once, on a tiny picture.</summary>
    public static Task Prepare(CameraEffect effect, Camera camera) => KilnHost.Current.Display.Preparations.Add(effect, camera);

    /// <summary>
    /// The same for everything on an actor and below, meshes included, active or not, so that it all appears at once. Anything added
    /// or removed there meanwhile is ignored.
    /// </summary>
    public static async Task Prepare(Actor tree, Lighting? light = null)
    {
        var particles = tree.AllInChildren<ParticleSystem>(alsoInactive: true).Where(system => !system.Actor.HasRect);
        await Prepare([.. particles.Select(system => ParticlePictures.MaterialOf(system.Effect))], light);
        await KilnHost.Current.Display.Preparations.Add([.. tree.AllInChildren<Renderer>(alsoInactive: true)], (light ?? Lighting.Everywhere).FogReach);
    }
}
