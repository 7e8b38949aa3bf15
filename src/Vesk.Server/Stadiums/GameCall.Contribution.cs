namespace Vesk.Server;

/// <content>Users collect points at stadiums. Each week the count starts over, and the winner at a stadium may rename it.</content>
sealed partial class GameCall
{
    const int RankingLength = 100;

    /// <summary>Clients show this many places, then the user's own if it isn't among them.</summary>
    const int ProvisionalLength = 10;

    public async Task<StadiumContributionRankingResponse?> GetStadiumContributionRanking(Ulid stadiumKey)
    {
        var ranking = Describe(RankingIn(FindStadium(stadiumKey).Key, Week - 1));
        ranking.HasBonusList = WaitsForResult(stadiumKey);
        ranking.BonusItemList = PrizesFor(ranking.MyRanking);
        return ranking;
    }

    public async Task<StadiumContributionRankingResponse?> GetProvisionalStadiumContributionRanking(Ulid stadiumKey) =>
        Describe(RankingIn(FindStadium(stadiumKey).Key, Week, ProvisionalLength));

    public async Task<StadiumContributionRanking2Response?> GetStadiumContributionRanking2(Ulid stadiumKey)
    {
        var last = RankingIn(FindStadium(stadiumKey).Key, Week - 1);
        return new()
        {
            Ranking = last,
            ProvisionalRanking = RankingIn(stadiumKey, Week),
            HasBonusList = WaitsForResult(stadiumKey),
            BonusItemList = PrizesFor(last.MyRanking),
            HomeStadiumContributionTotalPoint = AcquaintanceWith(Read<Profile>().HomeStadium, User).Points,
        };
    }

    public async Task<StadiumContributionLogResponse?> GetStadiumContributionLog(Ulid stadiumKey)
    {
        var ranking = RankingIn(FindStadium(stadiumKey).Key, Week);
        return new()
        {
            ContributionList = [.. Documents.Read<ContributionLog>(Acquaintance.KeyOf(stadiumKey, User)).In(Week).Select(DescribeContribution)],
            WeeklyPoint = ranking.MyPoint,
            AggregatingStartTime = ranking.AggregatingStartTime,
            AggregatingEndTime = ranking.AggregatingEndTime,
            BonusItemList = World.Rules.WeeklyPresents,
        };
    }

    /// <summary>
    /// Clients ask this at every stadium, and after a check-in at home also to show last week's result. Only then is the prize paid, so
    /// that everybody sees what it is for. Users who have stayed there since last week see it at their next check-in.
    /// </summary>
    public async Task<StadiumContributionRewardResult?> GetStadiumContributionReward(Ulid stadiumKey)
    {
        FindStadium(stadiumKey);
        var isWelcomed = Read<CheckIn>() is { HasBonus: true } checkIn && checkIn.Stadium == stadiumKey
            && AcquaintanceWith(stadiumKey, User).LastBonus >= World.Calendar.StartOf(Week);
        if (isWelcomed && WaitsForResult(stadiumKey)) PayPrize(stadiumKey);

        return new() { Reward = MayRename(stadiumKey) ? STADIUM_CONTRIBUTION_REWARD_TYPE.NamingRights : STADIUM_CONTRIBUTION_REWARD_TYPE.None };
    }

    public async Task<StadiumNameChangeResponse?> CheckStadiumName(string name) =>
        new() { Name = name, FilteredName = World.TextRules.Accept(name, TextLimits.StadiumName) };

    public async Task<StadiumNameChangeResponse?> ChangeStadiumNameByReward(Ulid stadiumKey, string name)
    {
        var stadium = FindStadium(stadiumKey);
        if (!MayRename(stadiumKey)) throw new Refusal(ERROR_CODE.RewardIsNotFound);
        var (accepted, old) = (World.TextRules.Accept(name, TextLimits.StadiumName), NameOf(stadium));
        var state = Documents.Edit<StadiumState>(stadiumKey);
        state.Name = accepted;
        state.RenamedInWeek = Week;
        Documents.Remove<NamingRight>(Acquaintance.KeyOf(stadiumKey, User));
        RefreshMapsNear(stadium);
        Notify(new Notice { Type = NOTIFICATION_TYPE.ChangeStadiumName, Stadium = stadiumKey }, old, accepted);
        return new() { Name = name, FilteredName = accepted };
    }

