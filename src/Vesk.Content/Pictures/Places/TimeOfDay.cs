/*
 * Names the times of day; StadiumScene uses the lowercase names as palette keys.
 */
namespace Vesk.Content;

public enum TimeOfDay
{
    Day,
    Evening,
    Night
}
