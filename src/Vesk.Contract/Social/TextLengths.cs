namespace Vesk.Contract;

/// <summary>The longest texts that the server accepts from users, in characters as people count them.</summary>
public static class TextLengths
{
    public const int UserName = 16, TeamName = 16, StadiumName = 30, ChatLine = 140;
}
