namespace Vesk.Content;

public enum Daytime
{
    Day,
    Evening,
    Night
}
