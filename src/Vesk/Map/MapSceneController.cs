using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <summary>Brings the map up: the user's figure and the head-up display first, then the map itself begins.</summary>
sealed class MapSceneController : BaseSceneController
{
    /// <summary>What plays in the streets.</summary>
    static readonly string[] effects = [StadiumIcon.Founded, "dust", "Appearance", "wave"];

    public required ZRMapMain Map { get; init; }

    /// <summary>The tutorial opens the map before there is a connection.</summary>
    protected override bool NeedsConnection => !WorldManager.CheckTutorial;

    protected override void OnMenuStart() => Run(async () =>
    {
        CameraManager.Instance?.ActivationFrontUI();
        Map.BeginTown();
        var dressing = Map.AvaterController.MoveAvatar.Init();
        await Own(SceneryMaterials.Prepare());
        await Own(dressing);
        await Own(Renderer.Prepare(Map.AvaterController.Actor, Map.Light));
        foreach (var effect in effects) Renderer.Prepare(Assets.Load<Mold>("Effects/" + effect)!.Specimen, Map.Light).Forget();
        if (WorldManager.CheckTutorial)
        {
            await Own(KilnSceneManager.Instance.LoadSceneWithSpindle(MapTutorialScene.SceneName));
            Map.TutorialStart(Scenes.First<MapTutorialController>()!);
            return;
        }
        await Own(KilnSceneManager.Instance.LoadSceneWithSpindle(SceneNames.MapUI));
        Map.Boot(Scenes.First<MapUIController>()!);
    });

    protected override void OnDestroy()
    {
        WorldManager.StopBGM();
        CameraManager.Instance?.ActivationAll(true);
    }
}
