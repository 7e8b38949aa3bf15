namespace Vesk.DevTools;

/// <summary>An empty screen over which <see cref="APITest"/> runs.</summary>
sealed class ApiTestScene : SceneRecipe
{
    public override string Name => nameof(APITest);

    public override void Build(Scene scene) => scene.Add(new Actor(nameof(APITest))).Add(new APITest());
}
