namespace Vesk.Start;

/// <summary>The first boot stage: the language of this run, then all managers.</summary>
public sealed class OBBSystemContext : SystemContextBase
{
    protected override async Task InitRoutine()
    {
        Log.Info("0. OBB初期化開始");
        KilnLogSetting.Install();
        SystemSetting.LoadKeys();
        Language.SetGameLanguage(SystemSetting.SystemLangCode);
        Log.Info($"lang:{SystemSetting.SystemLangCode}");
        await Waits.Own(Scenes.Load(SystemInitersScene.SceneName));
        ToInitialized();
    }
}
