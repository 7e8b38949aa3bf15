namespace Vesk.Contract;

/// <summary>The outcome of a game and everything that the user earned from it.</summary>
public partial class GameResultValue
{
    [Key("result")] public GAME_RESULT_STATUS GameResult { get; set; }
    [Key("win")] public int WinCount { get; set; }
    [Key("lose")] public int LoseCount { get; set; }
    [Key("items")] public BonusItemValue[]? BonusItems { get; set; }
    [Key("exp_d")] public GameExpDetailValue[]? ExpDetails { get; set; }
    [Key("b_exp")] public LevelStatusValue? BeforeExp { get; set; }
    [Key("a_exp")] public LevelStatusValue? AfterExp { get; set; }
    [Key("friend_bonds")] public GameResultFriendBonds[]? FriendBondsList { get; set; }
}
