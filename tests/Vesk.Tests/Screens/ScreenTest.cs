using Kiln;

namespace Vesk.Tests.Screens;

/// <summary>Somebody who opens screens at a real server, presses what they show and answers dialogs.</summary>
public abstract class ScreenTest : UserTest
{
    /// <summary>Signs in somebody new. Map and stadium stay away.</summary>
    protected void Begin()
    {
        SignIn("Below", "StadiumMenu", "Map");
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);
        Step(30);
    }

    protected T Open<T>(string scene) where T : BaseSceneController
    {
        KilnSceneManager.Instance.LoadScene(scene);
        StepUntil(() => Scenes.First<T>() is { Errand.IsBusy: false } && Locks == 0);
        Step(60);
        return Scenes.First<T>()!;
    }

    protected override void Press(Component control)
    {
        StepUntil(() => Locks == 0);
        Click(control);
        Step(30);
    }
}
