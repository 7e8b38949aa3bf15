namespace Vesk.Server;

/// <summary>How far a user has come with the login bonuses.</summary>
sealed class LoginDays
{
    /// <summary>Days taken so far, by the bonus's id.</summary>
    public Dictionary<int, int> Taken { get; set; } = [];

    public DateTime Last { get; set; }
}
