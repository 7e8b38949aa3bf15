/*
 * Sets stadium state directly that play would otherwise build up over time: level, check-in
 * counts, items, points and the naming right. Most methods overwrite stored documents through
 * `Documents.Edit`, skipping the steps of normal play; only added points go through `GainPoints`.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    public async Task TestSetStadiumLevel(Ulid stadiumKey, int level)
    {
        if (level < 1 || level > Master.Config.MaxStadiumLevel) throw new CallFailure(ERROR_CODE.UserInvalid);
        var stadium = FindStadium(stadiumKey);
        // The total is replaced by the lowest one for the level, while this week's count is kept:
        // level 4 gives 6 check-ins, with the next level at 10.
        Documents.Edit<StadiumState>(stadiumKey).Standing = StadiumStanding.AtLevel(level, Week, StandingOf(stadium).CheckInsOfWeek);
    }

    public async Task TestSetStadiumCheckinTotalCount(Ulid stadiumKey, int checkinCount)
    {
        var stadium = FindStadium(stadiumKey);
        var standing = StandingOf(stadium);
        // Level and NextLevel stay until the next check-in, which raises one level at most: at
        // level 4, a count of 50 then becomes 51, level 5, next at 56.
        Documents.Edit<StadiumState>(stadiumKey).Standing = standing with { CheckIns = checkinCount };
    }

    public async Task TestSetStadiumCheckinWeeklyCount(Ulid stadiumKey, int checkinCount)
    {
        var stadium = FindStadium(stadiumKey);
        var standing = StandingOf(stadium);
        // This decides which level the stadium keeps when `StadiumStanding.In` moves it to the
        // following week.
        Documents.Edit<StadiumState>(stadiumKey).Standing = standing with { CheckInsOfWeek = checkinCount };
    }

    public async Task TestDisableStadiumItem(Ulid stadiumKey, ITEM_TYPE itemType)
    {
        var items = Documents.Edit<StadiumItems>(FindStadium(stadiumKey).Key);
        switch (itemType)
        {
            case ITEM_TYPE.CountryFlag:
                TakeDown(PLAYER_TRANSACTION_CLASS.Nationality);
                break;
            case ITEM_TYPE.PositionFlag:
                TakeDown(PLAYER_TRANSACTION_CLASS.Position);
                break;
            case ITEM_TYPE.EliteSupporter:
                items.EliteSupporters.Clear();
                break;
            case ITEM_TYPE.CheckinBooster:
                items.CheckInBooster = null;
                break;
        }

        // Flags are ended, not removed, because `Stage` still needs their past guests to work out
        // who is on stage.
        void TakeDown(PLAYER_TRANSACTION_CLASS reason) =>
            items.Flags = [.. items.Flags.Select(flag => flag.Reason == reason && flag.FliesAt(Now) ? flag with { Until = Now } : flag)];
    }

    public async Task TestAddStadiumPoint(Ulid userKey, Ulid stadiumKey, int point) =>
        Anyone(userKey).GainPoints(FindStadium(stadiumKey), Math.Min(point, MostPieces), "Points_Gift");

    public async Task TestResetStadiumPoint(Ulid userKey, Ulid stadiumKey)
    {
        Documents.Remove<Acquaintance>(Acquaintance.KeyOf(stadiumKey, userKey));
        // Only the current week's share goes; earlier weeks and the stadium's TopPoints stay.
        Documents.Edit<StadiumWeek>(StadiumWeek.KeyOf(stadiumKey, Week)).Shares.RemoveAll(share => share.User == userKey);
    }

    public async Task TestAddRightToChangeStadiumName(Ulid userKey, Ulid stadiumKey) =>
        Documents.Edit<NamingRight>(Acquaintance.KeyOf(stadiumKey, userKey)).Given = Now;
}
