/*
 * Runs the details page of the visited stadium. OnMenuStart wires the buttons and starts Setup,
 * which loads user, stadium, naming right, visits and contribution before it opens the window,
 * then starts the KeepLooking loop and celebrates newly reached rewards. LoadStadium writes the
 * server's data into the object behind Stadium, and header and panels are drawn from that. The
 * field log holds the latest contribution answer for the reward dialogs, and shownLevel the level
 * that the page last showed. The regular looks pass isLock as false.
 */
namespace Vesk.Stadium;

/// <summary>
/// Everything about the stadium that the user visits: how it grows, whose it is, and what the user's points there bring. It refreshes
/// every few seconds, and shows when the stadium's level changes.
/// </summary>
public sealed partial class StadiumDetailsController : MenuController
{
    const double SecondsBetweenLooks = 10;

    StadiumContributionLogResponse log = new();
    int shownLevel;
    /// <summary>
    /// Set when a press begins and read when the flick is complete, as the page may have scrolled
    /// to its top in between.
    /// </summary>
    bool isPressedAtTop;

    public required DraggableScrollView Page { get; init; }
    public required StadiumHeader Header { get; init; }
    public required StadiumInfoUI StadiumInfoUI { get; init; }
    public required StadiumRankingUI StadiumRankingUI { get; init; }
    public required StadiumItemDialogs Items { get; init; }

