/*
 * Shows the pictures that are looked up by name or made from data: flags, items, crests, globes,
 * words and stadiums. Each method walks a list, either from the game's own tables or written out
 * here as a sample, and adds what the lookup returns to its ContactSheet. Add paints a null
 * picture as a magenta area, so a lookup that returns null stands out on the sheet.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content.Tests;

static class PictureSheets
{
    [Sheet]
    public static void FlagsOfCountries()
    {
        var sheet = new ContactSheet();
        foreach (var code in Flags.Codes) sheet.Add(Flags.Icon(code), code, 180, 120);
        sheet.Add(Flags.Unknown(), "unknown", 180, 120);
        // The same flags again at 66 by 44, without names, to judge them when small.
        foreach (var code in Flags.Codes) sheet.Add(Flags.Icon(code), "", 66, 44);
        sheet.Save(1);
    }

    [Sheet]
    public static void Items()
    {
        var sheet = new ContactSheet(width: 1740);
        // Shows each picture at three sizes, with the name under the largest. Such a group takes
        // 420 units with its gaps, so four of them end at 1696, just where the right margin of a
        // 1740 sheet begins.
        void Add(Picture? picture, string label) => sheet.Add(picture, label, 192, 192).Add(picture, "", 96, 96).Add(picture, "", 48, 48);
        foreach (var icon in ItemLooks.All.Keys) Add(ItemPictures.OnTile(icon), icon.Replace("Icon_", ""));
        foreach (var name in (string[])["Flag_JP", "Flag_BR", "Flag_KE", "Flag_US", "Flag_S_"]) Add(ItemPictures.CountryFlag(name), name);
        foreach (var name in (string[])["English/Icon_FlagST_English", "French/Icon_FlagCAM_French", "German/Icon_FlagRWB_German", "Italian/Icon_FlagGK_Italian"]) Add(ItemPictures.PositionFlag(name), name.Split('/')[0]);
        foreach (var name in (string[])["442", "433", "4231", "352", "343", "532"]) Add(ItemPictures.Formation("Formation_" + name), name);
        foreach (var type in (ITEM_TYPE[])[ITEM_TYPE.Pennant, ITEM_TYPE.PackTicket, ITEM_TYPE.None]) Add(ItemLooks.ForKind(type).OnTile(), "any " + type);
        sheet.Save(1);
    }

    [Sheet]
    public static void Clubs()
    {
        var sheet = new ContactSheet(width: 2000);
        // The label drops the first six characters of the icon's name, so a shorter name would
        // throw, as would a club without a resource or icon.
        foreach (var club in GameData.Installed.Read<MD_TeamMaster[]>("master/team.json")) sheet.Add(Crests.Icon(club.Resource!.Icon!), club.Resource.Icon![6..], 150, 150);
        sheet.Add(Crests.Icon("TeamIcon_Default"), "default", 150, 150);
        // The colours stay the same for every cloth, so only the pattern differs.
        foreach (var cloth in (string[])["sash", "yoke", "pinstripes", "centre", "hoops", "diagonals", "chevron", "quarters", "plain", "halves", "stripes", "shards"])
            sheet.Add(Draw.Shirt(Color.Hex("1768C9"), Color.Hex("FFFFFF"), Color.Hex("14304F"), cloth), cloth, 220, 220);
        sheet.Save(0.7f);
    }

    [Sheet]
    public static void PlacesAndWords()
    {
        var sheet = new ContactSheet(width: 2000);
        foreach (var area in (ASSOCIATION_AREA[])[ASSOCIATION_AREA.AFC_OFC, ASSOCIATION_AREA.UEFA, ASSOCIATION_AREA.CONMEBOL, ASSOCIATION_AREA.CONCACAF, ASSOCIATION_AREA.CAF, ASSOCIATION_AREA.SPECIAL])
            sheet.Add(Draw.Globe(area), area.ToString()).Add(Draw.Globe(area, true));
        foreach (var kind in (string[])["Shoot", "Keeper", "Past", "Block"]) sheet.Add(SkillPictures.Image($"SpecialSkill_{kind}_Blue"), kind, 156, 156);
        foreach (var icon in (string[])["OFRed", "OFBlue", "OFYellow", "DFRed", "DFBlue", "DFYellow"]) sheet.Add(SkillPictures.Icon("SPIcon_" + icon), icon);
        // Each language starts a row. Its five words reach 1856, so the first position no longer
        // fits into 2000 and the four positions wrap into a second row.
        foreach (var language in Words.Languages)
        {
            sheet.NewRow();
            foreach (var word in (string[])["Text_Win", "Text_Lose", "Text_Goal", "KickOff", "giant_killing"])
                sheet.Add(TextPictures.Image($"{language}/{word}"), "", 340, 110);
            // The language is in the path twice, as folder and as ending: German/icon_st_German.
            foreach (var position in (string[])["st", "cam", "rwb", "gk"]) sheet.Add(PositionPictures.Big($"{language}/icon_{position}_{language}"), "", 100, 100);
        }
        sheet.Save(0.7f);
    }

    [Sheet]
    public static void Stadiums()
    {
        var sheet = new ContactSheet(width: 2000);
        // Four pictures of 440 fit into a row, so the ten grades fill two rows and half of a
        // third, where the secret one and the first motif follow.
        for (var grade = 1; grade <= 10; grade++) sheet.Add(StadiumPictures.Icon($"Stadium_Lv{grade}"), grade.ToString(), 440, 342);
        sheet.Add(StadiumPictures.Icon("Secret_Stadium_Lv9"), "secret", 440, 342);
        foreach (var area in (string[])["Asia", "Europe", "SouthAmerica", "NorthAmerica", "Africa", "Neutral"]) sheet.Add(Motifs.Texture("StIcon_Motif" + area), area, 440, 220);
        sheet.Save(0.7f);
    }
}
