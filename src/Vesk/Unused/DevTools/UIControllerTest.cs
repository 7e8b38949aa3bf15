namespace Vesk.DevTools;

/// <summary>A template for a screen's controller: logs when each of its methods runs, puts a view on the scene's canvas and binds a button.</summary>
public class UIControllerTest : SystemOutSideBehaver
{
    /// <summary>A specimen of the view.</summary>
    public required Mold BaseView { get; init; }

    protected override void Initialize()
    {
        UILockManager.Instance!.Lock();
        Log.Info("Actor enabled = false");
        Log.Info("Systemが初期化を終えた後、この初期化は走る");
        Log.Info("WorldManagerの準備ができるまで待つ");
        Log.Info("MenuSceneManagerに登録されていたらセットアップする");
        Log.Info("Actor enabled = true");
        try
        {
            InstantiateUI();
            SetNextButtonAction();
        }
        finally
        {
            UILockManager.Instance!.Unlock();
        }
        Log.Info("UIControllerTest初期化完了");
    }

    public Actor InstantiateUI() => BaseView.Instantiate(Scenes.All<Canvas>().First(canvas => canvas.Actor.Name == "TestCanvas").Actor);

    public void SetNextButtonAction() =>
        Scenes.All<SimplePressButtonPane>().First(button => button.Actor.Name == "NextButton").OnReactionComplete = _ => Log.Info("おせたよん");
}
