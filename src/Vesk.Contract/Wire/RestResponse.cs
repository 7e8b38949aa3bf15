namespace Vesk.Contract;

/// <summary>The answer to a REST call. Only the error code tells whether it succeeded.</summary>
[Envelope]
public partial class RestResponse
{
    [Key("status")] public bool Status { get; set; } = true;
    [Key("err_code")] public ERROR_CODE ErrorCode { get; set; }
    [Key("err_mess")] public string? ErrorMessage { get; set; }

    /// <summary>What the operation gave, as <see cref="ResultCodec"/> packs it.</summary>
    [Key("result")] public byte[]? Result { get; set; }

    [Key("rsp_tick")] public long ResponseTick { get; set; } = DateTime.UtcNow.Ticks;

    /// <summary>Throws what a failed answer means; does nothing for a successful one.</summary>
    public void ThrowIfFailed()
    {
        if (ErrorCode == ERROR_CODE.Ok) return;
        if (ErrorCode == ERROR_CODE.AuthenticationError) throw new ZRAPIAuthenticationException(ErrorMessage);
        throw ZRAPIException.For(ErrorCode, ErrorMessage);
    }
}
