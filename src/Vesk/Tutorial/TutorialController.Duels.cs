namespace Vesk.Tutorial;

/// <content>The three first duels. They pause where the guide has something to say.</content>
sealed partial class TutorialController
{
    /// <summary>The skill that the last lesson is about, and a substitute if the server doesn't know it.</summary>
    static readonly int[] lessonSkills = [5124353, 5122561];

    /// <summary>Sets up both sides of the duel.</summary>
    DuelPlayerData PrepareDuel(TutorialPlayersResponse opponents)
    {
        var information = WorldManager.BeginDuel(duel switch
        {
            1 => DuelMode.Tutorial,
            2 => DuelMode.Tutorial2,
            _ => DuelMode.Tutorial3
        });
        information.DuelArea = (ASSOCIATION_AREA)Random.Shared.Next((int)ASSOCIATION_AREA.AFC_OFC, (int)ASSOCIATION_AREA.CAF + 1);
        if (opponents.Experiences is [var second, var third]) information.FirstLevels = (second, third);
        var opponent = DuelPlayerData.Of(opponents.DuelPlayers![duel - 1]);
        opponent.SpecialParameter = new();
        TakeUser();
        var user = WorldManager.Instance!.GetUserDuelData();
        if (duel == 3) user.SpecialParameter = new(LessonSkill(), null, null);
        information.MyTeamData.Members.Add(user);
        information.EnemyTeamData.Members.Add(opponent);
        StadiumMenu.Show(user, opponent);
        return opponent;
    }

    static MD_SpecialSkillBaseMaster? LessonSkill()
    {
        var tables = MasterDataManager.Instance!;
        return lessonSkills.Select(tables.GetSpecialSkillMaster).FirstOrDefault(skill => skill != null) is { } skill ? tables.GetSpecialSkillBaseMaster(skill.SkillBaseId) : null;
    }

    /// <summary>From the marked button through the duel and back. The guide goes on when the server knows that it is won.</summary>
    async Task PlayDuel()
    {
        await StadiumMenu.AskForDuel();
        Overlays.OpenFlickeringPrevention(CoverTime, true);
        await Seconds(CoverTime);
        StadiumMenu.InitDuelPreparing();
        Stadium.SendAway();
        Stadium.Actor.ActiveSelf = false;
        Accompany(isThere: true);
        try
        {
            await Own(Doors.Visit(SceneNames.DuelTutorial));
        }
        finally
        {
            Accompany(isThere: false);
        }
        WorldManager.RequestPlayBGMTutorial();
        Stadium.Actor.ActiveSelf = true;
        await Ask(() => Server.SetEndTutorialDuel(duel));
        duel++;
        AwaitOpponent();
        Overlays.OpenFlickeringPrevention(CoverTime, false);
        Script.Small.Stand(inDuel: false);
        if (duel > 3) Script.Guide.Fade(true).Forget();
        await Script.Open(duel > 3 ? Script.Big : Script.Small);
    }

    void Accompany(bool isThere)
    {
        var hooks = TutorialHooks.Current;
        hooks.TutorialInGameBGM = isThere ? WorldManager.RequestPlayBGMBattleField : null;
        hooks.ScenarioSetAction = isThere ? Explain : null;
        hooks.InGameRetryAction = isThere ? OfferRetry : null;
        hooks.ResultAction = isThere && duel == 1 ? Congratulate : null;
    }

    /// <summary>A pause ends with the row that says so.</summary>
    async Task Explain()
    {
        Script.Small.Stand(inDuel: true);
        await Script.Read(Script.Small);
        while (Script.Row.Hook is not (Hooks.InGameStart or Hooks.Example)) await ReadNext();
        await Script.Close();
        Script.NextTalk();
    }

    /// <summary>After a bad throw there is no question.</summary>
    async Task<bool> OfferRetry(bool isGood)
    {
        Script.Small.Stand(inDuel: true);
        Script.Say(isGood ? TutorialText.WellThrown : TutorialText.TryAgain);
        var wantsMore = !isGood;
        if (isGood)
        {
            Script.Open(Script.Small).Forget();
            wantsMore = await AskForMore();
        }
        else await Script.Read(Script.Small);
        await Script.Close();
        Script.Return();
        return wantsMore;
    }

    async Task<bool> AskForMore()
    {
        var answer = new TaskCompletionSource<bool>();
        Retry.OnReactionComplete = _ => answer.TrySetResult(true);
        Next.OnReactionComplete = _ => answer.TrySetResult(false);
        RetryTween.Open();
        var wantsMore = await Own(answer.Task);
        RetryTween.Close();
        return wantsMore;
    }

    /// <summary>At the first result, until only the words for the stadium are left.</summary>
    async Task Congratulate()
    {
        TutorialHooks.Current.ResultAction = null;
        Script.Small.Stand(inDuel: false);
        await Script.Read(Script.Small);
        while (!Script.IsBeforeSavePoint) await ReadNext();
        await Script.Close();
        Script.NextTalk();
    }
}
