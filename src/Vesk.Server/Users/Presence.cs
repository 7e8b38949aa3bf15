namespace Vesk.Server;

/// <summary>When a user was here.</summary>
sealed class Presence
{
    public LANG_CODE Language { get; set; }

    public DateTime LastSeen { get; set; }

    /// <summary>For users whom the server plays: they are here until then.</summary>
    public DateTime OnlineUntil { get; set; }

    /// <summary>Nobody stays for long, so a later time was told by a wrong clock.</summary>
    public bool IsHere(DateTime now) => OnlineUntil > now && OnlineUntil < now.AddHours(1);
}
