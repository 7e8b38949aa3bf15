namespace Vesk.Contract;

/// <summary>The answer to a call over the hub. The status tells whether it succeeded.</summary>
[Envelope]
public partial class WssrResponse
{
    public static readonly WssrResponse OkResponse = new();

    public static readonly WssrResponse AccessTokenError = new()
    {
        Status = false,
        ErrorCode = ERROR_CODE.AccessTokenError,
        ErrorMessage = "アクセストークンが正しくありません",
    };

    [Key("status")] public bool Status { get; set; } = true;
    [Key("err_code")] public ERROR_CODE ErrorCode { get; set; }
    [Key("err_mess")] public string? ErrorMessage { get; set; }

    /// <summary>The operation's result, as packed by <see cref="ResultCodec"/>.</summary>
    [Key("result")] public byte[]? Result { get; set; }

    [Key("rsp_tick")] public long ResponseTick { get; set; } = DateTime.UtcNow.Ticks;

    /// <summary>Throws the matching exception if the call failed.</summary>
    public void ThrowIfFailed()
    {
        if (Status) return;
        if (ErrorCode == ERROR_CODE.AccessTokenError) throw new ZRAPIAccessTokenException("Wssrのアクセストークンが無効になりました");
        throw ZRAPIException.For(ErrorCode, ErrorMessage);
    }
}
