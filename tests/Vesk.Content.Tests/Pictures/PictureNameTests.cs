/*
 * Checks that the picture names built from the game data load, that undeclared names give null,
 * and that item icons stay distinct when small. Wanted lists the names, from the master tables and
 * from fixed lists, and serves both the test for missing pictures and the one for lookalikes. The
 * constructor registers the pictures before any of them is loaded.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content.Tests;

public class PictureNameTests
{
    /// <summary>
    /// xUnit builds the class anew for each test case, so this runs many times over and has to bear
    /// being repeated.
    /// </summary>
    public PictureNameTests() => PictureAssets.Register();

    [Fact]
    public void Everything_that_the_game_can_ask_for_has_its_picture()
    {
        // An item without a drawing gets one of its kind, and the log tells it.
        var told = new List<string>();
        // Collects the log lines that report a missing drawing. The lock allows for lines written
        // from several threads.
        void Note(LogLine line)
        {
            if (line.ReportsMissing) lock (told) told.Add(line.Text);
        }

        Log.Written += Note;
        // ToArray makes all the loads happen here, while Note is listening. A lazy query would run
        // only at the assertion, after Note has been removed, and the log would seem empty.
        var missing = Wanted().Where(path => Assets.Load<Picture>(path) == null).ToArray();
        Log.Written -= Note;

        Assert.Empty(missing);
        // A substitute drawing is not null and passes the check above, so it shows only here.
        Assert.Empty(told);
    }

    /// <summary>
    /// Many of these are close to a valid name: levels 0 and 11 lie just outside 1 to 10, others
    /// lack the position, the colour or the number, name an unknown language or try to leave the
    /// folder. All must give null, not a substitute or an exception.
    /// </summary>
    [Theory]
    [InlineData("ItemIcon/Icon_Unknown")]
    [InlineData("ItemIcon/../look/tokens.json")]
    [InlineData("ItemIcon/Nationalflags/Flag_XX")]
    [InlineData("ItemIcon/PositionFlags/English/Icon_FlagST_French")]
    [InlineData("ItemIcon/PositionFlags/English/Icon_Flag_English")]
    [InlineData("ItemIcon/Formation/Formation_999")]
    [InlineData("CountryIcon/jp")]
    [InlineData("TeamIcon/Crest_NOBODY")]
    [InlineData("Position/PositionIconBigCircle/English/icon_none_English")]
    [InlineData("Position/PositionIconBigCircle/Klingon/icon_st_Klingon")]
    [InlineData("Position/PositionIconBigCircle/English/icon__English")]
    [InlineData("SpecialSkillImage/SpecialSkill_OffenseType_Red")]
    [InlineData("SpecialSkillImage/SpecialSkill_Shoot_None")]
    [InlineData("SpecialSkillIcon/SPIcon_OF")]
    [InlineData("StadiumInformation/Stadium_Lv0")]
    [InlineData("StadiumInformation/Stadium_Lv11")]
    [InlineData("StadiumInformation/Stadium_Lv")]
    [InlineData("TextImage/English/Text_Draw")]
    [InlineData("AreaIcon/Area_")]
    [InlineData("Map/mapcheckinbooster_none")]
    public void A_name_that_nobody_declared_has_none(string path) => Assert.Null(Assets.Load<Picture>(path));

    /// <summary>Every item on its tile, as small as lists show it.</summary>
    [Fact]
    public void Items_are_told_apart_at_64_pixels()
    {
        // Several items can share an icon, and Distinct keeps such an icon from being compared
        // with itself. The flags of positions and the icons of the Icon_ItemuZC family are left
        // out of the comparison.
        var names = Wanted().Where(path => path.StartsWith("ItemIcon/", StringComparison.Ordinal) && !path.Contains("PositionFlags") && !path.Contains("Icon_ItemuZC")).Distinct().ToArray();
        var pixels = names.Select(name => Assets.Load<Picture>(name)!.ToPixels(64, 64)).ToArray();
        // Each pair is compared once. More than 60 of the 4096 pixels, about 1.5 percent, must
        // differ.
        for (var i = 0; i < names.Length; i++)
            for (var j = 0; j < i; j++)
                Assert.True(Difference(pixels[i], pixels[j]) > 60, $"{names[i]} looks like {names[j]}.");
    }

    /// <summary>How many pixels differ clearly.</summary>
    static int Difference(byte[] a, byte[] b)
    {
        var different = 0;
        // A pixel takes four bytes, of which the first three are compared and the fourth is
        // ignored. Differences of 20, 15 and 5 add up to 40 and don't count yet; 41 does.
        for (var i = 0; i < a.Length; i += 4)
            if (Math.Abs(a[i] - b[i]) + Math.Abs(a[i + 1] - b[i + 1]) + Math.Abs(a[i + 2] - b[i + 2]) > 40) different++;
        return different;
    }

    /// <summary>
    /// Yields the paths one by one and may repeat some, as when two items share an icon; a caller
    /// that needs them unique uses Distinct.
    /// </summary>
    static IEnumerable<string> Wanted()
    {
        var items = GameData.Installed.Read<MD_ItemMaster[]>("master/item.json");
        // Distinct merges members of the enum that have the same value, and None is no position
        // that a picture could show.
        var positions = Enum.GetValues<POSITION_ID>().Distinct().Where(position => position != POSITION_ID.None).Select(position => position.ToString()).ToArray();
        // Pictures of positions are never asked for in the two East Asian languages.
        var positionLanguages = Words.Languages.Except(["Chinese", "JP"]).ToArray();

        foreach (var icon in (string[])["Icon_ItemZC", "Icon_ItemZR", "Icon_Emblem", "Icon_ItemuZC_256"]) yield return "ItemIcon/" + icon;
        foreach (var item in items)
        {
            var icon = item.Resource!.Icon!;
            // The type of the item decides the folder. A country's flag is also wanted for the
            // stadium by day and by night, and a position's flag needs an icon and a banner in
            // each language. Other types lie directly under ItemIcon.
            switch (item.ItemType)
            {
                case ITEM_TYPE.CountryFlag:
                    yield return "ItemIcon/Nationalflags/" + icon;
                    yield return "StadiumMenu/Flags_Day/Country/" + icon;
                    yield return "StadiumMenu/Flags_Night/Country/" + icon;
                    break;
                case ITEM_TYPE.PositionFlag:
                    foreach (var language in positionLanguages)
                    {
                        yield return $"ItemIcon/PositionFlags/{language}/{icon}_{language}";
                        yield return $"Position/PositionBannerIcon/{language}/Positionflag_{icon}_{language}";
                    }
                    break;
                case ITEM_TYPE.FormationCard:
                    yield return "ItemIcon/Formation/" + icon;
                    break;
                default:
                    yield return "ItemIcon/" + icon;
                    break;
            }
        }
        // The icon of an offer is wanted if it is in category 5 or has no items; the pattern
        // covers both a null list and an empty one.
        foreach (var offer in GameData.Installed.Read<MD_ShopItemMaster[]>("master/shopItem.json"))
            if (offer.ShopCategoryId == 5 || offer.ItemList is not { Length: > 0 }) yield return "ItemIcon/" + offer.Resource!.Icon;

        yield return "CountryIcon/DummyCountry";
        foreach (var country in GameData.Installed.Read<MD_CountryMaster[]>("master/country.json")) yield return "CountryIcon/" + country.Code;
        yield return "TeamIcon/TeamIcon_Default";
        foreach (var team in GameData.Installed.Read<MD_TeamMaster[]>("master/team.json")) yield return "TeamIcon/" + team.Resource!.Icon;

        foreach (var language in positionLanguages)
            foreach (var position in positions.Select(position => position.ToLowerInvariant()))
            {
                // The name is wanted with a capital and with a small first letter, so both
                // spellings have to load.
                yield return $"Position/PositionIconSmallCircle/{language}/Icon_{position}_{language}";
                yield return $"Position/PositionIconSmallCircle/{language}/icon_{position}_{language}";
                yield return $"Position/PositionIconBigCircle/{language}/icon_{position}_{language}";
                yield return $"Position/PositionInvitationIcon/{language}/position_{position}_{language}";
            }
        // The colour follows OF or DF directly, as in SPIcon_OFRed; the name without a colour is
        // among those that must give null. Past and Pass are two separate kinds.
        foreach (var color in (string[])["Red", "Blue", "Yellow"])
        {
            yield return "SpecialSkillIcon/SPIcon_OF" + color;
            yield return "SpecialSkillIcon/SPIcon_DF" + color;
            foreach (var kind in (string[])["Shoot", "Dribble", "Past", "Pass", "Tackle", "Block", "Charge", "Defense", "Keeper"]) yield return $"SpecialSkillImage/SpecialSkill_{kind}_{color}";
        }
        // Unlike the pictures of positions, these words are wanted in all languages, Chinese and
        // JP included.
        foreach (var language in Words.Languages)
            foreach (var word in (string[])["Text_Win", "Text_Lose", "Text_Goal", "KickOff", "giant_killing"])
                yield return $"TextImage/{language}/{word}";

        // The grades run from 1 to 10 inclusive, and each has an ordinary and a secret picture.
        for (var grade = 1; grade <= 10; grade++)
        {
            yield return $"StadiumInformation/Stadium_Lv{grade}";
            yield return $"StadiumInformation/Secret_Stadium_Lv{grade}";
        }
        foreach (var area in (string[])["Asia", "Europe", "SouthAmerica", "NorthAmerica", "Africa"])
        {
            yield return "AreaIcon/Area_" + area;
            yield return "Map/Motif/MotifTex/StIcon_Motif" + area;
        }
        yield return "Map/Icon_HomeStadium";
        // These are all the ranks with a picture; the rank none is refused in the test of
        // undeclared names.
        foreach (var rank in (string[])["bronze", "silver", "gold", "platinum", "black", "star", "rainbow", "universe"]) yield return "Map/mapcheckinbooster_" + rank;
    }
}
