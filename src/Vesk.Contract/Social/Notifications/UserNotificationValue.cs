/*
 * Describes one notification: its kind, its message, its limit and what it concerns.
 */
namespace Vesk.Contract;

public partial class UserNotificationValue
{
    [Key("key")] public Ulid NotificationKey { get; set; }
    [Key("type")] public NOTIFICATION_TYPE NotificationType { get; set; }
    [Key("text")] public LanguageStringValue? Message { get; set; }
    /// <summary>
    /// This key and the stadium's can be null, but PlayerMasterID is a plain long and reads 0 when
    /// unset.
    /// </summary>
    [Key("user_key")] public Ulid? UserKey { get; set; }
    [Key("stadium_key")] public Ulid? StadiumKey { get; set; }
    [Key("player_mid")] public long PlayerMasterID { get; set; }
    [Key("limit_type")] public NOTIFICATION_LIMIT_TYPE LimitType { get; set; }
    /// <summary>
    /// Read it together with LimitType, which tells a duration from a point in time.
    /// </summary>
    [Key("limit")] public long LimitTick { get; set; }
    [Key("display_limit")] public long DisplayLimit { get; set; }
    [Key("created")] public long CreateTick { get; set; }
}
