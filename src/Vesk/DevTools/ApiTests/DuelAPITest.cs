/*
 * Runs a chain of hub calls in which the user fetched first supplies the keys for the later steps.
 * The skill and item steps first put the user into a known state through the server's test calls,
 * then check what the hub answers. The last step expects only refusals. The first failed
 * expectation throws out of Run, so later steps don't happen.
 */
namespace Vesk.DevTools;

/// <summary>Calls the hub directly: no waiting ball, no retries, no stored answers.</summary>
sealed class DuelAPITest(ApiJudge judge)
{
    const int TrainingItem = 10013;

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>
    /// A property rather than a field, so each use asks the connection for a new call.
    /// </summary>
    static IHubMethod Hub => Server.Hub!.NewCall();

    public async Task Run()
    {
        judge.Begin(nameof(DuelAPITest));
        var user = await judge.Does(Hub.GetUserDetail(default));
        await SetSpecialSkill(user.Key);
        await GetStadiumDetail(user.HomeStadium!.StadiumKey);
        await GetItemList(user.Key);
        await InGameTest(user);
    }

    async Task SetSpecialSkill(Ulid user)
    {
        judge.Begin(nameof(SetSpecialSkill));
        // A skill belongs to yellow if its ID modulo 256 equals the colour's number. First throws
        // if the table has none.
        var skill = MasterDataManager.Instance!.SpecialSkillMasterList.First(skill => skill.SkillId % 256 == (int)POWER_TYPE.Yellow).SkillId;
        // Grants the skill before it is set, so that the next call doesn't depend on what the user
        // already owned.
        await Server.TestSetUserSpecialSkill(user, skill);
        await judge.Does(Hub.SetSpecialSkill(POWER_TYPE.Yellow, skill), answer => answer.SpecialSkills!.Any(set => set.Id == skill && set.Type == POWER_TYPE.Yellow));
    }

    async Task GetStadiumDetail(Ulid stadium)
    {
        judge.Begin(nameof(GetStadiumDetail));
        await judge.Does(Hub.GetStadiumDetailData(stadium), detail => detail is { Name.Length: > 0, Level: > 0, StadiumPlayerList: not null });
    }

    async Task GetItemList(Ulid user)
    {
        judge.Begin(nameof(GetItemList));
        // The check below wants exactly 10, so the number is set beforehand.
        await Server.TestSetUserItem(user, TrainingItem, 10);
        await judge.Does(Hub.GetItemList([]), list => list.ItemCategoryList!.SelectMany(category => category.ItemList!).Any(item => item is { ItemId: TrainingItem, Number: 10 }));
    }

    /// <summary>A street battle against nobody must not begin, nor can a round of it be played.</summary>
    async Task InGameTest(UserDetail user)
    {
        judge.Begin(nameof(InGameTest));
        // The stadium is the user's own, while the opponent and freeze keys are newly made up.
        await judge.Refuses(Hub.GameSessionStart(new() { GameType = GAME_TYPE.Challenger, OpponentKey = Ulid.NewUlid(), StadiumKey = user.HomeStadium!.StadiumKey, FreezeKey = Ulid.NewUlid() }));
        await judge.Refuses(Hub.GameMatchStart(Ulid.NewUlid(), 1));
        // Refuses accepts a null or a refusing answer, but doesn't catch exceptions: a call that
        // throws ends the test.
        await judge.Refuses(Hub.GameRoundEnd(Ulid.NewUlid(), Ulid.NewUlid(), Ulid.NewUlid(), GAME_RESULT_STATUS.Win, new() { UseEnergy = 10 }, new()));
    }
}
