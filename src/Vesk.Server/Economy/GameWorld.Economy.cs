/*
 * Keeps missions and login bonuses as data rather than code: each is read from a JSON file through
 * a ReadAhead, whose value the property returns.
 */
namespace Vesk.Server;

sealed partial class GameWorld
{
    readonly ReadAhead<List<Mission>> missions = new(() => options.Data.ReadRows<List<Mission>>("rules/missions.json"));
    readonly ReadAhead<LoginBonus[]> loginBonuses = new(() => options.Data.ReadRows<LoginBonus[]>("rules/login-bonus.json"));

    /// <summary>In display order.</summary>
    public List<Mission> Missions => missions.Value;

    /// <summary>In the order they are given.</summary>
    public LoginBonus[] LoginBonuses => loginBonuses.Value;
}
