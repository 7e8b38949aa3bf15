/*
 * Stores what a user-built stadium consists of, except its key, which Describe needs to make a
 * Stadium.
 */
namespace Vesk.Server;

/// <summary>A stadium that a user has built, by its key.</summary>
sealed class BuiltStadium
{
    public string Name { get; set; } = "";
    public double Latitude { get; set; }
    public double Longitude { get; set; }
    public ASSOCIATION_AREA Area { get; set; }
    public NATIONALITY_ID Country { get; set; }
    public int Level { get; set; }
    public Ulid Builder { get; set; }

    /// <summary>
    /// The number comes from the key's last eight bytes, so it stays the same for a key.
    /// </summary>
    public Stadium Describe(Ulid key) =>
        new(key, Name, new(Latitude, Longitude), Area, Country, BitConverter.ToUInt64(key.ToByteArray(), 8), Level, Builder);
}
