namespace Vesk.Contract;

public partial class UserDetail : UserBase
{
    [Key("position")] public POSITION_ID Position { get; set; }
    [Key("dominant")] public DOMINANT_ID Dominant { get; set; }
    [Key("duel_param")] public DuelParameter? DuelParameter { get; set; }
    [Key("home_stadium")] public StadiumSimpleInfo? HomeStadium { get; set; }

    /// <summary>Only in the requesting user's own detail.</summary>
    [Key("user_state")] public UserState? UserState { get; set; }

    /// <summary>Only in another user's detail.</summary>
    [Key("other_state")] public OtherUserState? OtherUserState { get; set; }
}
