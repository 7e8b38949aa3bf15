namespace Vesk.Contract;

/// <summary>A failure after which the game can't go on.</summary>
public class ZRAPIFatalException : ZRAPIException
{
    public ZRAPIFatalException(ERROR_CODE code, string? message)
        : base(code, message)
    {
        if ((code & ERROR_CODE.FatalErrorBit) == 0) throw new ArgumentException($"エラーコード {code} は致命的なコードではありません");
    }
}
