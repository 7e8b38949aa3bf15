namespace Vesk.Contract;

/// <summary>Marks the answers that bring the user's game histories.</summary>
public interface IGameSessionHistoryValue;
