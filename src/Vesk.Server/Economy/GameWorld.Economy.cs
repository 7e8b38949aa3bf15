namespace Vesk.Server;

sealed partial class GameWorld
{
    readonly ReadAhead<List<Mission>> missions = new(() => options.Data.ReadRows<List<Mission>>("rules/missions.json"));
    readonly ReadAhead<LoginBonus[]> loginBonuses = new(() => options.Data.ReadRows<LoginBonus[]>("rules/login-bonus.json"));

    /// <summary>In the order on screen.</summary>
    public List<Mission> Missions => missions.Value;

    /// <summary>One follows the other.</summary>
    public LoginBonus[] LoginBonuses => loginBonuses.Value;
}
