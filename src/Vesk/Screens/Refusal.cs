namespace Vesk;

/// <summary>
/// Explains the server's refusals in one place. Whatever the user asks the server for goes through <see cref="Accept"/>:
/// <code>if (await this.Accept(server.SetEmblem(key)) is not { } answer) return;</code>
/// </summary>
public static class Refusal
{
    /// <summary>Awaits the answer. A refusal is shown here and returns null, so it can't be mistaken for success.</summary>
    /// <param name="stage">The screen's own dialogs, if it has any; the screen closes them itself.</param>
    public static async Task<T?> Accept<T>(this Component owner, Task<T?> call, DialogStage? stage = null) where T : APIResponse
    {
        var answer = await owner.Own(call);
        if (answer is { Ok: true }) return answer;
        await owner.Own(stage?.Tell(Of(answer)) ?? Dialogs.Instance!.Tell(Of(answer)));
        return null;
    }

    /// <summary>Why the server refused, in the user's words.</summary>
    /// <param name="otherwise">The text used where the server's reason would mean nothing to the user.</param>
    /// <param name="about">What the text mentions, such as a user who can't be followed.</param>
    public static string Of(APIResponse? answer, string otherwise = "Label_Common_Failed", string? about = null)
    {
        var code = answer?.ErrorCode ?? default;
        return GameText.GetText(IdOf(code) ?? otherwise, code switch
        {
            ERROR_CODE.UserNameTooLong or ERROR_CODE.DeckNameTooLong => TextLengths.UserName,
            ERROR_CODE.StadiumNameTooLong => TextLengths.StadiumName,
            ERROR_CODE.ChartTooLong => TextLengths.ChatLine,
            ERROR_CODE.GameUserDeckIsInvalid => GameText.GetText("Label_Team_Street"),
            _ => about
        });
    }

    static string? IdOf(ERROR_CODE code) => code switch
    {
        ERROR_CODE.UserNameEmpty or ERROR_CODE.DeckNameIsEmpty => "UserNameEmpty",
        ERROR_CODE.StadiumNameEmpty => "EmptyStadiumName",
        ERROR_CODE.UserNameTooLong or ERROR_CODE.DeckNameTooLong => "UserNameTooLong",
        ERROR_CODE.StadiumNameTooLong => "StadiumNameTooLong",
        ERROR_CODE.UserNameHasInvalidChar or ERROR_CODE.DeckNameHasInvalidChar or ERROR_CODE.StadiumNameHasInvalidChar => "UserNameHasInvalidChar",
        ERROR_CODE.SameUserNameExists => "SameUserNameExists",
        ERROR_CODE.NgUserName or ERROR_CODE.NgDeckName or ERROR_CODE.NgStadiumName => "NgUserName",
        ERROR_CODE.TutorialCannotBeInstalledStadium => "NoEntryZone",
        ERROR_CODE.StadiumCheckinFarAway => "Label_Stadium_TooFar",

        ERROR_CODE.ChatMessageIsEmpty => "SendChatEmpty",
        ERROR_CODE.ChatHasInvalidChar => "SendChatInvalidChar",
        ERROR_CODE.ChartTooLong => "SendChatTooLong",
        ERROR_CODE.NgChartWord => "SendChatNgWord",
        ERROR_CODE.LimitOfMuteUserNum => "Label_Chat_MutesFull",
        ERROR_CODE.UserFollowLimitOfFollowers => "Follower_Limit",
        ERROR_CODE.UserFollowSelfFollow => "Label_Follower_Self",
        ERROR_CODE.UserFollowDataIsInvalid => "Label_Follower_Already",
        ERROR_CODE.UserSendNiceLimitOfDay => "Label_User_NoLikes",

        ERROR_CODE.StadiumHasNotPower => "Label_Training_NoColour",
        ERROR_CODE.StadiumHasNotPosition => "Label_Training_NoPosition",
        ERROR_CODE.TrainingItemNotEnough => "Label_Training_NoTicket",
        ERROR_CODE.StadiumCheckinNotFound => "Label_Training_Left",
        ERROR_CODE.TrainingKeyNotFound => "Label_Training_Over",

        ERROR_CODE.GameUserDeckIsInvalid => "StreetBattle_CantBatle",

        ERROR_CODE.UserCoinNotEnough => "Item_NoBuyZRZCMessage",
        ERROR_CODE.UserShoppingLimit or ERROR_CODE.UserShoppingDailyLimit => "Label_Shop_LimitReached",
        ERROR_CODE.UserItemLimitOfItemTotalCount => "Shop_BagLimitMessage",
        ERROR_CODE.UserItemLimitOfItemNum => "presentBox_CantReceiveItems_limit",
        ERROR_CODE.UserFriendPlayerLimitOfFriendPlayerCount => "FriendLimitMessage",
        _ => null
    };
}
