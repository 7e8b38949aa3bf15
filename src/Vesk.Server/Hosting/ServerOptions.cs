using Microsoft.Extensions.Logging;

namespace Vesk.Server;

public sealed record ServerOptions
{
    /// <summary>Where the server keeps its database and the users' pictures.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Signs the REST calls; the client has the same secret.</summary>
    public required string Secret { get; init; }

    /// <summary>0 picks a free one.</summary>
    public int Port { get; init; }

    /// <summary>Clients older than this are asked to update.</summary>
    public string? RequiredVersion { get; init; }

    /// <summary>Allows the operations that set any user's coins, items and the like.</summary>
    public bool DeveloperMode { get; init; }

    /// <summary>Whether new users go through the tutorial; otherwise they are set up at once.</summary>
    public bool Tutorial { get; init; }

    /// <summary>Where the game starts; new users get their home stadium there.</summary>
    public Place Start { get; init; } = new(35.6812, 139.7671);

    /// <summary>The client must use the same clock.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Draws the pictures that the server hands out.</summary>
    public IPictures? Pictures { get; init; }

    /// <summary>Receives the server's log messages, on any thread.</summary>
    public Action<LogLevel, string>? Log { get; init; }

    public GameData Data { get; init; } = GameData.Installed;
}