    /// <summary>What each user has contributed to a stadium in a week, the most first.</summary>
    List<StadiumWeek.Share> ContributorsIn(Stadium stadium, long week)
    {
        var begin = World.Calendar.StartOf(week);
        var passed = Math.Clamp((Now - begin) / (World.Calendar.StartOf(week + 1) - begin), 0, 1);
        var known = Documents.Read<StadiumWeek>(StadiumWeek.KeyOf(stadium.Key, week));
        var level = known.Level > 0 ? known.Level : week == Week ? StandingOf(stadium).Level : stadium.Level;
        var rivals = World.Bots.RivalsOf(stadium.Seed, level, week, passed, World.Rules)
            .Select(rival => new StadiumWeek.Share(UserExists(rival.Bot.Key) ? rival.Bot.Key : ActAs(rival.Bot, Now).User, rival.Points));
        return
        [
            .. known.Shares.Concat(rivals)
                .GroupBy(share => share.User, (user, shares) => new StadiumWeek.Share(user, shares.Sum(share => share.Points)))
                .OrderByDescending(share => share.Points),
        ];
    }

    /// <summary>The calling user's points at a stadium in a week.</summary>
    int PointsIn(Ulid stadium, long week) =>
        Documents.Read<StadiumWeek>(StadiumWeek.KeyOf(stadium, week)).Shares.Find(share => share.User == User)?.Points ?? 0;

    StadiumContributionRankingValue RankingIn(Ulid stadium, long week, int length = RankingLength)
    {
        var shares = ContributorsIn(FindStadium(stadium), week);
        var own = shares.FindIndex(share => share.User == User);
        return new()
        {
            RankingList = [.. shares.Take(length).Select(DescribeShare)],
            MyRanking = own + 1,
            MyPoint = own < 0 ? 0 : shares[own].Points,
            AggregatingStartTime = World.Calendar.StartOf(week),

            // Still within the week: clients show the moment after it.
            AggregatingEndTime = World.Calendar.StartOf(week + 1).AddSeconds(-1),
        };
    }

    static StadiumContributionRankingResponse Describe(StadiumContributionRankingValue ranking) => new()
    {
        RankingList = ranking.RankingList,
        MyRanking = ranking.MyRanking,
        MyPoint = ranking.MyPoint,
        AggregatingStartTime = ranking.AggregatingStartTime,
        AggregatingEndTime = ranking.AggregatingEndTime,
        BonusItemList = [],
    };

    UserContributionInfo DescribeShare(StadiumWeek.Share share, int index)
    {
        var user = Describe<UserContributionInfo>(share.User);
        (user.Ranking, user.StadiumPoint) = (index + 1, share.Points);
        return user;
    }

    StadiumContributionInfo DescribeContribution(ContributionLog.Entry entry) => new()
    {
        ContributionKey = entry.Key,
        Title = Master.Items.Find(entry.Item)?.Names ?? World.ServerTexts.Write(entry.Reason),
        Point = entry.Points,
        Time = entry.Time,
    };

    /// <param name="reason">Id of the server text that says what they are for.</param>
    /// <param name="item">What was used, if anything: its name says it better.</param>
    void GainPoints(Stadium stadium, int points, string reason, int item = 0)
    {
        if (points <= 0) return;
        if (!Read<Profile>().IsComputer)
            Documents.Edit<ContributionLog>(Acquaintance.KeyOf(stadium.Key, User)).Add(Week, new(Ulid.NewUlid(), reason, item, points, Now));
        var known = Documents.Edit<Acquaintance>(Acquaintance.KeyOf(stadium.Key, User));
        known.Points += points;
        var state = Documents.Edit<StadiumState>(stadium.Key);
        if (known.Points > state.TopPoints) (state.TopContributor, state.TopPoints) = (User, known.Points);

        var week = Documents.Edit<StadiumWeek>(StadiumWeek.KeyOf(stadium.Key, Week));
        week.Level = Math.Max(week.Level, StandingOf(stadium).Level);
        var total = week.Add(User, points);
        if (stadium.Key == Read<Profile>().HomeStadium) PayPresents(total);
    }

    bool MayRename(Ulid stadium) =>
        Documents.Has<NamingRight>(Acquaintance.KeyOf(stadium, User))
        || (Documents.Read<StadiumState>(stadium).RenamedInWeek != Week && WonLastWeek(FindStadium(stadium)));

    bool WonLastWeek(Stadium stadium) => PointsIn(stadium.Key, Week - 1) > 0 && ContributorsIn(stadium, Week - 1)[0].User == User;

    /// <summary>Whether the calling user got a lasting right this week, for a week whose result they had missed.</summary>
    bool WasGivenRightThisWeek(Stadium stadium) =>
        World.Calendar.WeekOf(Documents.Read<NamingRight>(Acquaintance.KeyOf(stadium.Key, User)).Given) == Week;

    /// <summary>A right that lasts until it is used.</summary>
    internal sealed class NamingRight
    {
        public DateTime Given { get; set; }
    }
}
