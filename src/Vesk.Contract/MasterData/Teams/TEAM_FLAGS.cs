namespace Vesk.Contract;

/// <summary>UseSupportTeam: may be chosen on the way to the team that a user supports.</summary>
[Flags]
public enum TEAM_FLAGS
{
    None = 0x0,
    UseSupportTeam = 0x1,
    ZantorTeam = 0x2,
    HasNoChildren = 0x10000,
}
