using Kiln;

namespace Vesk.App;

/// <summary>The second boot stage: settings, language, log, managers, then the title.</summary>
public sealed class SystemContext : SystemContextBase
{
    protected override async Task InitRoutine()
    {
        Log.Info("1. System初期化開始");
        await Waits.NextFrame();
        ToInitialized();
    }
}
