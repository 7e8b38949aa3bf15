/*
 * Holds one row of the Player table. Rows with the same BaseId are cards of one person, described
 * in MD_PlayerBaseMaster, so BaseId alone doesn't identify a card.
 */
namespace Vesk.Contract;

/// <summary>One card of a footballer: rank, position, look and strength.</summary>
public partial class MD_PlayerMaster : IMasterDataInterface
{
    [Key("base_id")] public long BaseId { get; set; }
    [Key("master_id")] public long MasterId { get; set; }
    [Key("names")] public PlayerNameValue? Names { get; set; }
    [Key("short_ns")] public PlayerNameValue? ShortNames { get; set; }
    [Key("team_id")] public long TeamId { get; set; }
    [Key("team_emblem")] public string? TeamEmblem { get; set; }
    /// <summary>
    /// Has the type of FriendHeartToBondsPointValue.Rank, so a card's rank can be looked up in the
    /// list of points per heart.
    /// </summary>
    [Key("ability")] public ABILITY_ID Ability { get; set; }
    [Key("pos")] public POSITION_ID Position { get; set; }
    [Key("pos_role")] public POSITION_ROLE_ID PositionRole { get; set; }
    [Key("dominant")] public DOMINANT_ID Dominant { get; set; }
    [Key("avatar")] public AvatarValue? Avatar { get; set; }
    [Key("duel_param")] public DuelParameter? DuelParameter { get; set; }
    /// <summary>
    /// An int, as MD_ItemMaster.ItemId is, while the card's own ids are long.
    /// </summary>
    [Key("invi_id")] public int InvitationTicketId { get; set; }
    [Key("invi_heart")] public int InvitationHeart { get; set; }
}
