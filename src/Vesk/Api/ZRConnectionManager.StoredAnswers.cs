using Vesk.App;
using Vesk.Contract;

namespace Vesk.Api;

/// <content>For developers: the game without a server, from answers that were stored before.</content>
public sealed partial class ZRConnectionManager
{
    /// <param name="saveKey">Without one nothing is stored, and a success stands for the answer.</param>
    async Task<T?> RequestForDebugMode<T>(Func<Task<T?>> call, string? saveKey)
    {
        if (SystemSetting.IsLocalProcessMode)
            return saveKey != null ? LocalProcessManager.Load<T>(saveKey) : new APIResponse() is T success ? success : default;
        var answer = await Request(call);
        if (SystemSetting.IsLocalSaveMode && saveKey is { Length: > 0 } && answer != null) LocalProcessManager.Save(saveKey, answer);
        return answer;
    }
}
