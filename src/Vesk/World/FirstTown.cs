namespace Vesk;

/// <summary>Places a new device in a town whose names its user can read, some steps from a gate, until they take it somewhere else.</summary>
public static class FirstTown
{
    static readonly LatLng abroad = new(51.50977, -0.13456);

    static readonly Dictionary<LANG_CODE, LatLng> places = new()
    {
        // Also where the engine places a new device by default.
        [LANG_CODE.JA] = new(35.6812, 139.7671),
        [LANG_CODE.EN] = abroad,
        [LANG_CODE.FR] = new(48.8553, 2.35204),
        [LANG_CODE.DE] = new(52.51676, 13.40411),
        [LANG_CODE.IT] = new(41.9001, 12.49626),
        [LANG_CODE.ES] = new(40.4168, -3.70493),
        [LANG_CODE.PT_BR] = new(38.72608, -9.14151),
        [LANG_CODE.ZH_TW] = new(25.03624, 121.56552)
    };

    /// <summary>Moves nobody who has begun to play.</summary>
    public static void Choose(LANG_CODE language)
    {
        var walker = DeviceLocation.Walker;
        if (SystemSetting.HasFinishedTutorial || !places.ContainsValue(new(walker.Latitude, walker.Longitude))) return;
        var (latitude, longitude) = places.GetValueOrDefault(language, abroad);
        walker.MoveTo(latitude, longitude);
    }
}
