namespace Vesk;

/// <summary>The scene that makes all managers, from the recipes that lie beside them.</summary>
public sealed class SystemInitersScene : SceneRecipe
{
    public const string SceneName = "SystemIniters";

    static readonly Type[] recipes =
    [
        .. typeof(ManagerRecipe).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(ManagerRecipe)))
            .OrderBy(type => type.Name, StringComparer.Ordinal)
    ];

    public override string Name => SceneName;

    public override void Build(Scene scene)
    {
        foreach (var type in recipes) scene.Add(((ManagerRecipe)Activator.CreateInstance(type)!).BuildRegistrar());
    }
}
