namespace Vesk.Contract;

/// <summary>A player card with everything that its owner's card screens show.</summary>
public partial class FriendPlayerDetail : FriendPlayer
{
    [Key("base_id")] public long BaseMasterId { get; set; }
    [Key("friend_type")] public FRIEND_TYPE FriendType { get; set; }
    [Key("use_cnt")] public long UseCount { get; set; }
    [Key("locked")] public bool Locked { get; set; }

    /// <summary>The free coins that releasing the card brings.</summary>
    [Key("drop_zg")] public int DropZG { get; set; }

    /// <summary>The item that raises the cap of the bond level; 0 while that isn't due.</summary>
    [Key("lb_item_id")] public int LimitBreakItemId { get; set; }

    [Key("lb_item_count")] public int LimitBreakItemCount { get; set; }
    [Key("in_deck")] public bool InDeck { get; set; }
    [Key("in_deck_list")] public FriendPlayerInDeckValue[]? InDeckList { get; set; }
    [Key("exp")] public LevelStatusValue? Exp { get; set; }
    [Key("bonds_limit")] public int BondsLevelLimit { get; set; }
    [Key("bonds_next_limit")] public int BondsLevelNextLimit { get; set; }
    [Key("new_flag")] public bool NewFlag { get; set; }
    [Key("create_time")] public DateTime CreateTime { get; set; }
}
