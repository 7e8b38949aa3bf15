namespace Vesk.Contract;

/// <summary>The answer to a REST call. Only the error code tells whether it succeeded.</summary>
[Envelope]
public partial class RestResponse
{
    [Key("status")] public bool Status { get; set; } = true;
    [Key("err_code")] public ERROR_CODE ErrorCode { get; set; }
    [Key("err_mess")] public string? ErrorMessage { get; set; }

    /// <summary>The operation's result, as packed by <see cref="ResultCodec"/>.</summary>
    [Key("result")] public byte[]? Result { get; set; }

    [Key("rsp_tick")] public long ResponseTick { get; set; } = DateTime.UtcNow.Ticks;

    /// <summary>Throws the matching exception if the call failed.</summary>
    public void ThrowIfFailed()
    {
        if (ErrorCode == ERROR_CODE.Ok) return;
        if (ErrorCode == ERROR_CODE.AuthenticationError) throw new ZRAPIAuthenticationException(ErrorMessage);
        throw ZRAPIException.For(ErrorCode, ErrorMessage);
    }
}
