/*
 * Holds the user's position, foot, combat power, award and one special skill per colour. Import
 * fills it from the server's user detail, and a group that is null there leaves the earlier values
 * standing. GetSpecialSkill and SetSpecialSkill reach the three skill properties by colour, so
 * both must know the same colours.
 */
namespace Vesk;

/// <summary>The user as a footballer.</summary>
public sealed class UserGameAdd
{
    public int CP { get; set; }

    /// <summary>The experience at which the next level begins.</summary>
    public int MaxExp { get; set; } = 100;

    public POSITION_ID Position { get; set; } = POSITION_ID.ST;
    public DOMINANT_ID DominantFoot { get; set; }

    /// <summary>Shown below the user's name.</summary>
    public string Award { get; set; } = "";

    /// <summary>The id of the special skill used in each colour; 0 for none.</summary>
    public int RedSpecialSkillEquipmentID { get; set; }
    public int BlueSpecialSkillEquipmentID { get; set; }
    public int YellowSpecialSkillEquipmentID { get; set; }

    public int GetSpecialSkill(POWER_TYPE color) => color switch
    {
        POWER_TYPE.Red => RedSpecialSkillEquipmentID,
        POWER_TYPE.Blue => BlueSpecialSkillEquipmentID,
        POWER_TYPE.Yellow => YellowSpecialSkillEquipmentID,
        _ => 0
    };

    public void SetSpecialSkill(POWER_TYPE color, int id)
    {
        if (color == POWER_TYPE.Red) RedSpecialSkillEquipmentID = id;
        if (color == POWER_TYPE.Blue) BlueSpecialSkillEquipmentID = id;
        if (color == POWER_TYPE.Yellow) YellowSpecialSkillEquipmentID = id;
    }

    internal void Import(UserDetail userDetail)
    {
        (Position, DominantFoot) = (LocalPositionUtility.ConvertPositionID(userDetail.Position), userDetail.Dominant);
        if (userDetail.UserState?.Exp is { } exp) MaxExp = exp.NextPoint;
        if (userDetail.Emblem is { } emblem) Award = emblem.ToLString();
        // Returns early, so a group added below this would be skipped whenever the duel parameters
        // are missing; CP and skills then keep their values.
        if (userDetail.DuelParameter is not { } duel) return;
        CP = duel.Cp;
        RedSpecialSkillEquipmentID = SkillOf(duel, POWER_TYPE.Red);
        BlueSpecialSkillEquipmentID = SkillOf(duel, POWER_TYPE.Blue);
        YellowSpecialSkillEquipmentID = SkillOf(duel, POWER_TYPE.Yellow);
    }

    /// <summary>
    /// Takes the first skill of that colour; a missing list or no match gives 0, which empties the
    /// slot on import.
    /// </summary>
    static int SkillOf(DuelParameter duel, POWER_TYPE color) => duel.SpecialSkills?.FirstOrDefault(skill => skill.Type == color)?.Id ?? 0;
}
