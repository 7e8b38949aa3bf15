/*
 * Builds one dialog from a StadiumDetail and waits until it has been answered and closed. The
 * stage calls the builder with an answer callback, which the Close button uses. Head draws the
 * picture, level, power marks and placed items, while Things lists flags first and footballers
 * after them. The class holds no state: its helpers read the given stadium and the master data,
 * and leave out or replace what is missing.
 */
namespace Vesk;

/// <summary>A stadium at a glance: how it is built, what users have placed there, and the rare footballers who appear.</summary>
public static class StadiumDetailDialog
{
    const float Width = 828, MostHeight = 860, Gap = 16;

    /// <summary>Ends when the user has closed it.</summary>
    public static async Task OpenStadiumDetailDialog(DialogStage stage, StadiumDetail stadium)
    {
        // The value of the answer is not used; awaiting it only holds the method here until the
        // button is pressed, and the stage is closed as a separate step after that.
        await stage.Own(stage.Ask(true, answer => Ui.Dialog(Icons.Stadium, stadium.Name ?? "", "", DialogParts.Stack(28, Head(stadium), Things(stadium)),
            DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true)))));
        await stage.Own(stage.Close());
    }

    static Actor Head(StadiumDetail stadium)
    {
        var head = Actor.WithRect("Head", rect => rect.SizeDelta = new(Width, 180));
        var picture = Ui.Picture(Assets.Load<Picture>("StadiumInformation/Stadium_Lv" + stadium.Grade)).On(head).Pin(Corner.Left, 0, 0, 240, 180);
        picture.KeepsAspect = true;
        var level = Ui.Tag(GameText.GetText("Word_Level") + stadium.Level, Palette.Stadium(stadium.PowerFlag), TextOn(stadium.PowerFlag), 64);
        var powers = Ui.InLine(20, [level, .. Powers(stadium.PowerFlag)]).On(head);
        powers.At(270, 16, 540, 64);
        var placed = Ui.InLine(20, [.. Placed(stadium.ItemInfo)]).On(head);
        placed.At(270, 98, 540, 72);
        return head;
    }

    /// <summary>
    /// Compares the whole value, not single flags: yellow alone or no power gives the text for
    /// light grounds, but yellow combined with red gives the text for dark ones.
    /// </summary>
    static Color TextOn(POWER_TYPE_FLAG powers) => powers is POWER_TYPE_FLAG.Yellow or POWER_TYPE_FLAG.None ? Palette.TextOnLight : Palette.TextOnDark;

    static IEnumerable<Component> Powers(POWER_TYPE_FLAG powers)
    {
        // Flags can be combined, so each is tested by itself and a stadium may show several marks,
        // in the order red, blue, yellow.
        if (powers.HasFlag(POWER_TYPE_FLAG.Red)) yield return Ui.Picture(Draw.Mark(POWER_TYPE.Red, size: 48));
        if (powers.HasFlag(POWER_TYPE_FLAG.Blue)) yield return Ui.Picture(Draw.Mark(POWER_TYPE.Blue, size: 48));
        if (powers.HasFlag(POWER_TYPE_FLAG.Yellow)) yield return Ui.Picture(Draw.Mark(POWER_TYPE.Yellow, size: 48));
    }

    static IEnumerable<Component> Placed(StadiumItemInfo? items)
    {
        if (items is { EliteFlagCount: > 0 }) yield return Ui.Chip(Icons.Scarf, items.EliteFlagCount.Show());
        if (items == null || items.CheckInBoostRank == ITEM_RANK_COLOR.None) yield break;
        // The booster is known only by its rank colour, so the first shop offer of that colour
        // lends its icon. Without master data or a match, nothing is shown.
        var booster = MasterDataManager.Instance?.ShopItemMasterList.FirstOrDefault(offer => offer.ShopItemValue?.RankColor == items.CheckInBoostRank);
        if (booster == null) yield break;
        var icon = Ui.Picture(LoadAssetUtility.LoadShopItemIcon(booster.ShopItemId));
        icon.Rect.SizeDelta = new(72);
        yield return icon;
    }

    /// <summary>Scrolls if there is much.</summary>
    static Actor Things(StadiumDetail stadium)
    {
        // Made into a list so that a placeholder row can be added when neither kind of flag is
        // active.
        var flags = Flags(stadium.ItemInfo).ToList();
        if (flags.Count == 0) flags.Add(Ui.Strip(Draw.Icon(Icons.Flag, 60, Palette.TextOnLightSecond), GameText.GetText("Label_Flag_None")));
        // Strictly above BBB, so a footballer of exactly BBB is left out. A missing list counts as
        // empty.
        var players = (stadium.StadiumPlayerList ?? []).Where(player => player.Ability > ABILITY_ID.BBB).Select(Player);
        Component[] rows = [.. flags, .. players];
        var list = Ui.List(Gap, 0, rows);
        // Each row brings one gap and the last gap is taken off again: rows of 372 and 100 need
        // 372 + 16 + 100 = 488. Above 860 the list stops growing and scrolls.
        list.Rect.Place(Corner.Middle, default, new(Width, MathF.Min(MostHeight, rows.Sum(row => row.Rect.Height + Gap) - Gap)));
        return list.Actor;
    }

    static IEnumerable<Component> Flags(StadiumItemInfo? items)
    {
        var info = new StadiumInfomation { StadiumItemInfo = items };
        foreach (var type in new[] { FlagType.Country, FlagType.Position })
            if (MasterDataManager.Instance?.GetItemMaster(info.GetActiveFlagItemID(type)) is { } flag)
                yield return Ui.Strip(LoadAssetUtility.LoadItemIcon(flag.ItemId), flag.Names.ToLString(), flag.Descriptions.ToLString());
    }

    static Component Player(StadiumPlayer player)
    {
        var strip = Ui.Picture(Draw.Strip());
        strip.Rect.SizeDelta = new(Width, 372);
        Ui.Text(TextStyles.Row.InOneLine(), player.Names.ToLString()).On(strip).At(28, 16, 520, 60);
        var face = Ui.Portrait(132).On(strip).At(28, 140);
        face.Show(MasterDataManager.Instance?.GetPlayerMaster(player.MasterId) is { } master ? LoadAssetUtility.LoadSoccerPlayerImageFront(master) : LoadAssetUtility.LoadSoccerPlayerImageFrontDummy());
        Ui.SkillRows(width: 380).On(strip).At(180, 80).Show(player.DuelParameter?.SpecialSkills);
        // Without duel parameters a new object supplies default rates, so the circle is still set
        // up. The casts drop any fraction.
        var strength = player.DuelParameter ?? new();
        Ui.CircleParameter().On(strip).Pin(Corner.Right, -14).Setup((int)strength.RateRed, (int)strength.RateYellow, (int)strength.RateBlue);
        return strip;
    }
}
