namespace Vesk.Server;

/// <summary>When a user was here.</summary>
sealed class Presence
{
    public LANG_CODE Language { get; set; }

    public DateTime LastSeen { get; set; }

    /// <summary>For users whom the server plays: they are here until then.</summary>
    public DateTime OnlineUntil { get; set; }
}
