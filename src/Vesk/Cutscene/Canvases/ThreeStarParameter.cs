namespace Vesk.Cutscene;

/// <summary>How a duel of three matches stands.</summary>
/// <param name="isWin">For each match so far.</param>
public sealed record ThreeStarParameter(IReadOnlyList<bool> isWin);
