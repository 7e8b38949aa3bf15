/*
 * Builds duel footballers from four kinds of source. People on a stage and users are filled in
 * directly, while team members and cards go through OfMaster, which joins the master's fixed
 * traits with the level and CP of the one at hand. All of them share EnergyOf and SkillsOf. Where
 * master data is missing, the lookups give null and the fields fall back to empty, zero or None.
 */
namespace Vesk;

/// <content>Converts the server's various forms of footballers.</content>
public sealed partial class DuelPlayerData
{
    /// <summary>Somebody on the stage of a stadium, or the user as the server sends them into a game.</summary>
    public static DuelPlayerData Of(DuelPlayer player) => new()
    {
        Name = player.Names.ToLString(),
        AvatarValue = player.Avatar,
        MasterID = player.MasterId,
        UserKey = IsUser(player) ? player.PlayerKey : default,
        Ability = IsUser(player) ? Subroutine.UserLevelToAbilityID(player.Level) : MasterOf(player.MasterId)?.Ability ?? ABILITY_ID.None,
        Lv = player.Level,
        Position = LocalPositionUtility.ConvertPositionID(player.Position),
        Dominant = player.Dominant,
        GoalCelebration = player.Avatar?.GoalCelebration,
        Nationality = player.Nationality,
        MaxCP = player.DuelParameter?.MaxCp ?? 0,
        EnergyParameter = EnergyOf(player.DuelParameter?.Cp ?? 0, player.DuelParameter),
        SpecialParameter = SkillsOf(player.DuelParameter?.SpecialSkills)
    };

    /// <summary>
    /// The user's own celebration is the dance chosen in OwnMotions; another user's comes from the
    /// avatar. MasterID stays 0, which marks a user.
    /// </summary>
    public static DuelPlayerData Of(UserDetail user) => new()
    {
        Name = user.Name ?? "",
        AvatarValue = user.Avatar,
        UserKey = user.Key,
        Ability = Subroutine.UserLevelToAbilityID(user.Level),
        Lv = user.Level,
        Position = LocalPositionUtility.ConvertPositionID(user.Position),
        Dominant = user.Dominant,
        GoalCelebration = user.Key == WorldManager.Instance?.UserDetail?.Key ? OwnMotions.GoalDances.Chosen.Name : user.Avatar?.GoalCelebration,
        MaxCP = user.DuelParameter?.MaxCp ?? 0,
        EnergyParameter = EnergyOf(user.DuelParameter?.Cp ?? 0, user.DuelParameter),
        SpecialParameter = SkillsOf(user.DuelParameter?.SpecialSkills)
    };

    /// <summary>Somebody in another user's team.</summary>
    public static DuelPlayerData Of(DeckPlayerDetailValue player)
    {
        // The skills come from the master here, whereas a card of the user brings its own.
        var master = MasterOf(player.PlayerMasterId);
        return OfMaster(master, player.PlayerMasterId, player.Level, player.Cp, player.MaxCp, master?.DuelParameter?.SpecialSkills);
    }

    /// <summary>A card of the user.</summary>
    public static DuelPlayerData Of(FriendPlayer card)
    {
        // The bonds level serves as the level. FriendKey is added afterwards because OfMaster
        // knows nothing of cards.
        var player = OfMaster(MasterOf(card.MasterId), card.MasterId, card.BondsLevel, card.Cp, card.MaxCp, card.SpecialSkills);
        player.FriendKey = card.FriendKey;
        return player;
    }

    /// <summary>
    /// The id is passed beside the master so that MasterID is kept even when no master was found.
    /// CP comes from the caller, but the colour rates come from the master.
    /// </summary>
    static DuelPlayerData OfMaster(MD_PlayerMaster? master, long masterId, int level, int cp, int maxCP, PlayerSpecialSkillValue[]? skills) => new()
    {
        Name = master?.Names.ToLString() ?? "",
        AvatarValue = master?.Avatar,
        MasterID = masterId,
        Ability = master?.Ability ?? ABILITY_ID.None,
        Lv = level,
        Position = LocalPositionUtility.ConvertPositionID(master?.Position ?? POSITION_ID.None),
        Dominant = DOMINANT_ID.Right,
        GoalCelebration = master?.Avatar?.GoalCelebration,
        MaxCP = maxCP,
        EnergyParameter = EnergyOf(cp, master?.DuelParameter),
        SpecialParameter = SkillsOf(skills)
    };

    /// <summary>
    /// Decides whether UserKey is filled and whether the ability follows from the level or from the
    /// master.
    /// </summary>
    static bool IsUser(DuelPlayer player) => player.PlayerType is DUEL_PLAYER_TYPE.User or DUEL_PLAYER_TYPE.OtherUser;

    static MD_PlayerMaster? MasterOf(long masterId) => MasterDataManager.Instance?.GetPlayerMaster(masterId);

    /// <summary>
    /// The casts drop any fraction, and without rates all three colours count 0.
    /// </summary>
    static EnergyParameter EnergyOf(int cp, DuelParameter? rates) => new(cp, (int)(rates?.RateRed ?? 0), (int)(rates?.RateBlue ?? 0), (int)(rates?.RateYellow ?? 0));

    static SpecialParameter SkillsOf(PlayerSpecialSkillValue[]? skills)
    {
        return new(Of(POWER_TYPE.Red), Of(POWER_TYPE.Blue), Of(POWER_TYPE.Yellow));

        // Goes from the skill's id to its master and from there to the base skill; a gap at any
        // step gives null. If two skills are Red, the later one in the array counts. Within
        // SkillsOf this name hides the other Of methods.
        MD_SpecialSkillBaseMaster? Of(POWER_TYPE color)
        {
            var tables = MasterDataManager.Instance;
            return skills?.LastOrDefault(skill => skill.Type == color) is { } chosen && tables?.GetSpecialSkillMaster(chosen.Id) is { } skill
                ? tables.GetSpecialSkillBaseMaster(skill.SkillBaseId)
                : null;
        }
    }
}
