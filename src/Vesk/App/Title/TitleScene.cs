using Kiln;

namespace Vesk.App;

/// <summary>So far only what the boot needs of it.</summary>
sealed class TitleScene : SceneRecipe
{
    public override string Name => SystemContext.FirstSceneName;

    public override void Build(Scene scene) => scene.Add(new Actor("TitleController")).Add(new TitleController());
}

sealed class TitleController : Component
{
    /// <summary>The boot has put up two covers: it lifts one itself, the title the other.</summary>
    protected override void Start() => VuiUIManager.Instance?.OpenFlickeringPrevention(0, false);
}
