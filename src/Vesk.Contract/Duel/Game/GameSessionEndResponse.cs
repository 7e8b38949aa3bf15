namespace Vesk.Contract;

public partial class GameSessionEndResponse : APIResponse
{
    [Key("result")] public GameResultValue? GameResult { get; set; }

    /// <summary>The pages of the directory that the game advanced.</summary>
    [Key("player_directory")] public UserPlayerDirectoryDetailValue[]? PlayerDirectoryList { get; set; }
}
