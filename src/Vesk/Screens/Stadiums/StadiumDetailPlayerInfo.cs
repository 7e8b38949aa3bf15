/*
 * Builds a panel of fixed size for one player, used as a row in the stadium dialog, with portrait,
 * name and rank at the top and skill rows beside the strength rings at the bottom.
 */
namespace Vesk;

/// <summary>A player who appears at a stadium, with his skills and how his strength is spread.</summary>
static class StadiumDetailPlayerInfo
{
    const float Width = 828, Height = 420, SkillsWidth = 510;

    public static Component Build(StadiumPlayer player)
    {
        var strip = Ui.Picture(Draw.Strip(), takesTouches: true);
        strip.Rect.SizeDelta = new(Width, Height);
        var portrait = Ui.Portrait(100).On(strip).Pin(Corner.TopLeft, 20, -14);
        if (MasterDataManager.Instance?.GetPlayerMaster(player.MasterId) is { } master) portrait.Show(LoadAssetUtility.LoadSoccerPlayerImageFront(master));
        // The bottom inset is 420 - 94 = 326, which leaves the name a band of 60, from 34 to 94.
        var name = Ui.Marquee(TextStyles.Row, player.Names.ToLString()).On(strip).Fill(144, 34, 130, Height - 94);
        name.ScrollStart();
        Ui.Picture(Draw.Rank(player.Ability)).On(strip).Pin(Corner.TopRight, -20, -34);

        var skills = Ui.SkillRows(width: SkillsWidth).On(strip).Pin(Corner.BottomLeft, 10, 14);
        skills.Show(player.DuelParameter?.SpecialSkills);
        var rings = Ui.CircleParameter().On(strip).Pin(Corner.BottomRight, -24, 8);
        // The rings take yellow before blue, unlike the skill rows.
        if (player.DuelParameter is { } strength) rings.Setup(strength.RateRed, strength.RateYellow, strength.RateBlue);
        return strip;
    }
}
