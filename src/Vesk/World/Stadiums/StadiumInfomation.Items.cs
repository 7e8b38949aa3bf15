/*
 * Answers what is in force at one stadium by comparing StadiumItemInfo, StadiumValues and
 * SimplePlayers with the UTC clock on each call, so answers change with time though nothing is
 * written. Flag questions go through GetActiveFlagRemainTime and boost questions through Booster.
 * Elite count and rate ask PlayerInForce first and fall back to StadiumItemInfo. Missing data
 * gives zero, None, null or the usual rate. Only InitLocalEliteItemUseInfo writes, changing the
 * StadiumItemInfo object in place.
 */
namespace Vesk;

/// <content>What users have placed at the stadium, and what it does now.</content>
public sealed partial class StadiumInfomation
{
    /// <summary>
    /// Added to the number of a country flag type to form its item id: type 5 gives 100005.
    /// </summary>
    const int CountryFlags = 100000;
    const int UsualRate = 100;

    /// <summary>For this long after somebody appears, what was in force at that moment still counts.</summary>
    static readonly TimeSpan appearing = TimeSpan.FromSeconds(10);

    public bool GetActiveFlagEnable(FlagType type) => GetActiveFlagRemainTime(type) > TimeSpan.Zero;

    /// <summary>
    /// Zero for a flag that isn't set, has expired or ends at this very moment.
    /// </summary>
    public TimeSpan GetActiveFlagRemainTime(FlagType type)
    {
        // Other flag types, and a stadium without item info, fall to the default, whose isSet is
        // false.
        var (isSet, end) = (type, StadiumItemInfo) switch
        {
            (FlagType.Position, { } items) => (items.PositionFlagType != 0, items.PositionFlagExpire),
            (FlagType.Country, { } items) => (items.CountryFlagType != 0, items.CountryFlagExpire),
            _ => default
        };
        return isSet && end > Time.UtcNow ? end - Time.UtcNow : TimeSpan.Zero;
    }

    /// <summary>0 if no such flag flies.</summary>
    public int GetActiveFlagItemID(FlagType type)
    {
        // Also proves that StadiumItemInfo isn't null, which both branches below rely on.
        if (!GetActiveFlagEnable(type)) return 0;
        return type == FlagType.Country
            ? CountryFlags + (int)StadiumItemInfo!.CountryFlagType
            : FindItem(ITEM_TYPE.PositionFlag, effect => effect.PositionId == StadiumItemInfo!.PositionFlagType);
    }

    /// <param name="isAppearing">Whether somebody is appearing at this moment.</param>
    public int GetActiveEliteItemCount(bool isAppearing) =>
        PlayerInForce(isAppearing)?.EliteSupporterCount ?? (StadiumItemInfo is { } items ? items.EliteFlagCount + items.StadiumBaseEliteCount : 0);

    /// <summary>In percent.</summary>
    public int GetActiveEliteItemDisplayRate(bool isAppearing) => PlayerInForce(isAppearing)?.DisplayRate ?? StadiumItemInfo?.DisplayRate ?? UsualRate;

    public bool GetEliteItemEnable(bool isAppearing) => GetActiveEliteItemCount(isAppearing) > 0;

    /// <summary>How many more can be invited.</summary>
    public int GetEliteItemUseRemainCount() => Math.Max(0, (StadiumValues?.CanUseMaxEliteCount ?? 0) - GetActiveEliteItemCount(false));

    /// <summary>In percent, for a number of elite supporters.</summary>
    public int GetEliteItemCountToDisplayRate(int count) =>
        StadiumValues?.EliteDisplayRateList is { Length: > 0 } rates ? rates[Math.Clamp(count, 0, rates.Length - 1)] : UsualRate;

    /// <summary>
    /// Leaves out invited supporters. With rates 100, 120, 150 a base count of 1 gives 120; a count
    /// of 7 would be clamped to the last entry, 150.
    /// </summary>
    public int GetEliteItemStadiumDefaultRate() => StadiumItemInfo == null ? UsualRate : GetEliteItemCountToDisplayRate(StadiumItemInfo.StadiumBaseEliteCount);

