namespace Vesk.DevTools;

/// <summary>A template of a scene's controller: the order in which one prepares its scene.</summary>
public sealed class UIControllerTestSceneController : SystemOutSideBehaver
{
    protected override void Initialize()
    {
        foreach (var step in new[] { "start SceneControllerInit", "WorldManager Init wait", "SceneManager Regist wait", "データ収集、完了待ち", "UIController初期化" }) Log.Info(step);
    }
}
