using Kiln;

namespace Vesk.Content.Scenery;

/// <summary>One material of each kind that the map draws, to be prepared behind its curtain.</summary>
public static class SceneryMaterials
{
    /// <summary>Prepares everything on the map, so that drawing it never has to wait. Costs next to nothing if that has been done before.</summary>
    public static async Task Prepare() => await Renderer.Prepare(await Task.Run(static () => All), TownLight.NewLighting());

    /// <remarks>Call it on a worker.</remarks>
    static IEnumerable<Material> All =>
    [
        .. DrawnTile.Materials, .. new[] { GroundRings.Radar(Color.White), GroundRings.Disc(Color.White), GroundRings.Zone(), Forecourt.Build(30), HexagonZone.Build(), EliteSigns.Beam(EliteTier.Normal), Horizon.Build() }
            .Select(renderer => renderer.Material!),
        .. StadiumModels.MakeAll(), new(SceneryShaders.Plate) { Texture = Texture.White }
    ];
}
