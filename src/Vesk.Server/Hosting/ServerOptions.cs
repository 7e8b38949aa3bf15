using Microsoft.Extensions.Logging;

namespace Vesk.Server;

public sealed record ServerOptions
{
    /// <summary>Where the server keeps its database and the users' pictures.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Signs the REST calls; the client has the same one.</summary>
    public required string Secret { get; init; }

    /// <summary>0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>Clients older than this are asked to update.</summary>
    public string? RequiredVersion { get; init; }

    /// <summary>Answers the operations that set any user's coins, items and the like.</summary>
    public bool DeveloperMode { get; init; }

    /// <summary>Whether new users go through the tutorial; otherwise they are set up at once.</summary>
    public bool Tutorial { get; init; }

    /// <summary>Where the game starts; new users get their home stadium there.</summary>
    public Place Start { get; init; } = new(35.6812, 139.7671);

    /// <summary>The client must go by the same clock.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Draws the pictures that the server answers.</summary>
    public IPictures? Pictures { get; init; }

    /// <summary>Receives what the server has to tell, from any thread.</summary>
    public Action<LogLevel, string>? Log { get; init; }

    public GameData Data { get; init; } = GameData.Installed;
}
