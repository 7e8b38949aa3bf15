namespace Vesk.Contract;

/// <summary>How the limit of a notification is given: as a duration in one unit, or as a point in time.</summary>
public enum NOTIFICATION_LIMIT_TYPE : short
{
    None = 0,
    Day = 1,
    Hour = 2,
    Minute = 3,
    DateTime = 10,
}
