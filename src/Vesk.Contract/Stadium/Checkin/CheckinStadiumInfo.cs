namespace Vesk.Contract;

/// <summary>A stadium where the user is checked in.</summary>
public partial class CheckinStadiumInfo : StadiumBase
{
    [Key("checkin_limit")] public DateTime CheckinLimit { get; set; }
}
