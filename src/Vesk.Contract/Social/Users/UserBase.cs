/*
 * Holds the identity, look and level that the user types share. It is abstract, so users travel as
 * derived types such as UserSimpleInfo, UserBasicInfo or UserDetail.
 */
namespace Vesk.Contract;

/// <summary>Who a user is and how others see them.</summary>
public abstract partial class UserBase
{
    /// <summary>
    /// A user has two identifiers, this Ulid and the numeric Id, which are not interchangeable.
    /// </summary>
    [Key("key")] public Ulid Key { get; set; }
    [Key("id")] public long Id { get; set; }
    [Key("support_id")] public long SupportTeamId { get; set; }
    [Key("name")] public string? Name { get; set; }
    [Key("emblem_rank")] public EMBLEM_RANK EmblemRank { get; set; }
    [Key("emblem")] public LanguageStringValue? Emblem { get; set; }
    [Key("avatar")] public AvatarValue? Avatar { get; set; }
    [Key("thumbnail")] public UserThumbnailValue? Thumbnail { get; set; }
    [Key("level")] public int Level { get; set; }
    [Key("gender")] public GENDER_ID Gender { get; set; }
}
