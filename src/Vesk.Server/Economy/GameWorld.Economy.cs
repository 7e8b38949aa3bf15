namespace Vesk.Server;

sealed partial class GameWorld
{
    readonly Task<List<Mission>> missions = Task.Run(() => options.Data.ReadRows<List<Mission>>("rules/missions.json"));
    readonly Task<LoginBonus[]> loginBonuses = Task.Run(() => options.Data.ReadRows<LoginBonus[]>("rules/login-bonus.json"));

    /// <summary>In the order on screen.</summary>
    public List<Mission> Missions => missions.Result;

    /// <summary>One follows the other.</summary>
    public LoginBonus[] LoginBonuses => loginBonuses.Result;
}
