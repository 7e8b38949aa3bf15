using Kiln;

namespace Vesk.App;

/// <summary>The server's tables, kept for the run. So far only what the connection and the boot ask for.</summary>
public sealed class MasterDataManager : SystemInBehaver<MasterDataManager>
{
    /// <summary>Whether all tables are there.</summary>
    public static bool IsInitMaster { get; private set; } = true;

    public override void Initialize() => IsInitialized = true;

    public Task InitMasterData() => Task.CompletedTask;

    sealed class Recipe : ManagerRecipe<MasterDataManager>
    {
        protected override MasterDataManager Build() => new Actor(nameof(MasterDataManager)).Add(new MasterDataManager());
    }
}
