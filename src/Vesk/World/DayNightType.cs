namespace Vesk;

/// <summary>Whether it is day or night on the map, and in the stadium that the user enters from it.</summary>
public enum DayNightType
{
    None = 0,
    Day = 1,
    Night = 2
}
