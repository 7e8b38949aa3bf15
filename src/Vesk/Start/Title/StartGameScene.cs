namespace Vesk.Start;

/// <summary>Stays open until the game begins anew: the way into the game goes on below the tutorial.</summary>
sealed class StartGameScene : SceneRecipe
{
    public const string SceneName = "StartGame";

    public override string Name => SceneName;

    public override void Build(Scene scene) => scene.Add(new Actor(nameof(StartGameController))).Add(new StartGameController());
}
