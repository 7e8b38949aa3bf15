namespace Vesk.Contract;

/// <summary>How the limit of a notification is told: as a span in one unit, or as a moment.</summary>
public enum NOTIFICATION_LIMIT_TYPE : short
{
    None = 0,
    Day = 1,
    Hour = 2,
    Minute = 3,
    DateTime = 10,
}
