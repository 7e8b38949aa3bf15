namespace Vesk.Duel;

/// <summary>
/// Says how many rounds there are, who attacks, and what a duel has brought, and writes it into its <see cref="DuelInformation"/>.
/// </summary>
public interface IDuelReferee
{
    Task GameMatchStart();

    /// <returns>The round's number within its match, from 1 on.</returns>
    Task<int> GameRoundStart(DuelRound round);

    /// <summary>The user has spent something. Nobody waits for it.</summary>
    void GameRoundUseItems(DuelRound round);

    Task GameRoundEnd(DuelRound round, JudgedRound judged);

    Task GameMatchEnd();

    Task GameSessionEnd();
}
