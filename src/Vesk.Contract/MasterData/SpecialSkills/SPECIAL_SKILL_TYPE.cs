namespace Vesk.Contract;

/// <summary>The kind of a special skill. The high byte is its group, whose own member isn't a kind.</summary>
public enum SPECIAL_SKILL_TYPE : short
{
    None = 0,

    OffenseType = 0x100,
    Shoot = 0x101,
    Dribble = 0x102,
    Past = 0x103,
    Pass = 0x104,

    DefenseType = 0x200,
    Tackle = 0x201,
    Block = 0x202,
    Charge = 0x203,
    Defense = 0x204,

    GoalKeeperType = 0x400,
    Keeper = 0x401,
}
