namespace Vesk.Server;

/// <summary>A user's progress through the login bonuses.</summary>
sealed class LoginDays
{
    /// <summary>Days claimed so far, by bonus id.</summary>
    public Dictionary<int, int> Taken { get; set; } = [];

    public DateTime Last { get; set; }
}
