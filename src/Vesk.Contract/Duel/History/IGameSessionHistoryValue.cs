namespace Vesk.Contract;

/// <summary>Marks answers that contain the user's game histories.</summary>
public interface IGameSessionHistoryValue;
