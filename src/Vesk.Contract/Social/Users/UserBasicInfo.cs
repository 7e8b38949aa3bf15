namespace Vesk.Contract;

/// <summary>A user with their home stadium, as the map shows it.</summary>
public partial class UserBasicInfo : UserBase
{
    [Key("position")] public POSITION_ID Position { get; set; }
    [Key("dominant")] public DOMINANT_ID Dominant { get; set; }
    [Key("duel_param")] public DuelParameter? DuelParameter { get; set; }
    [Key("home_stadium")] public StadiumMapInfo? HomeStadium { get; set; }
}
