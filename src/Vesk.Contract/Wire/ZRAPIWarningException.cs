namespace Vesk.Contract;

/// <summary>A failure that the server calls a warning.</summary>
public class ZRAPIWarningException : ZRAPIException
{
    public ZRAPIWarningException(ERROR_CODE code, string? message)
        : base(code, message)
    {
        if ((code & ERROR_CODE.WarningErrorBit) == 0) throw new ArgumentException($"エラーコード {code} は警告コードではありません");
    }
}
