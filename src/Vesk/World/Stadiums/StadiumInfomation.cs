namespace Vesk;

/// <summary>
/// What the game knows about one stadium. The map creates it from the list of stadiums, a visit adds the stadium's details.
/// Writers replace what they know; there is no event for that.
/// </summary>
public sealed partial class StadiumInfomation
{
    public Ulid StadiumKey { get; set; }
    public string Name { get; set; } = "";
    public int Level { get; set; }
    public UserSimpleInfo? Owner { get; set; }
    public UserSimpleInfo? TopContributor { get; set; }
    public STADIUM_TYPE Type { get; set; }
    public double Latitude { get; set; }
    public double Longitude { get; set; }

    /// <summary>How far it is built up, 1 to 10.</summary>
    public int Grade { get; set; }

    public POWER_TYPE_FLAG PowerFlag { get; set; }

    /// <summary>The users who wait there for a street battle; only the map knows them.</summary>
    public ChallengerUserInfo[] ChallengerList { get; set; } = [];

    public ASSOCIATION_AREA Area { get; set; }

    /// <summary>As it was on the map when the user went there.</summary>
    public DayNightType DayNight { get; set; }

    public bool CanSetHomeStadium { get; set; }
    public IReadOnlyList<POWER_TYPE> TrainingSpecialSkillsList { get; set; } = [];
    public IReadOnlyList<POSITION_ROLE_ID> TrainingPositionRolesList { get; set; } = [];
    public StadiumItemInfo? StadiumItemInfo { get; set; }
    public IReadOnlyList<StadiumUserSimpleInfo> OtherNiceUserInfo { get; set; } = [];
    public IReadOnlyList<StadiumUserSimpleInfo> OtherStadiumPointUserInfo { get; set; } = [];
    public StadiumValuesInfo? StadiumValues { get; set; }
    public StadiumCheckin? CheckinValues { get; set; }

    /// <summary>Whether the user has made it their home.</summary>
    public bool IsHome => WorldManager.Instance?.UserDetail?.HomeStadium?.StadiumKey == StadiumKey;

    public static StadiumInfomation Of(StadiumMapInfo info)
    {
        var stadium = Of((StadiumBase)info);
        stadium.StadiumItemInfo = info.ItemInfo;
        stadium.ChallengerList = info.ChallengerUserList ?? [];
        stadium.SetSimplePlayers(info.SimpleStadiumPlayerList);
        return stadium;
    }

    /// <summary>What all records of a stadium contain.</summary>
    public static StadiumInfomation Of(StadiumBase info) => new()
    {
        StadiumKey = info.StadiumKey,
        Name = info.Name ?? "",
        Level = info.Level,
        Grade = info.Grade,
        PowerFlag = info.PowerFlag,
        Type = info.Type,
        Latitude = info.Locations?.FirstOrDefault()?.Latitude ?? 0,
        Longitude = info.Locations?.FirstOrDefault()?.Longitude ?? 0,
        Area = info.Area
    };

    /// <summary>The path of its model on the map; empty for an unknown type.</summary>
    public string GetAssetAddress() => Type switch
    {
        STADIUM_TYPE.UserStadium or STADIUM_TYPE.SponsorStadium => $"Map/UserStadiumLv{Grade}",
        STADIUM_TYPE.RealStadium => "Map/RealStadium",
        _ => ""
    };

    /// <summary>What an area is called in the names of pictures.</summary>
    public static string GetStadiumModelAreaName(ASSOCIATION_AREA area) => area switch
    {
        ASSOCIATION_AREA.AFC_OFC => "Asia",
        ASSOCIATION_AREA.UEFA => "Europe",
        ASSOCIATION_AREA.CONMEBOL => "SouthAmerica",
        ASSOCIATION_AREA.CONCACAF => "NorthAmerica",
        ASSOCIATION_AREA.CAF => "Africa",
        _ => "Asia"
    };

    public static string GetStadiumModelDayNightName(DayNightType time) => time == DayNightType.Night ? "Night" : "Day";
}
