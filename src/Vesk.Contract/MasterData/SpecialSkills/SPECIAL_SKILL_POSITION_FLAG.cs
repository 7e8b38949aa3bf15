namespace Vesk.Contract;

/// <summary>The positions that may hold a special skill: the bit of one is 1 shifted left by its POSITION_ID.</summary>
[Flags]
public enum SPECIAL_SKILL_POSITION_FLAG
{
    None = 0x0000,
    ST = 0x0002,
    CF = 0x0004,
    RW = 0x0008,
    LW = 0x0010,
    CAM = 0x0020,
    RM = 0x0040,
    LM = 0x0080,
    CM = 0x0100,
    CDM = 0x0200,
    CB = 0x0400,
    RWB = 0x0800,
    LWB = 0x1000,
    RB = 0x2000,
    LB = 0x4000,
    GK = 0x8000,
}
