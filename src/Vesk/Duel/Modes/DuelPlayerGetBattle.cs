using Vesk.Cutscene;

namespace Vesk.Duel;

/// <summary>A duel against somebody who stands at a stadium. Winning it brings a new teammate.</summary>
public class DuelPlayerGetBattle(DuelSystem system, IDuelReferee referee) : Duel1on1(system, referee)
{
    protected override string NextScene => SceneNames.StadiumMenu;

    protected override IEnumerable<string> Films => [StageView, "DemoEntry", .. MatchFilms];

    public override async Task Play()
    {
        await Load();
        await PlayMatch(await StageView1());
        await Own(Referee.GameSessionEnd());
        await TotalResult();
        if (DuelInfo.MatchResult != GAME_RESULT_STATUS.Win) return;
        await PlayerGet();
        await PlayerInfo();
    }

    protected override async Task Entries() => await Introduce(isMine: false, "DemoEntry");

    /// <summary>Shows both sides' numbers over the film. They stay open behind the reward.</summary>
    async Task TotalResult()
    {
        var isWon = Judged.IsWon;
        if (isWon) WorldManager.RequestGetPlayerDuelWin();
        else WorldManager.RequestGetPlayerDuelLose();
        await Own(Questions.Prepare(DuelScreenNames.SingleResult));
        Field.ShowEnd(0, isWon);
        await Own(Questions.Ask(DuelScreenNames.SingleResult));
        await Own(Questions.Ask(DuelScreenNames.SingleReward));
    }

    /// <summary>Shows a new teammate; without a list of gifts, he isn't new. The film starts behind the reward, so no other one is seen.</summary>
    async Task PlayerGet()
    {
        WorldManager.RequestGetPlayer();
        if (!IsNewPlayer) return;
        await Own(Demos.Load(["DemoPlayerGet"]));
        var film = Field.Play(Cast.Alone("DemoPlayerGet", isUser: false) with
        {
            pivotRotation = Angles.ToRotation(new(0, 180, 0)),
            addParameter = new PlayerGetParameter(DuelInfo.CurrentEnemyPlayer.Name)
        });
        await Own(Questions.CloseAll());
        await Own(film);
        await Own(Questions.Ask(DuelScreenNames.PlayerGet));
    }

    protected virtual bool IsNewPlayer => DuelInfo.GameResultValue?.BonusItems?.FirstOrDefault(static item => item.Type == PRESENT_TYPE.FriendPlayer)?.IsNewFriend ?? false;

    /// <summary>Shows the teammate's card with the hearts that the duel has brought. The tutorial reports no gifts.</summary>
    async Task PlayerInfo()
    {
        var gifts = DuelInfo.GameResultValue?.BonusItems ?? [];
        var card = gifts.FirstOrDefault(static item => item.Type == PRESENT_TYPE.FriendPlayer)?.GetFriendPlayer() ?? new() { MasterId = DuelInfo.EnemyTeamData.Members[0].MasterID };
        var hearts = gifts.Where(static item => item.Type == PRESENT_TYPE.FriendHeart).Sum(static item => item.Number);
        await Own(Doors.Visit(SceneNames.FriendDetail, new NewFriend(card, hearts)));
    }
}
