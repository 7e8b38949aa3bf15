namespace Vesk.Duel;

/// <summary>Decides how many rounds there are, who attacks and what a duel brings, and records it in the <see cref="DuelInformation"/>.</summary>
public interface IDuelReferee
{
    Task GameMatchStart();

    /// <returns>The round's number within its match, starting at 1.</returns>
    Task<int> GameRoundStart(DuelRound round);

    /// <summary>Reports what the user has spent. Nothing waits for it.</summary>
    void GameRoundUseItems(DuelRound round);

    Task GameRoundEnd(DuelRound round, JudgedRound judged);

    Task GameMatchEnd();

    Task GameSessionEnd();
}
