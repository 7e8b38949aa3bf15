namespace Vesk.Contract;

/// <summary>Packs the results of operations, for the generated tables.</summary>
static class OperationAnswer
{
    public static readonly Task<byte[]?> None = Task.FromResult<byte[]?>(null);

    public static async Task<byte[]?> Pack(Task call)
    {
        await call;
        return null;
    }

    public static async Task<byte[]?> Pack<T>(Task<T> call) => ResultCodec.Pack(await call);
}
