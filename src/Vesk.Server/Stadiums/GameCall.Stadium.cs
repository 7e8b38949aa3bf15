namespace Vesk.Server;

/// <content>What clients can learn about a stadium.</content>
sealed partial class GameCall
{
    const int UsersShown = 10;

    /// <summary>Clients watching a stadium ask again after this long, so they hear of each new level once.</summary>
    static readonly TimeSpan timeBetweenLooks = TimeSpan.FromSeconds(10);

    public async Task<StadiumSimpleInfo?> GetStadiumSimpleInfo(Ulid stadiumKey) => SimpleInfoOf(stadiumKey);

    public async Task<StadiumDetail?> GetStadiumDetailData(Ulid stadiumKey)
    {
        var stadium = FindStadium(stadiumKey);
        ReceiveVisitors(stadiumKey);
        return DetailOf(stadium);
    }

    public async Task<StadiumItemInfo?> GetStadiumItemInfo(Ulid stadiumKey, bool disableCache)
    {
        var stadium = FindStadium(stadiumKey);
        ReceiveVisitors(stadiumKey);
        return DescribeItems(stadium);
    }

    public async Task<StadiumCheckinInfo?> GetStadiumCheckinInfo(Ulid stadiumKey)
    {
        var stadium = FindStadium(stadiumKey);
        var standing = StandingOf(stadium);
        var keep = Master.Config.KeepStadiumLevelCheckinCountList!;
        return new()
        {
            IsLevelUpped = Now - PastOrNever(Documents.Read<StadiumState>(stadiumKey).LastLevelUp) < timeBetweenLooks,
            TotalCount = standing.CheckIns,
            NextLevelCount = standing.NextLevel,
            WeeklyCount = standing.CheckInsOfWeek,

            // The gauge extends to the next level, with a mark at the current one.
            NeedWeeklyCount = Math.Max(1, keep[Math.Min(standing.Level + 1, keep.Length - 1)]),
            LevelDownWeeklyCount = standing.Level > stadium.Level ? keep[standing.Level] : 0,
        };
    }

    public async Task<int> GetStadiumUserCount(Ulid stadiumKey)
    {
        ReceiveVisitors(FindStadium(stadiumKey).Key);
        return Documents.Read<StadiumState>(stadiumKey).Fans;
    }

    /// <summary>Key and name, or null when there is no such stadium.</summary>
    StadiumSimpleInfo? SimpleInfoOf(Ulid stadium) =>
        TryFindStadium(stadium) is { } found ? new() { StadiumKey = stadium, Name = NameOf(found) } : null;

    string NameOf(Stadium stadium) => Documents.Read<StadiumState>(stadium.Key).Name ?? stadium.Name;

    StadiumStanding StandingOf(Stadium stadium)
    {
        var keep = Master.Config.KeepStadiumLevelCheckinCountList!;
        return Documents.Read<StadiumState>(stadium.Key).Standing?.In(Week, stadium.Level, keep) ?? StadiumStanding.AtLevel(stadium.Level, Week, keep[stadium.Level]);
    }

    int GradeOf(int level) => Master.Config.StadiumGradeList!.Last(grade => grade.StartLevel <= level).GradeLevel;

    /// <summary>Who comes to a stadium, as the calling user sees it.</summary>
    IReadOnlyList<Appearance> ProgrammeOf(Stadium stadium, DateTime time) =>
        World.Programme.At(stadium, Documents.Read<StadiumItems>(stadium.Key), OwnSupporters(stadium), LevelAt, time);

    GrowthLevel LevelAt(DateTime time) => Read<FormerLevels>().Levels.Find(former => former.Until > time && former.Until <= Now) is { } former
        ? World.Growth.UserLevels[former.Level - 1]
        : World.Growth.LevelFor(Read<Profile>().Exp);

    /// <summary>Large stadiums have supporters of their own. Levels added by users don't count, or they would change who is on stage.</summary>
    int OwnSupporters(Stadium stadium) => GradeOf(stadium.Level) / 5;

