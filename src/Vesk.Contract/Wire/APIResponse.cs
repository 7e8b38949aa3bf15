namespace Vesk.Contract;

/// <summary>The base of most call results: whether the rules allowed the call, and if not, why.</summary>
public partial class APIResponse
{
    public APIResponse()
        : this(ERROR_CODE.Ok)
    {
    }

    public APIResponse(ERROR_CODE error)
    {
        Ok = error == ERROR_CODE.Ok;
        ErrorCode = error;
    }

    [Key("ok")] public bool Ok { get; set; }
    [Key("err_code")] public ERROR_CODE ErrorCode { get; set; }

    public void SetOk()
    {
        Ok = true;
        ErrorCode = ERROR_CODE.Ok;
    }
}