    DialogStage Stage => Items.Purchases.Stage;

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static WorldManager World => WorldManager.Instance!;
    static StadiumInfomation Stadium => WorldManager.GetCurrentStadiumInfo();

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Menu.Frame.Actor.Add(new PressGesture { Pressed = () => isPressedAtTop = Page.Content.AnchoredPosition.Y < 1 });
        Menu.Frame.Actor.Add(new SimpleFlickGesture { OnDownComplete = _ => FlickClose() });
        StadiumInfoUI.ModelCheckButton.OnReactionComplete = _ => Errand.Begin(() => Own(Stage.OpenStadiumModelCheckDialog(Stadium)));
        StadiumInfoUI.RenameButton.OnReactionComplete = _ => Errand.Begin(Rename);
        StadiumInfoUI.UseBonusPackButton.OnReactionComplete = _ => Errand.Begin(() => Own(Items.OpenBoosters()));
        Items.Placed = _ => ReloadRewardItem();
        StadiumInfoUI.HomeRegisterButton.OnReactionComplete = _ => Errand.Begin(ChangeHome);
        StadiumRankingUI.RankingButton.OnReactionComplete = _ => Errand.Begin(() => Own(Doors.Visit(SceneNames.ContributionRanking)));
        StadiumRankingUI.PointLogButton.OnReactionComplete = _ => Errand.Begin(() => Own(Doors.Visit(SceneNames.ContributionPoint)));
        // Reads log at the time of the press, so the dialog gets the latest answer and not the
        // empty one from the start.
        StadiumRankingUI.RewardsListButton.OnReactionComplete = _ => Errand.Begin(() => Own(Stage.OpenRewardListDialog(log)));
        OfferDebugDialog();
        Errand.Begin(Setup);
    }

    /// <summary>A flick that scrolls the page doesn't close it.</summary>
    void FlickClose()
    {
        if (isPressedAtTop) Errand.Begin(Finish);
    }

    async Task Setup()
    {
        if (await Own(Server.GetUserDetail()) is { } user) World.UserDetail = user;
        if (await Own(VisitedStadium.Find()) == null || !await LoadStadium())
        {
            await Own(Stage.Tell(GameText.GetText("Label_Common_Failed"), sound: UiSound.Back));
            RemoveScene();
            return;
        }
        // Must be set before the first look; left at 0, it would make ShowChange announce a rise
        // that didn't happen.
        shownLevel = Stadium.Level;
        await StadiumInfoUI.ShowGrade(Stadium.Grade);
        await LoadNamingRight();
        StadiumInfoUI.HomeRegisterCount.RegisteredCount = await Own(Server.GetStadiumUserCount(Stadium.StadiumKey));
        ShowVisits(await Own(Server.GetStadiumCheckinInfo(Stadium.StadiumKey)));
        await LoadContribution();
        Menu.Window.Open();
        // Started without waiting for it: the loop has no regular end, and Celebrate would not be
        // reached.
        Run(KeepLooking);
        await Celebrate();
    }

    /// <summary>False if there is no such stadium.</summary>
    async Task<bool> LoadStadium(bool isLock = true)
    {
        if (await Own(Server.GetStadiumDetailData(Stadium.StadiumKey, isLock)) is not { } detail) return false;
        var stadium = Stadium;
        (stadium.Name, stadium.Level, stadium.Grade, stadium.Area, stadium.PowerFlag) = (detail.Name ?? "", detail.Level, detail.Grade, detail.Area, detail.PowerFlag);
        (stadium.Owner, stadium.TopContributor, stadium.CanSetHomeStadium) = (detail.Owner, detail.TopContributor, detail.CanSetHomeStadium);
        stadium.TrainingPositionRolesList = detail.TrainingPositionRoles ?? [];
        stadium.TrainingSpecialSkillsList = detail.TrainingSpecialSkills ?? [];
        // Missing training lists turn empty, but missing item data keeps the items already known.
        stadium.StadiumItemInfo = detail.ItemInfo ?? stadium.StadiumItemInfo;
        Header.Show(stadium);
        StadiumInfoUI.Show(stadium);
        ShowHome();
        return true;
    }

    async Task LoadContribution(bool isLock = true)
    {
        if (await Own(Server.GetStadiumContributionRanking2(Stadium.StadiumKey, isLock)) is { } ranking) StadiumRankingUI.Show(ranking);
        // The two answers are shown independently; a missing one leaves its part of the panel as
        // it was, and here the log too.
        if (await Own(Server.GetStadiumContributionLog(Stadium.StadiumKey, isLock)) is { } answer) StadiumRankingUI.Show(log = answer);
    }

    /// <summary>Reloads the stadium's items, and the points that gifts to the stadium earn.</summary>
    async Task ReloadRewardItem()
    {
        // Runs after an item has been placed, when a cached answer could still lack it.
        if (await Own(Server.GetStadiumItemInfo(Stadium.StadiumKey, disableCache: true, isLock: true)) is { } items) Stadium.StadiumItemInfo = items;
        await LoadContribution();
    }

    /// <summary>Rewards that have been reached since the last visit, one after another.</summary>
    async Task Celebrate()
    {
        if (!Stadium.IsHome) return;
        foreach (var tier in WeeklyRewards.TakeReached(World.UserDetail!.Key, Stadium.StadiumKey, log)) await Own(Stage.OpenAchieveDialog(tier, await CountKept(tier)));
        await Own(Stage.Close());
    }

    /// <summary>Counts the rewards that went to the present box because the bag was full.</summary>
    async Task<int> CountKept(IEnumerable<StadiumContributionBonusItemValue> rewards)
    {
        await Own(World.FetchPurse());
        if (World.UserInfomation.ItemBox.FreeRoom > 0) return 0;
        var presents = (await Own(Server.GetPresentBoxList()))?.ItemList ?? [];
        // Takes, for each item, the smaller of the amount won and the amount in the box: 3 won and
        // 5 waiting count as 3, 3 won and 2 waiting as 2. Grouping first keeps two rewards of the
        // same item from counting the same presents twice.
        return rewards.GroupBy(reward => reward.ItemId).Sum(same =>
            Math.Min(same.Sum(reward => reward.Number), presents.Where(present => present.Type == PRESENT_TYPE.Item && present.Id == same.Key).Sum(present => present.Number)));
    }

    void ShowVisits(StadiumCheckinInfo? visits)
    {
        if (visits == null) return;
        StadiumInfoUI.CheckInCountUI.NowLevel = Math.Max(1, Stadium.Level);
        StadiumInfoUI.CheckInCountUI.SetCheckinCount(visits, MasterDataManager.Instance!.GetConfigDataValue());
    }

    async Task KeepLooking()
    {
        // On the first look last is null. No number is less than null, so no new week begins,
        // while a given LevelDownWeeklyCount differs from null and makes ShowChange run once.
        for (StadiumCheckinInfo? last = null; ;)
        {
            // Taken after the previous pass has ended, so slow requests don't make looks pile up.
            // While the page is covered the wait goes on, and an overdue look follows once it is
            // uncovered.
            var next = Time.UtcNow.AddSeconds(SecondsBetweenLooks);
            await Until(() => !IsCovered && Time.UtcNow >= next);
            // If a pass fails before last is set, the next one compares with the old counts and
            // finds the same change again. The error is caught just while the status is Connected;
            // otherwise it ends the loop.
            try
            {
                if (await Own(Server.GetStadiumCheckinInfo(Stadium.StadiumKey, isLock: false)) is not { } visits) continue;
                // Each level needs a different number of weekly visits to be kept.
                if (visits.IsLevelUpped || visits.LevelDownWeeklyCount != last?.LevelDownWeeklyCount) await ShowChange();
                // A new week starts all counts afresh.
                if (visits.WeeklyCount < last?.WeeklyCount) await BeginWeek();
                ShowVisits(last = visits);
                // The gate may have let the user in only now.
                StadiumInfoUI.Show(Stadium);
            }
            catch (ZRAPIConnectionError) when (Server.GetConnectionStatus() == API_CONNECTION_STATUS.Connected)
            {
                // Asked again next time.
            }
        }
    }

    async Task BeginWeek()
    {
        await LoadNamingRight(isLock: false);
        await LoadContribution(isLock: false);
    }

    /// <summary>Uses the level last shown, as the visit behind may already know the new one.</summary>
    async Task ShowChange()
    {
        if (!await LoadStadium(isLock: false) || Stadium.Level == shownLevel) return;
        var isHigher = Stadium.Level > shownLevel;
        // Stored before the effect is awaited, so a second call in the meantime doesn't announce
        // the same change. Going from 4 to 5 brings toast and effect, from 4 to 3 the effect
        // alone.
        shownLevel = Stadium.Level;
        if (isHigher) Ui.Toast(GameText.GetText("Label_Info_LevelUp"), Icons.Stadium).On(Menu.Canvas);
        await StadiumInfoUI.PlayEffect(isHigher, Stadium.Grade);
    }
}
