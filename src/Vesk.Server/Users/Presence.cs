namespace Vesk.Server;

/// <summary>When a user was here.</summary>
sealed class Presence
{
    public LANG_CODE Language { get; set; }

    public DateTime LastSeen { get; set; }

    /// <summary>Until when a computer-controlled user is online.</summary>
    public DateTime OnlineUntil { get; set; }

    /// <summary>Nobody stays for long, so a time far ahead comes from a wrong clock.</summary>
    public bool IsHere(DateTime now) => OnlineUntil > now && OnlineUntil < now.AddHours(1);
}
