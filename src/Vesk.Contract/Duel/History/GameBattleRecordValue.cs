/*
 * One battle record: the other user's basic info, the wins and losses, and when the game took
 * place.
 */
namespace Vesk.Contract;

public partial class GameBattleRecordValue
{
    [Key("user")] public UserBasicInfo? UserInfo { get; set; }
    [Key("win")] public int WinCount { get; set; }
    [Key("lose")] public int LoseCount { get; set; }
    [Key("time")] public DateTime GameTime { get; set; }
}
