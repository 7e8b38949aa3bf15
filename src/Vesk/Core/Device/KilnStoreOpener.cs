namespace Vesk;

/// <summary>Opens the page that offers newer versions.</summary>
public static class KilnStoreOpener
{
    /// <summary>Set from the program's settings. If null, the server's own list of updates opens instead.</summary>
    public static string? Page { get; set; }

    public static void OpenStore() => WebAddress.Open(Page ?? $"{Config.RestServer}/web/{SystemSetting.GetLangCode()}/Information/UpdateList");
}
