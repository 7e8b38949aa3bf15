/*
 * Plays up to three matches in a row and then shows one result for all of them. Play loads, shows
 * the introductions and alternates PlayMatch with MatchResult, until the last match is over or the
 * user gives up. The referee's GameSessionEnd comes before TotalResult. The steps share their
 * state through DuelInfo, above all MatchResults and GameGiveup.
 */
using Vesk.Cutscene;

namespace Vesk.Duel;

/// <summary>Three matches between two teams of three: first against first, second against second, third against third.</summary>
public class DuelChallengeBattle(DuelSystem system, IDuelReferee referee) : Duel1on1(system, referee)
{
    protected override string NextScene => SceneNames.Map;

    protected override int Matches => 3;

    protected override IEnumerable<string> Films =>
    [
        StageView, "DemoTeamViewWE", "DemoTeamViewVS", "DemoEntryWE", "DemoEntryVS", "Demo3vs3_Win", "Demo3vs3_Lose", .. MatchFilms
    ];

    public override async Task Play()
    {
        await Load();
        // The first tap ends the introductions: tapping during StageView1 skips both team views,
        // and the first match then starts without Entries.
        var isHurried = await StageView1() || await TeamView(true) || await TeamView(false);
        do
        {
            await PlayMatch(isHurried);
            // Only the first match inherits the hurry; later ones show their footballers again.
            isHurried = false;
        }
        while (await MatchResult());
        await Own(Referee.GameSessionEnd());
        await TotalResult();
    }

    /// <summary>A tap during the first introduction skips the second, too.</summary>
    protected override async Task Entries()
    {
        if (!await Introduce(isMine: false, "DemoEntryVS")) await Introduce(isMine: true, "DemoEntryWE");
    }

    /// <summary>
    /// Passes on whether the user tapped, which Play needs. The enemy's team is turned by 180
    /// degrees.
    /// </summary>
    Task<bool> TeamView(bool isMine) => Show(new(isMine ? "DemoTeamViewWE" : "DemoTeamViewVS")
    {
        offenseMember = isMine ? Field.MyTeamPlayers : Field.EnemyTeamPlayers,
        pivotRotation = Angles.ToRotation(new(0, isMine ? 0 : 180, 0)),
        addParameter = PlayerStatusParameter.Of(isMine ? DuelInfo.MyTeamData : DuelInfo.EnemyTeamData) with { isOpponent = !isMine }
    });

    /// <returns>Whether there is another match.</returns>
    async Task<bool> MatchResult()
    {
        var isWon = DuelInfo.MatchResult == GAME_RESULT_STATUS.Win;
        // The stars get one value per match so far, such as true, false after a win and a loss.
        var film = Cast.Alone(isWon ? "Demo3vs3_Win" : "Demo3vs3_Lose") with { addParameter = new ThreeStarParameter([.. DuelInfo.MatchResults.Select(static match => match.IsWon)]) };
        var isSkipped = await Show(film);
        if (DuelInfo.GameFinished || !DuelInfo.Match.CanNextMatch) return false;
        // Shows the film's last frame behind the question, not the words still to come.
        if (isSkipped) Field.Play(film with { initialTime = double.MaxValue }).Forget();
        // A yes to the question means going on, so giving up is its negation.
        DuelInfo.GameGiveup = !await Own(Questions.Ask(DuelScreenNames.Giveup));
        return !DuelInfo.GameGiveup;
    }

    protected virtual bool BringsReward => true;

    async Task TotalResult()
    {
        // Giving up after one match of three adds entries 1 and 2, so that the result has all
        // three.
        if (DuelInfo.GameGiveup)
        {
            // Unplayed matches are lost.
            for (var i = DuelInfo.MatchResults.Count; i < DuelInfo.Match.TotalMatch; i++)
                DuelInfo.MatchResults.Add(Judgement.GiveUp(DuelInfo.MyTeamData.Members[i], DuelInfo.EnemyTeamData.Members[i]));
            DuelInfo.GameResultValue?.GameResult = GAME_RESULT_STATUS.Lose;
        }
        else if (DuelInfo.IsWon) WorldManager.RequestGetPlayerDuelWin();
        else WorldManager.RequestGetPlayerDuelLose();
        await Own(Questions.Prepare(DuelScreenNames.Result));
        Field.ShowEnd(0, DuelInfo.IsWon);
        await Own(Questions.Ask(DuelScreenNames.Result));
        // Returning here leaves the result open until End closes all questions.
        if (!BringsReward || DuelInfo.GameGiveup) return;
        await Own(Questions.Ask(DuelScreenNames.Reward));
        await Own(Questions.Close(DuelScreenNames.Result));
    }
}
