namespace Vesk.Contract;

/// <summary>A REST call.</summary>
[Envelope]
public partial class RestRequest
{
    [Key("sig")] public byte[]? Signature { get; set; }
    [Key("req_tick")] public long RequestTick { get; set; }
    [Key("term")] public Ulid TerminalKey { get; set; }

    /// <summary>The arguments, as <see cref="RequestParametersEncoder"/> packs them.</summary>
    [Key("params")] public byte[]? Parameters { get; set; }
}
