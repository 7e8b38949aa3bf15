namespace Vesk;

/// <summary>From six in the morning to six in the evening it is day, wherever the user walks.</summary>
public enum DayNightType
{
    None = 0,
    Day = 1,
    Night = 2
}
