namespace Vesk.Contract;

/// <summary>How long the server lets texts of users be, in letters as people count them.</summary>
public static class TextLengths
{
    public const int UserName = 16, TeamName = 16, StadiumName = 30, ChatLine = 140;
}
