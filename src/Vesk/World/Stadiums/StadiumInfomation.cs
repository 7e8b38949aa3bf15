namespace Vesk;

/// <summary>
/// What the game knows of one stadium. The map makes it out of the list of stadiums, the visit fills it from the stadium's details;
/// writers replace what they know, nobody is told.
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

    /// <summary>How far it is built, 1 to 10.</summary>
    public int Grade { get; set; }

    public POWER_TYPE_FLAG PowerFlag { get; set; }

    /// <summary>Who waits there for a street battle; the map alone knows.</summary>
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

    /// <summary>The user has made it his home.</summary>
    public bool IsHome => WorldManager.Instance?.UserDetail?.HomeStadium?.StadiumKey == StadiumKey;

    public static StadiumInfomation Of(StadiumMapInfo info)
    {
        var stadium = Of((StadiumBase)info);
        stadium.StadiumItemInfo = info.ItemInfo;
        stadium.ChallengerList = info.ChallengerUserList ?? [];
        stadium.SetSimplePlayers(info.SimpleStadiumPlayerList);
        return stadium;
    }

    /// <summary>What all records of a stadium tell.</summary>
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

    /// <summary>The path of its model on the map, or none if there is no such kind.</summary>
    public string GetAssetAddress() => Type switch
    {
        STADIUM_TYPE.UserStadium or STADIUM_TYPE.SponsorStadium => $"Map/UserStadiumLv{Grade}",
        STADIUM_TYPE.RealStadium => "Map/RealStadium",
        _ => ""
    };

    /// <summary>How the pictures of an area are called.</summary>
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
