using System.Net;
using System.Net.Sockets;
using System.Reflection;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Serialization;
using Kiln;

namespace Vesk.Desktop;

/// <summary>What the program needs to know before anything else runs. Made at the first start; the user may change the file.</summary>
public sealed record Settings
{
    static readonly JsonSerializerOptions format = new() { WriteIndented = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    /// <summary>Where our own server listens, on this computer only. Kept from start to start while it is free.</summary>
    public int Port { get; init; }

    /// <summary>Client and server sign their calls with it.</summary>
    public string Secret { get; init; } = "";

    /// <summary>Another server than our own, such as "https://game.example.org".</summary>
    public string? RestOrigin { get; init; }

    /// <summary>The version that the game shall say it has, to see what an old one is told.</summary>
    public string? Version { get; init; }

    /// <summary>Where newer versions of the game are. Without it, the server's list of updates is shown.</summary>
    public string? StorePage { get; init; }

    [JsonIgnore]
    public bool HasOwnServer => RestOrigin == null;

    /// <summary>Where the game's server is, without a slash at the end.</summary>
    [JsonIgnore]
    public string Origin => RestOrigin?.TrimEnd('/') ?? $"http://127.0.0.1:{Port}";

    [JsonIgnore]
    public string GameVersion => Version ?? typeof(Settings).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion.Split('+')[0];

    /// <summary>Reads the file and completes what it lacks.</summary>
    public static Settings Load(string path)
    {
        var settings = Read(path);
        if (settings.RestOrigin is { } origin && !IsSafe(origin))
            throw new LaunchException($"RestOrigin in {path} must be a whole https address, or an http one on this computer.");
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
            Log.Warn($"The settings could not be read ({e.Message}). They are now in {SafeFile.SetAside(path)}, and new ones are made.");
            return new();
        }
    }

    static bool IsSafe(string origin) =>
        WebAddress.TryParse(origin, out var address) && address.PathAndQuery == "/" && (address.Scheme == Uri.UriSchemeHttps || address.IsLoopback);

    /// <summary>Below the ports that systems give to outgoing connections, so that it stays ours.</summary>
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