    /// <summary>Motivation candies that the stadium itself adds to trainings.</summary>
    int OwnMotivation(Stadium stadium) => GradeOf(StandingOf(stadium).Level) / 3;

    /// <summary>Creates any kind of stadium record, with the members that all of them share.</summary>
    T DescribeStadium<T>(Stadium stadium)
        where T : StadiumBase, new()
    {
        var level = StandingOf(stadium).Level;
        return new()
        {
            StadiumKey = stadium.Key,
            Name = NameOf(stadium),
            Type = STADIUM_TYPE.UserStadium,
            Locations = [new() { Latitude = stadium.Place.Latitude, Longitude = stadium.Place.Longitude }],
            Tile = new() { X = stadium.Tile.X, Y = stadium.Tile.Y },
            Area = stadium.Area,
            Country = (int)stadium.Country,
            Level = level,
            Grade = GradeOf(level),
            PowerFlag = PowersOf(stadium).Aggregate(POWER_TYPE_FLAG.None, (flags, power) => flags | (POWER_TYPE_FLAG)(1 << (int)power - 1)),
        };
    }

    StadiumDetail DetailOf(Stadium stadium)
    {
        var detail = DescribeStadium<StadiumDetail>(stadium);
        var (state, contributors) = (Documents.Read<StadiumState>(stadium.Key), ContributorsIn(stadium, Week));
        detail.CanSetHomeStadium = true;
        detail.TrainingSpecialSkills = [.. PowersOf(stadium)];
        detail.TrainingPositionRoles = [.. RolesOf(stadium)];
        detail.ItemInfo = DescribeItems(stadium);
        detail.StadiumPlayerList = [.. ProgrammeOf(stadium, Now).Select(DescribePlayer)];

        // Clients show the start of each list on its own page, so the two start with different users.
        var regulars = contributors.Select(share => share.User).Where(user => user != User).ToList();
        var visitors = VisitorsOf(stadium.Key).Select(visit => visit.User).Concat(regulars.AsEnumerable().Reverse()).Distinct();
        detail.NiceUserList = [.. visitors.Take(UsersShown).Select(DescribeVisitor)];
        detail.StadiumPointUserList = [.. regulars.Take(UsersShown).Select(DescribeVisitor)];
        detail.Owner = OwnerOf(stadium) is var owner && owner == default ? null : Describe<UserSimpleInfo>(owner);
        var top = contributors.FirstOrDefault() is { } best && best.Points > state.TopPoints ? best.User : state.TopContributor;
        detail.TopContributor = top == default ? null : Describe<UserSimpleInfo>(top);
        detail.StadiumValues = new()
        {
            CanUseMaxEliteCount = Master.Config.CanUseMaxEliteCount,
            EliteDisplayRateList = Master.Config.EliteDisplayRateList,
            StadiumPlayerPopupMinuteList = Master.Config.StadiumPlayerPopupMinuteList,
        };
        return detail;
    }

    /// <summary>A stadium that no user built belongs to its top contributor of last week.</summary>
    Ulid OwnerOf(Stadium stadium) =>
        stadium.Builder != default ? stadium.Builder : ContributorsIn(stadium, Week - 1).FirstOrDefault()?.User ?? default;

    StadiumPlayer DescribePlayer(Appearance appearance)
    {
        var player = Master.DuelPlayerOf<StadiumPlayer>(appearance.Player.MasterId);
        player.PlayerKey = appearance.Key;
        player.Ability = appearance.Player.Ability;
        player.AppearClass = appearance.Class;
        player.AppearStartDateTime = appearance.Start;
        player.AppearEndDateTime = appearance.End;
        player.DisplayRate = appearance.DisplayRate;
        player.EliteSupporterCount = appearance.EliteSupporters;
        return player;
    }

    StadiumUserSimpleInfo DescribeVisitor(Ulid user)
    {
        var (visitor, relation) = (Describe<StadiumUserSimpleInfo>(user), new OtherUserState());
        DescribeRelation(relation, user);
        visitor.IsNiced = relation.IsNiced;
        return visitor;
    }
}
