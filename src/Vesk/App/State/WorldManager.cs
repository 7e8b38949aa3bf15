using Kiln;
using Vesk.Contract;

namespace Vesk.App;

/// <summary>The state of the game in this run. So far only what the boot asks for.</summary>
public sealed class WorldManager : SystemInBehaver<WorldManager>
{
    /// <summary>The user as the server knows him.</summary>
    public UserDetail? UserDetail { get; set; }

    public UserInfomation UserInfomation { get; } = new();

    /// <summary>Whether the user's own data is there.</summary>
    public static bool IsReady() => Instance is { IsInitialized: true };

    public override void Initialize() => IsInitialized = true;

    sealed class Recipe : ManagerRecipe<WorldManager>
    {
        protected override WorldManager Build() => new Actor(nameof(WorldManager)).Add(new WorldManager());
    }
}
