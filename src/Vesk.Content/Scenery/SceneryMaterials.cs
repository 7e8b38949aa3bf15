using Kiln;

namespace Vesk.Content.Scenery;

/// <summary>One material of each kind that the map draws, to be prepared behind its curtain.</summary>
public static class SceneryMaterials
{
    /// <remarks>Call it on a worker.</remarks>
    public static IEnumerable<Material> All =>
    [
        .. DrawnTile.Materials, .. new[] { GroundRings.Radar(Color.White), GroundRings.Disc(Color.White), GroundRings.Zone(), Forecourt.Build(30), EliteSigns.Beam(EliteTier.Normal), Horizon.Build() }
            .Select(renderer => renderer.Material!),
        .. StadiumModels.MakeAll(), new(SceneryShaders.Plate) { Texture = Texture.White }
    ];
}
