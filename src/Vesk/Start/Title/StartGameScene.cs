namespace Vesk.Start;

/// <summary>Stays open until the game restarts: entering the game continues beneath the tutorial.</summary>
sealed class StartGameScene : SceneRecipe
{
    public const string SceneName = "StartGame";

    public override string Name => SceneName;

    public override void Build(Scene scene) => scene.Add(new Actor(nameof(StartGameController))).Add(new StartGameController());
}
