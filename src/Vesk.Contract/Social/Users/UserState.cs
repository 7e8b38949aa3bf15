namespace Vesk.Contract;

/// <summary>The requesting user's own account: coins, room, progress.</summary>
public partial class UserState
{
    [Key("f_coin")] public int FreeCoin { get; set; }
    [Key("p_coin")] public int PaidCoin { get; set; }
    [Key("exp")] public LevelStatusValue? Exp { get; set; }
    [Key("friend_max")] public int FriendPlayerMax { get; set; }
    [Key("item_max")] public int ItemBoxMax { get; set; }
    [Key("deck_max")] public int DeckStockMax { get; set; }

    /// <summary>The most room there can be, with all extensions.</summary>
    [Key("friend_max_limit")] public int FriendPlayerMaxLimit { get; set; }

    [Key("item_max_limit")] public int ItemBoxMaxLimit { get; set; }
    [Key("deck_max_limit")] public int DeckStockMaxLimit { get; set; }
    [Key("tutorial")] public TUTORIAL_STATE TutorialState { get; set; }
    [Key("nice")] public long TotalNice { get; set; }

    /// <summary>Likes that the user may still send.</summary>
    [Key("nice_remain")] public int NiceRemain { get; set; }

    [Key("tutorial_mission")] public bool IsTutorialMission { get; set; }
    [Key("enable_game11")] public bool IsEnabledGame11 { get; set; }
}
