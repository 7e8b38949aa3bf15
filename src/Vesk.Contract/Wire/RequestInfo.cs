namespace Vesk.Contract;

/// <summary>A call over the hub.</summary>
[Envelope]
public partial class RequestInfo
{
    internal static long RequestCounter;

    /// <summary>The request's number within this run of the client.</summary>
    [Key("req_cnt")] public long RequestCount { get; set; }

    [Key("req_tick")] public long RequestTick { get; set; }

    /// <summary>The arguments, as <see cref="RequestParametersEncoder"/> packs them.</summary>
    [Key("params")] public byte[]? Parameters { get; set; }

    /// <summary>A request with the next number.</summary>
    public static RequestInfo CreateInfo() => new() { RequestCount = Interlocked.Increment(ref RequestCounter) };
}
