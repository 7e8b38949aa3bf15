namespace Vesk.Contract;

/// <summary>A present that came with the answer to another call.</summary>
public partial class BonusItemValue : PresentItemBase
{
    [Key("present")] public int Present { get; set; }
    [Key("is_new_friend")] public bool IsNewFriend { get; set; }

    /// <summary>The player card that the present brings, or null when it brings something else.</summary>
    public FriendPlayer? GetFriendPlayer()
    {
        if (Type != PRESENT_TYPE.FriendPlayer) return null;
        if (Value is null) throw new ZRAPIException(ERROR_CODE.Error, "フレンド選手情報が含まれていません");
        return Wire.Read<FriendPlayer>(Value);
    }
}
