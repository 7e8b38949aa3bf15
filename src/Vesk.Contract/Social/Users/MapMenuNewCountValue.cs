namespace Vesk.Contract;

/// <summary>How much is new behind each entry of the map's menus.</summary>
public partial class MapMenuNewCountValue
{
    [Key("present")] public int PresentBoxCount { get; set; }
    [Key("info_event")] public int InformationEventCount { get; set; }
    [Key("info_news")] public int InformationNewsCount { get; set; }
    [Key("mission")] public int MissionCount { get; set; }
    [Key("friend")] public int FriendCount { get; set; }
    [Key("item")] public int ItemCount { get; set; }
    [Key("follow_req")] public int FollowRequestCount { get; set; }
}
