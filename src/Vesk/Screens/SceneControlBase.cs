namespace Vesk;

/// <summary>The base of menu screens that open over the map.</summary>
public abstract class SceneControlBase : BaseSceneController
{
    protected override void OnMenuStart()
    {
    }

    public void Finish() => RemoveScene();

    public void ForceFinish() => RemoveScene();
}
