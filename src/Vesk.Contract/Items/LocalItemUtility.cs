/*
 * Names item ids so that code can compare against them without bare numbers. As constants they are
 * copied into the assemblies that use them at build time, so a changed id takes effect there after
 * a rebuild.
 */
namespace Vesk.Contract;

/// <summary>The items that the game itself treats in a special way.</summary>
public static class LocalItemUtility
{
    public const int ENERGY_BALL = 10001;
    public const int RED_HIGH_ENERGY = 10002;
    public const int BLUE_HIGH_ENERGY = 10003;
    public const int YELLOW_HIGH_ENERGY = 10004;
    public const int EXP_BOOST = 10014;
    public const int MOTIVATION_CANDY = 10015;
    public const int ZONE_CANDY = 10016;
    public const int ELITE_SUPPORTER = 10019;
    public const int CP_BOOSTER = 10021;
    public const int EASY_SPIKE = 10023;
    public const int NAME_TICKET = 30003;
    public const int CHECKIN_PASS = 30004;
    public const int LIMIT_BREAK_PASS_BRONZE = 70001;
}
