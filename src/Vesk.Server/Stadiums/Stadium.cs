namespace Vesk.Server;

/// <summary>What never changes about a stadium.</summary>
/// <param name="Seed">Seed for everything else that depends on the place.</param>
/// <param name="Level">The level that it keeps without anybody's help.</param>
/// <param name="Builder">The user who built it; empty for stadiums that have always been there.</param>
sealed record Stadium(
    Ulid Key,
    string Name,
    Place Place,
    ASSOCIATION_AREA Area,
    NATIONALITY_ID Country,
    ulong Seed,
    int Level,
    Ulid Builder = default)
{
    public TileId Tile { get; } = TileId.At(Place);
}
