namespace Vesk.Server;

/// <summary>A device. Its key is secret, so it proves who its users are.</summary>
sealed class Terminal
{
    public CLIENT_TYPE ClientType { get; set; }
    public string? ClientVersion { get; set; }
    public string? Info { get; set; }
    public LANG_CODE Language { get; set; }
    public string? PushToken { get; set; }

    /// <summary>Users who have signed in here, the latest last.</summary>
    public List<Ulid> Users { get; set; } = [];

    /// <summary>Users who may also sign in here, until somebody does.</summary>
    public List<Ulid> Offered { get; set; } = [];

    /// <summary>Access tokens that may still be in use, the newest last.</summary>
    public List<Ulid> Tokens { get; set; } = [];

    /// <summary>The ticket in the sign-in link that the device holds.</summary>
    public string? Ticket { get; set; }
}
