using Kiln;

namespace Vesk.App;

/// <summary>The first boot stage: makes the managers.</summary>
public sealed class OBBSystemContext : SystemContextBase
{
    protected override async Task InitRoutine()
    {
        Log.Info("0. OBB初期化開始");
        await Waits.Own(Scenes.Load(SystemInitersScene.SceneName));
        ToInitialized();
    }
}
