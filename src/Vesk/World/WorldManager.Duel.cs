/*
 * Builds the data of both sides of a duel and sets the record that its screens share. BeginDuel
 * puts a DuelInformation into the run's single slot, from where the property of that name hands it
 * out. GetUserDuelData gathers the user's side from UserInfomation, UserDetail and the master
 * data; CreateDummyDuelPlayerData makes an opponent from a player master.
 */
namespace Vesk;

/// <content>Who meets in a duel.</content>
public sealed partial class WorldManager
{
    /// <summary>Starts a new record for the duel that is being prepared, which its screens fill.</summary>
    public static DuelInformation BeginDuel(DuelMode mode) => BeginDuel(new DuelInformation(mode));

    public static DuelInformation BeginDuel(DuelInformation duel) => duelInformation.Value = duel;

    /// <summary>
    /// Makes a new object at each call, so a later change of level or equipped skill needs another
    /// call. Before sign-in the avatar is null and the key is the default.
    /// </summary>
    public DuelPlayerData GetUserDuelData()
    {
        var (game, person) = (UserInfomation.Game, UserInfomation.GameAdd);
        return new()
        {
            Name = game.Name,
            Lv = game.Level,
            Ability = Subroutine.UserLevelToAbilityID(game.Level),
            Position = person.Position,
            Dominant = person.DominantFoot,
            AvatarValue = UserDetail?.Avatar,
            GoalCelebration = OwnMotions.GoalDances.Chosen.Name,
            UserKey = UserDetail?.Key ?? default,
            EnergyParameter = new(person.CP, game.PowerRed, game.PowerBlue, game.PowerYellow),
            SpecialParameter = new(SkillOf(person.RedSpecialSkillEquipmentID), SkillOf(person.BlueSpecialSkillEquipmentID), SkillOf(person.YellowSpecialSkillEquipmentID))
        };
    }

    /// <summary>A stand-in opponent for a duel that was begun without one.</summary>
    public static DuelPlayerData CreateDummyDuelPlayerData(long masterID)
    {
        // Without a master the opponent still comes about, with an empty name and no avatar.
        var master = MasterDataManager.Instance?.GetPlayerMaster(masterID);
        return new()
        {
            MasterID = masterID,
            Name = master?.Names.ToLString() ?? "",
            Lv = 10,
            Bonds = 25,
            Ability = ABILITY_ID.AAA,
            Position = LocalPositionUtility.ConvertPositionID(master?.Position ?? POSITION_ID.None),
            Dominant = DOMINANT_ID.Both,
            GoalCelebration = master?.Avatar?.GoalCelebration,
            AvatarValue = master?.Avatar,
            EnergyParameter = new(5000, 3, 2, 5),
            SpecialParameter = new()
        };
    }

    /// <summary>
    /// Goes from the skill's id to the skill and on to its base; null if the master data or the
    /// skill is missing.
    /// </summary>
    static MD_SpecialSkillBaseMaster? SkillOf(int skillId)
    {
        var tables = MasterDataManager.Instance;
        return tables?.GetSpecialSkillMaster(skillId) is { } skill ? tables.GetSpecialSkillBaseMaster(skill.SkillBaseId) : null;
    }
}
