namespace Vesk.Contract;

/// <summary>A position on the pitch, grouped by role: 1 to 4 forwards, 5 to 9 midfielders, 10 to 14 defenders.</summary>
public enum POSITION_ID : short
{
    None = 0,
    ST = 1,
    CF = 2,
    RW = 3,
    LW = 4,
    CAM = 5,
    RM = 6,
    LM = 7,
    CM = 8,
    CDM = 9,
    CB = 10,
    RWB = 11,
    LWB = 12,
    RB = 13,
    LB = 14,
    GK = 15,
    MAX = GK,
}
