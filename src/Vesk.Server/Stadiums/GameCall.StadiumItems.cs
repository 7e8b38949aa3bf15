namespace Vesk.Server;

sealed partial class GameCall
{
    public async Task<UseItemResponse?> UseItemOnStadium(Ulid stadiumKey, ItemNumberValue useItem) => PutOn(stadiumKey, useItem);

    /// <summary>Clients put boosters on a stadium this way, whether it is the user's home or not.</summary>
    public async Task<UseItemResponse?> UseItemOnHomeStadium(Ulid stadiumKey, ItemNumberValue useItem) => PutOn(stadiumKey, useItem);

    UseItemResponse PutOn(Ulid stadiumKey, ItemNumberValue used)
    {
        var stadium = FindStadium(stadiumKey);
        var item = Master.Items.Find(used.ItemId) ?? throw new Refusal(ERROR_CODE.ItemNotUse);
        if (used.Number < 1)
            throw new Refusal(ERROR_CODE.UseItemNumIsZero);
        if (used.Number > 1 && item.ItemType != ITEM_TYPE.EliteSupporter)
            throw new Refusal(ERROR_CODE.UserItemLimitOfOnceUseNumber);
        TakeItem(used.ItemId, used.Number);

        var points = item.ItemType switch
        {
            ITEM_TYPE.CountryFlag => RaiseCountryFlag(stadium, item),
            ITEM_TYPE.PositionFlag => RaisePositionFlag(stadium, item),
            ITEM_TYPE.EliteSupporter => InviteSupporters(stadium, used.Number),
            ITEM_TYPE.CheckinBooster => PutBooster(stadium, item),
            ITEM_TYPE.CheckinPass => OpenTurnstile(stadium),
            _ => throw new Refusal(ERROR_CODE.UserItemUseSceneIsIncorrect),
        };
        GainPoints(stadium, points);
        CallOnlookers(stadium);
        return new() { StadiumPoint = points };
    }

    int RaiseCountryFlag(Stadium stadium, MD_ItemMaster item)
    {
        var items = Documents.Edit<StadiumItems>(stadium.Key);
        items.CountryFlag = Raise(items.CountryFlag, (int)item.ItemValue!.CountryId, item);
        Count(Deed.UseCountryFlag);
        return World.Rules.Points.Flag;
    }

    int RaisePositionFlag(Stadium stadium, MD_ItemMaster item)
    {
        var items = Documents.Edit<StadiumItems>(stadium.Key);
        items.PositionFlag = Raise(items.PositionFlag, (int)item.ItemValue!.PositionId, item);
        return World.Rules.Points.Flag;
    }

    StadiumItems.Flag Raise(StadiumItems.Flag? flying, int value, MD_ItemMaster item) =>
        flying?.Until > Now
            ? throw new Refusal(ERROR_CODE.UserItemOldEffectsAreOngoing)
            : new(value, Now, Now.AddMinutes(item.ItemValue!.Minute));

    /// <summary>They come for the next popup.</summary>
    int InviteSupporters(Stadium stadium, int number)
    {
        var popup = World.Programme.PopupAt(Now) + 1;
        var supporters = Documents.Edit<StadiumItems>(stadium.Key).EliteSupporters;
        var invited = supporters.GetValueOrDefault(popup) + number;
        if (invited + OwnSupporters(stadium) > Master.Config.CanUseMaxEliteCount)
            throw new Refusal(ERROR_CODE.UserItemLimitOfConcurrentUseNumber);
        supporters[popup] = invited;
        foreach (var past in supporters.Keys.Where(past => past < popup - Programme.Places).ToArray())
            supporters.Remove(past);
        Count(Deed.UseEliteSupporter, number);
        return number * World.Rules.Points.EliteSupporter;
    }

    /// <summary>Only a higher rank replaces a running one.</summary>
    int PutBooster(Stadium stadium, MD_ItemMaster item)
    {
        var (items, booster) = (Documents.Edit<StadiumItems>(stadium.Key), item.ItemValue!);
        if (items.CheckInBooster is { CheckInsLeft: > 0 } running && booster.RankColor <= Master.Items[running.Item].ItemValue!.RankColor)
            throw new Refusal(ERROR_CODE.UserItemOldEffectsAreOngoing);
        items.CheckInBooster = new(item.ItemId, booster.Count, User);
        Count(Deed.UseCheckinBooster);
        return booster.Count * booster.Coin / World.Rules.Points.CoinsPerBoosterPoint;
    }

    StadiumItemInfo DescribeItems(Stadium stadium)
    {
        var items = Documents.Read<StadiumItems>(stadium.Key);
        var (own, invited) = (OwnSupporters(stadium), items.EliteSupporters.GetValueOrDefault(World.Programme.PopupAt(Now) + 1));
        var info = new StadiumItemInfo
        {
            StadiumBaseEliteCount = own,
            EliteFlagCount = invited,
            DisplayRate = World.Programme.DisplayRateWith(own + invited),
            StadiumBaseMotivationCount = OwnMotivation(stadium),
            MaxMotivationCount = World.Rules.Training.Motivation,
        };
        if (items.CountryFlag is { } country && country.Until > Now)
            (info.CountryFlagType, info.CountryFlagExpire) = ((NATIONALITY_ID)country.Value, country.Until);
        if (items.PositionFlag is { } position && position.Until > Now)
            (info.PositionFlagType, info.PositionFlagExpire) = ((POSITION_ID)position.Value, position.Until);
        if (items.CheckInBooster is { CheckInsLeft: > 0 } booster)
            Describe(booster, info, stadium);
        return info;
    }

    void Describe(StadiumItems.Booster booster, StadiumItemInfo info, Stadium stadium)
    {
        var (item, coins) = (Master.Items[booster.Item].ItemValue!, World.Growth.Income.CheckInCoins);
        info.CheckInBoostRank = item.RankColor;
        info.CheckinBoostSize = item.SizeId;
        info.CheckinBoostCoin = item.Coin;
        info.CheckinBoostRate = (coins + item.Coin) * 100 / coins;
        info.CheckInBoostRemain = booster.CheckInsLeft;
        info.CheckinBoostPresenter = Describe<CheckinBonusPresenterInfo>(booster.Giver);
        info.CheckinBoostPresenter.StadiumPoint = AcquaintanceWith(stadium.Key, booster.Giver).Points;
    }
}
