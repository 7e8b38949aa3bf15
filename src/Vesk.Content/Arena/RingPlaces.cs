using System.Numerics;
using System.Text.Json;
using Vesk.Town;

namespace Vesk.Content.Arena;

/// <summary>A place in the ring of icons around the chosen player: where in the world, and how many metres wide an icon is there.</summary>
public readonly record struct RingPlace(Vector3 Position, float Size)
{
    public static RingPlace Lerp(RingPlace from, RingPlace to, float share) => new(Vector3.Lerp(from.Position, to.Position, share), float.Lerp(from.Size, to.Size, share));
}

/// <summary>The eight frames of the ring, from the front via the left round to the right.</summary>
public static class RingPlaces
{
    static readonly JsonElement carousel = GameData.Installed.Read<JsonElement>("world/inside.json").GetProperty("carousel");

    public static IReadOnlyList<RingPlace> Frames { get; } = Read("frames");

    /// <summary>Where each frame's icon waits while the ring is put in order.</summary>
    public static IReadOnlyList<RingPlace> Gathered { get; } = Read("gather");

    static RingPlace[] Read(string name) =>
        [.. carousel.GetProperty(name).EnumerateArray().Select(place => new RingPlace(new(place[0].GetSingle(), place[1].GetSingle(), place[2].GetSingle()), place[3].GetSingle()))];
}
