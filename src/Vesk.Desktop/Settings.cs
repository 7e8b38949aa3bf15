using System.Net;
using System.Net.Sockets;
using System.Reflection;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Serialization;
using Kiln;

namespace Vesk.Desktop;

/// <summary>What the program needs to know before anything else runs. The file is created on first start, and users may edit it.</summary>
public sealed record Settings
{
    static readonly JsonSerializerOptions format = new() { WriteIndented = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    /// <summary>The port of our own server, reachable from this computer only. Stays the same between runs while it is free.</summary>
    public int Port { get; init; }

    /// <summary>The key with which client and server sign their calls.</summary>
    public string Secret { get; init; } = "";

    /// <summary>A server to use instead of our own, such as "https://game.example.org".</summary>
    public string? RestOrigin { get; init; }

    /// <summary>The version that the game claims to have, for testing what old ones are told.</summary>
    public string? Version { get; init; }

    /// <summary>Where to get newer versions of the game. If null, the server's list of updates is shown.</summary>
    public string? StorePage { get; init; }

    [JsonIgnore]
    public bool HasOwnServer => RestOrigin == null;

    /// <summary>The address of the game's server, without a trailing slash.</summary>
    [JsonIgnore]
    public string Origin => RestOrigin?.TrimEnd('/') ?? $"http://127.0.0.1:{Port}";

    [JsonIgnore]
    public string GameVersion => Version ?? typeof(Settings).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion.Split('+')[0];

    /// <summary>Reads the file and fills in what is missing.</summary>
    public static Settings Load(string path)
    {
        var settings = Read(path);
        if (settings.RestOrigin is { } origin && !IsSafe(origin))
            throw new LaunchException($"RestOrigin in {path} must be a complete https address, or an http one on this computer.");
        var complete = settings with
        {
            Port = IsFree(settings.Port) ? settings.Port : FindPort(),
            Secret = settings.Secret.Length > 0 ? settings.Secret : Convert.ToHexString(RandomNumberGenerator.GetBytes(32))
        };
        if (complete != settings) SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(complete, format));
        return complete;
    }

    static Settings Read(string path)
    {
        if (!File.Exists(path)) return new();
        try
        {
            return JsonSerializer.Deserialize<Settings>(File.ReadAllBytes(path)) ?? throw new JsonException("There is nothing in it.");
        }
        catch (JsonException e)
        {
            Log.Warn($"The settings could not be read ({e.Message}). They were moved to {SafeFile.SetAside(path)} and replaced by new ones.");
            return new();
        }
    }

    static bool IsSafe(string origin) =>
        WebAddress.TryParse(origin, out var address) && address.PathAndQuery == "/" && (address.Scheme == Uri.UriSchemeHttps || address.IsLoopback);

    /// <summary>Picks a port below the range that systems use for outgoing connections, so it remains ours.</summary>
    static int FindPort()
    {
        for (var i = 0; i < 100; i++)
            if (RandomNumberGenerator.GetInt32(20000, 32000) is var port && IsFree(port)) return port;
        throw new LaunchException("There is no free port for the game's server.");
    }

    static bool IsFree(int port)
    {
        if (port is < 1 or > 65535) return false;
        try
        {
            using var listener = new TcpListener(IPAddress.Loopback, port);
            listener.Start();
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
