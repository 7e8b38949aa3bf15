namespace Vesk.Server;

/// <summary>How long a kind of text may be, in characters as people count them, and the error for each fault.</summary>
sealed record TextLimits(int Length, ERROR_CODE Empty, ERROR_CODE Invalid, ERROR_CODE TooLong, ERROR_CODE Blocked)
{
    public static readonly TextLimits UserName = new(
        TextLengths.UserName, ERROR_CODE.UserNameEmpty, ERROR_CODE.UserNameHasInvalidChar, ERROR_CODE.UserNameTooLong, ERROR_CODE.NgUserName);

    public static readonly TextLimits StadiumName = new(
        TextLengths.StadiumName, ERROR_CODE.StadiumNameEmpty, ERROR_CODE.StadiumNameHasInvalidChar, ERROR_CODE.StadiumNameTooLong, ERROR_CODE.NgStadiumName);

    public static readonly TextLimits TeamName = new(
        TextLengths.TeamName, ERROR_CODE.DeckNameIsEmpty, ERROR_CODE.DeckNameHasInvalidChar, ERROR_CODE.DeckNameTooLong, ERROR_CODE.NgDeckName);

    public static readonly TextLimits ChatLine = new(
        TextLengths.ChatLine, ERROR_CODE.ChatMessageIsEmpty, ERROR_CODE.ChatHasInvalidChar, ERROR_CODE.ChartTooLong, ERROR_CODE.NgChartWord);
}
