namespace Vesk;

/// <summary>Where newer versions of the game are.</summary>
public static class KilnStoreOpener
{
    /// <summary>From the program's settings. Without one, the server's own list of updates tells more.</summary>
    public static string? Page { get; set; }

    public static void OpenStore() => WebAddress.Open(Page ?? $"{Config.RestServer}/web/{SystemSetting.GetLangCode()}/Information/UpdateList");
}
