/*
 * Shows a stadium in one dialog, with a line of facts above a list of flags and strong players.
 * The overload that takes a key only fetches the details and passes them to the other, which loads
 * the picture, asks on the stage and closes it after the answer. Facts and Contents build their
 * parts from the details and the master tables while the dialog is being made. Flags supplies the
 * first rows of Contents, and StadiumDetailPlayerInfo those for the players.
 */
namespace Vesk;

/// <summary>
/// A stadium at a glance: what it is like, what users have placed there, and the strongest players who appear. It opens on the
/// screen's <see cref="DialogStage"/> and ends when the user has closed it.
/// </summary>
public static class StadiumDetailDialog
{
    const float Gap = 16, MostHeight = 800;

    public static async Task OpenStadiumDetailDialog(this DialogStage stage, Ulid stadiumKey)
    {
        // Without details from the server the user gets a failure message through Dialogs, and the
        // stage shows no dialog.
        if (await stage.Own(ZRConnectionManager.Instance!.GetStadiumDetailData(stadiumKey, isLock: true)) is { } stadium) await stage.OpenStadiumDetailDialog(stadium);
        else await stage.Own(Dialogs.Instance!.Tell(GameText.GetText("Label_Common_Failed")));
    }

    public static async Task OpenStadiumDetailDialog(this DialogStage stage, StadiumDetail stadium)
    {
        // Loaded before the question is asked, because the function that builds the dialog can't
        // wait. The picture goes by Grade, while the tag in Facts shows Level.
        var picture = await stage.Own(Assets.LoadAsync<Picture>("StadiumInformation/Stadium_Lv" + stadium.Grade));
        await stage.Ask(true, _ =>
        {
            var dialog = Ui.ItemDialog(picture, "", stadium.Name ?? "", "", DialogParts.Stack(28, Facts(stadium), Contents(stadium)));
            ((ItemTile)dialog.Head).Picture.KeepsAspect = true;
            return dialog;
        });
        await stage.Close();
    }

    /// <summary>Level, energies, elite supporters and the check-in booster.</summary>
    static Actor Facts(StadiumDetail stadium)
    {
        var line = Actor.WithRect("Facts", rect => rect.SizeDelta = new(DialogParts.Width, 72));
        line.Add(new HorizontalLayout { Spacing = 20, Alignment = Corner.Middle });
        Ui.Tag(GameText.GetText("Word_Level") + stadium.Level, Palette.Stadium(stadium.PowerFlag), Palette.TextOnStadium(stadium.PowerFlag), 64).On(line);
        Mark(POWER_TYPE.Red, POWER_TYPE_FLAG.Red);
        Mark(POWER_TYPE.Blue, POWER_TYPE_FLAG.Blue);
        Mark(POWER_TYPE.Yellow, POWER_TYPE_FLAG.Yellow);
        if (stadium.ItemInfo is { EliteFlagCount: > 0 and var elites }) Ui.Chip(Icons.Scarf, elites.Show()).On(line);
        if (stadium.ItemInfo is { CheckInBoostRank: not ITEM_RANK_COLOR.None and var rank }) Booster(rank);
        return line;

        // A colour that the stadium lacks is dimmed rather than left out, so the three marks keep
        // their places.
        void Mark(POWER_TYPE power, POWER_TYPE_FLAG flag)
        {
            var mark = Ui.Picture(Draw.Mark(power)).On(line);
            mark.Rect.SizeDelta = new(48);
            mark.Alpha = stadium.PowerFlag.HasFlag(flag) ? 1 : 0.3f;
        }

        void Booster(ITEM_RANK_COLOR rank)
        {
            // The booster borrows the icon of the first shop item whose value has the same rank
            // colour. If the shop has none, nothing is added to the line.
            var offer = MasterDataManager.Instance!.ShopItemMasterList.FirstOrDefault(offer => offer.ShopItemValue?.RankColor == rank);
            if (offer != null) Ui.Picture(LoadAssetUtility.LoadShopItemIcon(offer.ShopItemId)).On(line).Rect.SizeDelta = new(72);
        }
    }

    /// <summary>As high as its rows, up to the room that a dialog has.</summary>
    static Actor Contents(StadiumDetail stadium)
    {
        // Flags come first, then the players ranked strictly above BBB; a missing player list
        // counts as empty. ToArray matters because both sequences are lazy: measuring and listing
        // them separately would build the widgets twice.
        var rows = Flags(stadium).Concat((stadium.StadiumPlayerList ?? []).Where(player => player.Ability > ABILITY_ID.BBB).Select(StadiumDetailPlayerInfo.Build)).ToArray();
        // Each row brings a gap and the last one is taken off again: three rows of 100 give 3 x
        // 116 - 16 = 332. Flags yields at least one row, so the result can't be just the negative
        // gap.
        var height = rows.Sum(row => row.Rect.Height + Gap) - Gap;
        var list = Ui.List(Gap, 0, rows);
        // Two player panels alone need 420 + 16 + 420 = 856, so the room stays at 800.
        var room = Actor.WithRect("Contents", rect => rect.SizeDelta = new(DialogParts.Width, MathF.Min(height, MostHeight)));
        list.On(room);
        return room;
    }

    static IEnumerable<Component> Flags(StadiumDetail detail)
    {
        var stadium = StadiumInfomation.Of(detail);
        stadium.StadiumItemInfo = detail.ItemInfo;
        // The country's flag comes before the position's. An id of 0 means that no flag of that
        // type is active.
        var flags = new[] { FlagType.Country, FlagType.Position }.Select(stadium.GetActiveFlagItemID).Where(id => id != 0).ToArray();
        if (flags.Length == 0) return [Ui.Strip(Draw.Icon(Icons.Flag), GameText.GetText("Label_Flag_None"))];
        return flags.Select(id =>
        {
            // An item that the tables lack still gets its row, with the icon and blank texts.
            var item = MasterDataManager.Instance!.GetItemMaster(id);
            var row = Ui.Strip(LoadAssetUtility.LoadItemIcon(id), item?.Names.ToLString() ?? "", item?.Descriptions.ToLString() ?? "");
            row.Rect.Width = DialogParts.Width;
            row.Wraps = true;
            return row;
        });
    }
}
