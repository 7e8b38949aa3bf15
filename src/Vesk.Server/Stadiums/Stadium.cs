namespace Vesk.Server;

/// <summary>What never changes about a stadium.</summary>
/// <param name="Seed">Whatever else the place decides is drawn from it.</param>
/// <param name="Level">The level that it keeps without anybody's help.</param>
/// <param name="Builder">The user who built it; nobody for those that have always stood there.</param>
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
