/*
 * Lets users spend items on a stadium and tells clients which of them are in effect. PutOn checks
 * the request, takes the item from the user and hands it to the method for its type, which changes
 * the stadium's StadiumItems document and returns the points earned. Those points then go through
 * GainPoints into the weekly ranking, and maps nearby are refreshed. DescribeItems reads the same
 * document back for the map and the stadium's own pages.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    public async Task<UseItemResponse?> UseItemOnStadium(Ulid stadiumKey, ItemNumberValue useItem) => PutOn(stadiumKey, useItem);

    /// <summary>Clients put boosters on a stadium this way, whether it is the user's home or not.</summary>
    public async Task<UseItemResponse?> UseItemOnHomeStadium(Ulid stadiumKey, ItemNumberValue useItem) => PutOn(stadiumKey, useItem);

    /// <summary>
    /// An unknown stadium, an unknown item or a bad number is refused before anything is taken from
    /// the user. Only elite supporters can be used several at a time.
    /// </summary>
    UseItemResponse PutOn(Ulid stadiumKey, ItemNumberValue used)
    {
        var stadium = FindStadium(stadiumKey);
        var item = Master.Items.Find(used.ItemId) ?? throw new Refusal(ERROR_CODE.ItemNotUse);
        if (used.Number < 1) throw new Refusal(ERROR_CODE.UseItemNumIsZero);
        if (used.Number > 1 && item.ItemType != ITEM_TYPE.EliteSupporter) throw new Refusal(ERROR_CODE.UserItemLimitOfOnceUseNumber);
        TakeItem(used.ItemId, used.Number);

        var points = item.ItemType switch
        {
            ITEM_TYPE.CountryFlag => Raise(stadium, PLAYER_TRANSACTION_CLASS.Nationality, (int)item.ItemValue!.CountryId, item),
            ITEM_TYPE.PositionFlag => Raise(stadium, PLAYER_TRANSACTION_CLASS.Position, (int)item.ItemValue!.PositionId, item),
            ITEM_TYPE.EliteSupporter => InviteSupporters(stadium, used.Number),
            ITEM_TYPE.CheckinBooster => PutBooster(stadium, item),
            ITEM_TYPE.CheckinPass => OpenTurnstile(stadium),
            _ => throw new Refusal(ERROR_CODE.UserItemUseSceneIsIncorrect),
        };
        // GainPoints ignores zero, so a gift too small to earn a point leaves no entry in the log.
        GainPoints(stadium, points, "Points_Gift", used.ItemId);
        RefreshMapsNear(stadium);
        return new() { StadiumPoint = points };
    }

    /// <summary>
    /// Country and position flags are checked separately: one of each can fly at once, but a second
    /// of the same kind is refused until the first runs out.
    /// </summary>
    int Raise(Stadium stadium, PLAYER_TRANSACTION_CLASS reason, int value, MD_ItemMaster item)
    {
        var items = Documents.Edit<StadiumItems>(stadium.Key);
        if (items.FlagAt(reason, Now) is not null) throw new Refusal(ERROR_CODE.UserItemOldEffectsAreOngoing);
        // Flags that ended within the remembered popups stay in the list. Older ones go, and so do
        // those that start in the future by the current clock.
        var memory = World.Programme.TimeOf(World.Programme.PopupAt(Now) - Programme.Remembered);
        items.Flags.RemoveAll(old => old.Until < memory || old.Since > Now);
        items.Flags.Add(new(reason, value, Now, Now.AddMinutes(item.ItemValue!.Minute)));
        if (reason == PLAYER_TRANSACTION_CLASS.Nationality) Count(Deed.UseCountryFlag);
        return World.Rules.Points.Flag;
    }

    /// <summary>They come for the next popup.</summary>
    int InviteSupporters(Stadium stadium, int number)
    {
        var popup = World.Programme.NextOpenPopup(Now);
        var supporters = Documents.Edit<StadiumItems>(stadium.Key).EliteSupporters;
        var invited = supporters.GetValueOrDefault(popup) + number;
        // The stadium's own supporters count towards the limit, and reaching it exactly is
        // allowed. With 1 of its own, 3 invited earlier and 2 more now, 6 is compared.
        if (invited + OwnSupporters(stadium) > Master.Config.CanUseMaxEliteCount) throw new Refusal(ERROR_CODE.UserItemLimitOfConcurrentUseNumber);
        supporters[popup] = invited;
        // The array completes the search before Remove changes the dictionary being searched.
        foreach (var past in supporters.Keys.Where(past => past < popup - Programme.Remembered).ToArray())
            supporters.Remove(past);
        Count(Deed.UseEliteSupporter, number);
        TellOnlookers(
            stadium, () => new() { Type = NOTIFICATION_TYPE.EliteSupporterUsed, Stadium = stadium.Key }, Read<Profile>().Name, NameOf(stadium));
        return number * World.Rules.Points.EliteSupporter;
    }

    /// <summary>Only a higher rank replaces an active booster.</summary>
    int PutBooster(Stadium stadium, MD_ItemMaster item)
    {
        var (items, booster) = (Documents.Edit<StadiumItems>(stadium.Key), item.ItemValue!);
        // An equal rank is refused as well. BoosterAt returns only boosters whose item is still in
        // the master data, so the lookup by key finds it. Check-ins left on the replaced booster
        // are lost.
        if (BoosterAt(stadium.Key) is { } running && booster.RankColor <= Master.Items[running.Item].ItemValue!.RankColor)
            throw new Refusal(ERROR_CODE.UserItemOldEffectsAreOngoing);
        items.CheckInBooster = new(item.ItemId, booster.Count, User);
        Count(Deed.UseCheckinBooster);

        // A booster ends after a number of check-ins, not at a time: this is an estimate from the usual pace.
        var end = Now + booster.Count * Bots.VisitEvery;
        TellOnlookers(stadium, () => new() { Type = NOTIFICATION_TYPE.CheckinBonusStadium, Stadium = stadium.Key, Until = end }, NameOf(stadium));
        // Multiplying first keeps the loss from integer division small: if 20 coins made a point,
        // 50 check-ins at 3 coins would earn 150 / 20 = 7 points.
        return booster.Count * booster.Coin / World.Rules.Points.CoinsPerBoosterPoint;
    }

    /// <summary>The booster that still has check-ins left.</summary>
    StadiumItems.Booster? BoosterAt(Ulid stadium) =>
        Documents.Read<StadiumItems>(stadium).CheckInBooster is { CheckInsLeft: > 0 } booster && Master.Items.Find(booster.Item) is not null ? booster : null;

    StadiumItemInfo DescribeItems(Stadium stadium)
    {
        var items = Documents.Read<StadiumItems>(stadium.Key);
        // Supporters are stored by popup number, and the count shown is for the popup right after
        // the current one. Any invited for a later popup don't appear here yet.
        var (own, invited) = (OwnSupporters(stadium), items.EliteSupporters.GetValueOrDefault(World.Programme.PopupAt(Now) + 1));
        var info = new StadiumItemInfo
        {
            StadiumBaseEliteCount = own,
            EliteFlagCount = invited,
            DisplayRate = World.Programme.DisplayRateWith(own + invited),
            StadiumBaseMotivationCount = OwnMotivation(stadium),
            MaxMotivationCount = World.Rules.Training.Motivation,
        };
        // Flag values are stored as plain numbers, so the reason decides which enum they are cast
        // back to. It must match the pairing in PutOn.
        if (items.FlagAt(PLAYER_TRANSACTION_CLASS.Nationality, Now) is { } country)
            (info.CountryFlagType, info.CountryFlagExpire) = ((NATIONALITY_ID)country.Value, country.Until);
        if (items.FlagAt(PLAYER_TRANSACTION_CLASS.Position, Now) is { } position)
            (info.PositionFlagType, info.PositionFlagExpire) = ((POSITION_ID)position.Value, position.Until);
        if (BoosterAt(stadium.Key) is { } booster) Describe(booster, info, stadium);
        return info;
    }

    void Describe(StadiumItems.Booster booster, StadiumItemInfo info, Stadium stadium)
    {
        var (item, coins) = (Master.Items[booster.Item].ItemValue!, World.Growth.Income.CheckInCoins);
        info.CheckInBoostRank = item.RankColor;
        info.CheckinBoostSize = item.SizeId;
        info.CheckinBoostCoin = item.Coin;
        // A percentage of the usual coins that includes them: 40 usual coins and 10 extra give 50
        // * 100 / 40 = 125. The usual amount must not be zero.
        info.CheckinBoostRate = (coins + item.Coin) * 100 / coins;
        info.CheckInBoostRemain = booster.CheckInsLeft;
        info.CheckinBoostPresenter = Describe<CheckinBonusPresenterInfo>(booster.Giver);
        // These are the giver's points at this stadium over all weeks, not the weekly count that
        // the ranking uses.
        info.CheckinBoostPresenter.StadiumPoint = AcquaintanceWith(stadium.Key, booster.Giver).Points;
    }
}
