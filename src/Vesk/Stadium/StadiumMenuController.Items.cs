namespace Vesk.Stadium;

/// <content>What users have placed here, and how it shows.</content>
public sealed partial class StadiumMenuController
{
    int countryFlag = -1, positionFlag = -1;
    bool isElitesFlying;

    public EliteStatus Elites => EliteStatus.Of(Stadium, IsAppearing);

    /// <summary>Keeps up with what other users place here. Shortly before players appear, the programme asks for everything anyway.</summary>
    async Task KeepItemInfo()
    {
        for (var wait = 30d; ; wait = Stadium.GetEliteItemServerEnable() ? 15 : 60)
        {
            var next = Time.UtcNow.AddSeconds(wait);
            await Until(() => Time.UtcNow >= next && Stadium.GetEliteItemCycleSecond() > 20);
            await LoadItems();
        }
    }

    /// <summary>Shows what was placed. The ring stands still while supporters sing, and the rate changes when their song arrives.</summary>
    async Task ShowPlaced(ITEM_TYPE? placed)
    {
        Bar.IsRateHeld = isElitesFlying = placed == ITEM_TYPE.EliteSupporter;
        try
        {
            await LoadItems(disableCache: true, isLock: true);
            if (isElitesFlying) await Until(() => IconFrames.IconsState == IconsState.Stanby);
            if (placed is not { } type) return;
            // Flags and supporters are on this page.
            OnPageChange(PageNum.Stadium);
            await Until(() => !Cameras.IsMoving);
            await Own(ItemStaging.Play(type));
        }
        finally
        {
            Bar.IsRateHeld = isElitesFlying = false;
        }
    }

    /// <param name="disableCache">Whether the answer must include what the user has just placed; otherwise it may be a little old.</param>
    async Task LoadItems(bool disableCache = false, bool isLock = false)
    {
        if (await Own(Server.GetStadiumItemInfo(Stadium.StadiumKey, disableCache, isLock)) is not { } items) return;
        Stadium.StadiumItemInfo = items;
        ShowStadium();
        // A guest who came for a flag isn't in the programme yet.
        if (MissesGuest(FlagType.Country) || MissesGuest(FlagType.Position)) Programme.Ask();
    }

    static bool MissesGuest(FlagType flag) => Stadium.GetActiveFlagEnable(flag) && !Stadium.IsFlagAppearancePlayer(flag);

    /// <summary>Flies the flags behind the player as long as they are active.</summary>
    void ShowFlags()
    {
        if (Arena.FlagL == null || Arena.FlagR == null) return;
        var (country, position) = (Stadium.GetActiveFlagItemID(FlagType.Country), Stadium.GetActiveFlagItemID(FlagType.Position));
        if ((country, position) == (countryFlag, positionFlag)) return;
        (countryFlag, positionFlag) = (country, position);
        Arena.FlagL.Show(ClothOf(country));
        Arena.FlagR.Show(position == 0 ? null : LocalPositionUtility.GetPositionBanner(Stadium.StadiumItemInfo!.PositionFlagType));
        Bar.ShowFlags(
            country != 0 && LoadAssetUtility.LoadCountryIconNew((int)Stadium.StadiumItemInfo!.CountryFlagType) is { } flag ? Draw.FlagDisc(flag) : null,
            position != 0 ? LocalPositionUtility.GetPositionIconSmall(Stadium.StadiumItemInfo!.PositionFlagType) : null);
    }

    static Picture? ClothOf(int country) =>
        MasterDataManager.Instance?.GetItemMaster(country)?.Resource?.Icon is { } icon ? Assets.Load<Picture>("StadiumMenu/Flags_Day/Country/" + icon) : null;
}
