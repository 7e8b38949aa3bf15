/*
 * Kinds of mission; MissionProgressListResponse names one kind for its whole list.
 */
namespace Vesk.Contract;

public enum MISSION_TYPE : short
{
    None = 0,
    Tutorial = 1,
    Daily = 10,
    Achievements = 100,
    Position = 200,
}