    public int GetEliteItemStadiumDefaultCount() => StadiumItemInfo?.StadiumBaseEliteCount ?? 0;

    /// <summary>Whether any were invited by users.</summary>
    public bool GetEliteItemServerEnable() => StadiumItemInfo is { EliteFlagCount: > 0 };

    /// <summary>Drops the invited elite supporters.</summary>
    public void InitLocalEliteItemUseInfo()
    {
        // Without StadiumValues the rate below would come out as the usual one, whatever the base
        // count.
        if (StadiumItemInfo == null || StadiumValues == null) return;
        StadiumItemInfo.EliteFlagCount = 0;
        // The rate is stored, not worked out from the count when read, so it has to be reset along
        // with it.
        StadiumItemInfo.DisplayRate = GetEliteItemStadiumDefaultRate();
    }

    /// <summary>Seconds until players appear next, or until the hour is over.</summary>
    public int GetEliteItemCycleSecond()
    {
        if (StadiumValues == null) return 0;
        var second = Time.UtcNow.Minute * 60 + Time.UtcNow.Second;
        // Takes the first minute still ahead, so the list must ascend. With 0, 20, 40 at 25:30
        // past the hour, second is 1530 and the result 2400 - 1530 = 870. At exactly 20:00 the 20
        // is passed over.
        foreach (var minute in StadiumValues.StadiumPlayerPopupMinuteList ?? [])
            if (minute * 60 > second) return minute * 60 - second;
        return 3600 - second;
    }

    public bool GetCheckinBoostEnable() => Booster != null;

    public ITEM_RANK_COLOR GetCheckinBoostRank() => Booster?.CheckInBoostRank ?? ITEM_RANK_COLOR.None;

    public ITEM_SIZE_ID GetCheckinBoostSize() => Booster?.CheckinBoostSize ?? ITEM_SIZE_ID.None;

    public int GetCheckinBoostRemainCount() => Booster?.CheckInBoostRemain ?? 0;

    public int GetCheckinBoostRate() => Booster?.CheckinBoostRate ?? 0;

    public int GetCheckinBoostFreeCoin() => Booster?.CheckinBoostCoin ?? 0;

    public CheckinBonusPresenterInfo? GetCheckinBoostPresenter() => Booster?.CheckinBoostPresenter;

    public int GetCheckinBoostItemID() =>
        Booster is { } booster ? FindItem(ITEM_TYPE.CheckinBooster, effect => effect.RankColor == booster.CheckInBoostRank && effect.SizeId == booster.CheckinBoostSize) : 0;

    /// <summary>
    /// Null unless uses remain and both rank and size are set, so a half-filled boost counts as
    /// none in all the getters above.
    /// </summary>
    StadiumItemInfo? Booster =>
        StadiumItemInfo is { CheckInBoostRemain: > 0 } items && items.CheckInBoostRank != ITEM_RANK_COLOR.None && items.CheckinBoostSize != ITEM_SIZE_ID.None ? items : null;

    /// <summary>The player who appeared recently enough for what he brought to count.</summary>
    SimpleStadiumPlayer? PlayerInForce(bool isAppearing) =>
        StadiumItemInfo != null && GetLastNormalAppearancePlayer() is { } last && (isAppearing || Time.UtcNow - last.StartTime < appearing) ? last.Player : null;

    /// <summary>
    /// The first match in master data order wins; 0 if nothing matches or there is no master data.
    /// Items without an effect are skipped before isMeant sees them.
    /// </summary>
    static int FindItem(ITEM_TYPE type, Func<ItemEffectValue, bool> isMeant) =>
        MasterDataManager.Instance?.ItemMasterList.FirstOrDefault(item => item.ItemType == type && item.ItemValue is { } effect && isMeant(effect))?.ItemId ?? 0;
}
