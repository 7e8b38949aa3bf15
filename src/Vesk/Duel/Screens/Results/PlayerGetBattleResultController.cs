namespace Vesk.Duel;

/// <summary>The result of a single duel. It stays open below the rewards, until the duel goes on.</summary>
sealed class PlayerGetBattleResultController : DuelResultController;
