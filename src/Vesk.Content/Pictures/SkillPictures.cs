/*
 * Turns the name of a skill picture into a drawing: a disc for a single skill, or a plate or
 * shield for attack or defence. Names are split by fixed patterns and looked up in two tables that
 * heed case; whatever doesn't match gives null.
 */
using Kiln;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>The pictures of special skills, by their kind and colour.</summary>
static class SkillPictures
{
    /// <param name="name">"SpecialSkill_Shoot_Red"</param>
    public static Picture? Image(string name)
    {
        if (name.Split('_') is not ["SpecialSkill", var kind, var color]) return null;
        if (!kinds.TryGetValue(kind, out var type) || !colors.TryGetValue(color, out var power)) return null;
        return SkiaPictures.Draw(new(256, 256), (canvas, area) => Draw.PaintSkillDisc(canvas, area.Inset(area.Width * 0.02f), type, power, learned: true));
    }

    /// <summary>Attack is shown on a leaning plate, defence on a shield.</summary>
    /// <param name="name">"SPIcon_OFRed"</param>
    public static Picture? Icon(string name)
    {
        // The length is checked before the slice: 7 characters of prefix, 2 for the side and at
        // least 1 of colour. "SPIcon_OFRed" gives "OF" and "Red".
        if (!name.StartsWith("SPIcon_", StringComparison.Ordinal) || name.Length < 10 || !colors.TryGetValue(name[9..], out var power)) return null;
        return name[7..9] switch
        {
            "OF" => Draw.SkillPlate(power),
            "DF" => Shield(power),
            _ => null
        };
    }

    static Picture Shield(POWER_TYPE power) => SkiaPictures.Draw(new(72, 72), (canvas, area) =>
    {
        var colors = Palette.Energy(power);
        // The negative inset makes the icon larger than its area, by about 12 on each side of 72.
        // The mark comes after it, to lie on top.
        Draw.PaintIcon(canvas, area.Inset(-area.Width * 0.17f), "Defense", colors.Base, colors.Base);
        Draw.PaintMark(canvas, area.Inset(area.Width * 0.23f).Moved(0, -area.Height * 0.03f), power, colors.Text);
    });

    /// <summary>
    /// Values whose lowest byte is zero are left out: 0x100 would be, 0x101 not.
    /// </summary>
    static readonly Dictionary<string, SPECIAL_SKILL_TYPE> kinds = Enum.GetValues<SPECIAL_SKILL_TYPE>().Where(type => ((int)type & 0xFF) != 0).ToDictionary(type => type.ToString());

    static readonly Dictionary<string, POWER_TYPE> colors = new() { ["Red"] = POWER_TYPE.Red, ["Blue"] = POWER_TYPE.Blue, ["Yellow"] = POWER_TYPE.Yellow };
}
