/*
 * Answers UseRevengeTicket: the usual answer to the use of an item, plus game histories exposed
 * through IGameSessionHistoryValue.
 */
namespace Vesk.Contract;

public partial class UseRevengeTicketResponse : UseItemResponse, IGameSessionHistoryValue
{
    [Key("type")] public GAME_TYPE GameType { get; set; }
    [Key("histories")] public GameSessionHistoryValue[]? Histories { get; set; }
}
