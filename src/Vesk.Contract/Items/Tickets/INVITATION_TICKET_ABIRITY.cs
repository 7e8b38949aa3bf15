namespace Vesk.Contract;

/// <summary>What an invitation ticket fixes about the player it brings.</summary>
[Flags]
public enum INVITATION_TICKET_ABIRITY
{
    None = 0,
    HasRank = 0x1,
    HasArea = 0x10,
    HasCountry = 0x20,
    HasPositionRole = 0x40,
    HasPosition = 0x80,
    PlayerMaster = 0x10000,
    Team = 0x20000,
}
