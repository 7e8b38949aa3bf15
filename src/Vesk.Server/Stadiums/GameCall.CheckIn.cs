/*
 * Checks users in and out of stadiums and decides when a check-in earns a bonus. A request passes
 * the distance check, then CheckInAt calls Visit, which closes an outdated stay, records the new
 * one through Enter and, if NextBonus is due, pays through Welcome. The user's CheckIn, the
 * stadium's StadiumVisitors and the Acquaintance of the two must stay in step, so Enter and Leave
 * change the first two together. Daily counts aren't reset at midnight; they are read as 0 once
 * their day is over.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    /// <summary>Clients let users in by the position of the figure on the map, which follows the device, but report the device's position.</summary>
    const double DeviceOff = 50;

    /// <summary>A zone candy doubles the distance from which users can check in.</summary>
    double CheckInDistance => Master.Config.StadiumCheckinDistance * (IsRunning(ITEM_TYPE.ZoneCandy) ? 2 : 1) + DeviceOff;

    /// <summary>
    /// The allowance for the device is added after doubling: a configured distance of 100 admits
    /// users up to 150 away, or 250 with a zone candy.
    /// </summary>
    public async Task<StadiumCheckin?> CheckInStadium2(StadiumCheckinRequest req)
    {
        var stadium = FindStadium(req.StadiumKey);
        var place = ReadPlace(req.Latitude, req.Longitude);
        ComeTo(place);
        ReceiveVisitors(stadium.Key);

        // Clients read the stadium's details even when they are refused.
        return place.DistanceTo(stadium.Place) > CheckInDistance
            ? new() { Ok = false, ErrorCode = ERROR_CODE.StadiumCheckinFarAway, StadiumDetail = DetailOf(stadium) }
            : CheckInAt(stadium);
    }

    public async Task<APIResponse?> LeaveStadium2(StadiumLeaveRequest req)
    {
        // The stadium is default while nobody is checked in, so a default key would match without
        // the first test.
        if (req.StadiumKey == default || Read<CheckIn>().Stadium != req.StadiumKey) throw new Refusal(ERROR_CODE.StadiumCheckinNotFound);
        Leave();
        return new();
    }

    /// <summary>The stadiums where the user has checked in lately.</summary>
    public async Task<CheckinStadiumListResponse?> GetCheckinStadiumList() => new()
    {
        StadiumList =
        [
            .. Read<CheckIn>().History.Where(visited => TryFindStadium(visited.Stadium) is not null).Select(visited =>
            {
                var info = DescribeStadium<CheckinStadiumInfo>(FindStadium(visited.Stadium));
                info.CheckinLimit = LimitOf(visited);
                return info;
            }),
        ],
    };

    /// <summary>When the next bonus there becomes available; once that has passed, when the user left.</summary>
    DateTime LimitOf(CheckIn.Visited visited) =>
        NextBonus(AcquaintanceWith(visited.Stadium, User)) is var next && next > Now ? next : visited.Until < Now ? visited.Until : Now;

    /// <summary>
    /// Skips the distance check, but otherwise takes the same path as a normal check-in.
    /// </summary>
    public async Task<StadiumCheckin?> TestCheckInStadium(Ulid stadiumKey, double lat, double lon)
    {
        ComeTo(ReadPlace(lat, lon));
        return CheckInAt(FindStadium(stadiumKey));
    }

    /// <summary>Checks the calling user in, wherever they are, and returns the bonus.</summary>
    public BonusItemValue[] Visit(Ulid stadium) => Visit(FindStadium(stadium));

    /// <summary>Refuses unless the user is checked in at this stadium.</summary>
    void RequireCheckIn(Ulid stadium)
    {
        if (Read<CheckIn>().Stadium != stadium) throw new Refusal(ERROR_CODE.StadiumCheckinNotFound);
    }

    /// <summary>Everybody else at the stadium, latest first.</summary>
    IEnumerable<StadiumVisitors.Visit> VisitorsOf(Ulid stadium) =>
        Documents.Read<StadiumVisitors>(stadium).Visits.Where(visit => visit.User != User && visit.From <= Now && visit.Until > Now && IsOnline(visit.User));

    Acquaintance AcquaintanceWith(Ulid stadium, Ulid user) => Documents.Read<Acquaintance>(Acquaintance.KeyOf(stadium, user));

    StadiumCheckin CheckInAt(Stadium stadium)
    {
        CallOffTraining();
        // Must come before Visit, which may use up the booster's last check-in.
        var placed = DescribeItems(stadium);
        var items = Visit(stadium);
        // Read after Visit, so that the counts, the next bonus time and the details include this
        // check-in.
        var (known, detail) = (AcquaintanceWith(stadium.Key, User), DetailOf(stadium));
        // Users who take a booster's last check-in still learn whom to thank for it.
        if (detail.ItemInfo!.CheckInBoostRemain == 0) detail.ItemInfo = placed;
        return new()
        {
            CheckinKey = Read<CheckIn>().Key,
            CheckinMode = STADIUM_CHECKIN_MODE.Real,
            StadiumDetail = detail,
            HasBonus = items.Length > 0,
            CheckinBonusCount = BonusesToday(known),
            CheckinBonusMax = MostBonuses(known),
            CheckinBonusItems = items,
            NextBonusTime = NextBonus(known),
        };
    }

    BonusItemValue[] Visit(Stadium stadium)
    {
        // Returning after a while counts as a new visit, also for users who challenge visitors.
        if (Read<CheckIn>() is { Stadium: var open } last && open != default && (open != stadium.Key || last.History[0].Until < Now || Read<Profile>().IsComputer))
            Leave();
        // Checking in again during a stay keeps the key and just extends the time; a new key is
        // made when no stadium is open.
        var checkIn = Edit<CheckIn>();
        if (checkIn.Stadium == default) (checkIn.Stadium, checkIn.Key) = (stadium.Key, Ulid.NewUlid());
        Enter(stadium, checkIn);

        var known = AcquaintanceWith(stadium.Key, User);
        // Decided before Welcome runs, because Welcome sets LastBonus and so moves the next bonus
        // into the future.
        checkIn.HasBonus = NextBonus(known) <= Now;
        return checkIn.HasBonus ? Welcome(stadium) : [];
    }

    void Enter(Stadium stadium, CheckIn checkIn)
    {
        var (visits, until) = (Documents.Edit<StadiumVisitors>(stadium.Key).Visits, Now.AddMinutes(World.Rules.StayMinutes));
        // Removing the user's old entry keeps each user in the list once. Maps are refreshed when
        // there was none.
        var isNew = visits.RemoveAll(visit => visit.User == User) == 0;
        // Ended visits linger for one more stay: with 30 minutes, one that ended at 10:30 is
        // dropped after 11:00.
        visits.RemoveAll(visit => visit.Until < Now.AddMinutes(-World.Rules.StayMinutes) || visit.From > Now);
        visits.Insert(0, new(checkIn.Key, User, Now, until));
        if (isNew) RefreshMapsNear(stadium);

        checkIn.History.RemoveAll(visited => visited.Stadium == stadium.Key);
        // The open stadium has to be first in the history, since Visit and Leave take its end from
        // there.
        checkIn.History.Insert(0, new(stadium.Key, until));
        if (checkIn.History.Count > CheckIn.Remembered) checkIn.History.RemoveAt(CheckIn.Remembered);
    }

    /// <summary>
    /// Ends the visit instead of removing it, so the user drops out of VisitorsOf at once but stays
    /// in the history. Callers make sure that a stadium is open.
    /// </summary>
    void Leave()
    {
        var checkIn = Edit<CheckIn>();
        var visits = Documents.Edit<StadiumVisitors>(checkIn.Stadium).Visits;
        var index = visits.FindIndex(visit => visit.User == User);
        if (index >= 0) visits[index] = visits[index] with { Until = Now };
        // A stay that has already run out keeps its earlier end.
        if (checkIn.History is [{ } last, ..] && last.Until > Now) checkIn.History[0] = last with { Until = Now };
        checkIn.Stadium = default;
    }

    /// <summary>Makes a check-in count: for the stadium, the user and the missions.</summary>
    BonusItemValue[] Welcome(Stadium stadium)
    {
        // Has to be asked before the document is edited, or a first visit could not be told from
        // later ones.
        var isFirst = !Documents.Has<Acquaintance>(Acquaintance.KeyOf(stadium.Key, User));
        var known = Documents.Edit<Acquaintance>(Acquaintance.KeyOf(stadium.Key, User));
        // Must precede the change of LastBonus. After 3 bonuses yesterday this gives 0 + 1; in the
        // reverse order, yesterday's 3 would count as today's.
        known.BonusesOfDay = BonusesToday(known) + 1;
        known.LastBonus = Now;
        known.IsTurnstileOpen = false;

        CountCheckIn(stadium);
        GainPoints(stadium, World.Rules.Points.CheckIn, "Points_CheckIn");
        CountForDeeds(stadium, isFirst);
        var income = World.Growth.Income;
        GainExp(income.CheckInExp * (IsRunning(ITEM_TYPE.EXP) ? 2 : 1));
        return
        [
            Give(PRESENT_TYPE.FreeCoin, 0, income.CheckInCoins + TakeFromBooster(stadium)),
            Give(PRESENT_TYPE.Item, LocalItemUtility.ENERGY_BALL, income.CheckInBalls),
        ];
    }

    void CountCheckIn(Stadium stadium)
    {
        var state = Documents.Edit<StadiumState>(stadium.Key);
        // The standing before this check-in, kept to see whether the level changes. Without a
        // change, neither maps nor news are touched.
        var before = StandingOf(stadium);
        state.Standing = before.WithCheckIn(Master.Config.MaxStadiumLevel);
        if (state.Standing.Level == before.Level) return;
        state.LastLevelUp = Now;
        RefreshMapsNear(stadium);
        Notify(new Notice { Type = NOTIFICATION_TYPE.StadiumLevelUp, Stadium = stadium.Key }, NameOf(stadium), state.Standing.Level);
    }

    void CountForDeeds(Stadium stadium, bool isFirst)
    {
        Count(Deed.CheckIn);
        if (isFirst) Count(Deed.StadiumVisited);

        // Solar time is close enough to the local time.
        var hour = Now.AddHours(stadium.Place.Longitude / 15).Hour;
        // At longitude 30, 21:00 becomes hour 23, which is night. Hour 4 and hours 9 to 21 count
        // for neither deed.
        if (hour is >= 5 and < 9) Count(Deed.CheckInMorning);
        else if (hour is >= 22 or < 4) Count(Deed.CheckInNight);

        if (stadium.Key == Read<Profile>().HomeStadium)
        {
            Count(Deed.HomeCheckIn);
            // The level counts once check-ins have raised it above the one the stadium itself
            // states.
            if (StandingOf(stadium).Level is var level && level > stadium.Level) Count(Deed.StadiumLevel, level);
        }

        Count(stadium.Area switch
        {
            ASSOCIATION_AREA.UEFA => Deed.AreaEurope,
            ASSOCIATION_AREA.CONMEBOL => Deed.AreaSouthAmerica,
            ASSOCIATION_AREA.CONCACAF => Deed.AreaNorthAmerica,
            ASSOCIATION_AREA.CAF => Deed.AreaAfrica,
            _ => Deed.AreaAsia,
        });
    }

    /// <summary>Uses up one check-in of the booster, and returns its coins.</summary>
    int TakeFromBooster(Stadium stadium)
    {
        if (BoosterAt(stadium.Key) is not { } booster) return 0;
        // Stores a copy with one check-in less; at 1 left, this leaves 0.
        Documents.Edit<StadiumItems>(stadium.Key).CheckInBooster = booster with { CheckInsLeft = booster.CheckInsLeft - 1 };
        return Master.Items[booster.Item].ItemValue!.Coin;
    }

    /// <summary>A pass allows one more bonus today, without waiting.</summary>
    int OpenTurnstile(Stadium stadium)
    {
        var known = Documents.Edit<Acquaintance>(Acquaintance.KeyOf(stadium.Key, User));
        // Refuses a pass while a bonus is available anyway, so none is wasted.
        if (NextBonus(known) <= Now) throw new Refusal(ERROR_CODE.ItemNotUse);
        // Raises today's limit through MostBonuses, while the open turnstile lifts the wait.
        // PassesToday must be read before PassDay changes, or an earlier day's passes would be
        // included.
        known.Passes = PassesToday(known) + 1;
        known.PassDay = Today;
        known.IsTurnstileOpen = true;
        return 0;
    }

    /// <summary>
    /// LastBonus is a time and has to be turned into a day first, whereas PassDay already holds
    /// one.
    /// </summary>
    int BonusesToday(Acquaintance known) => World.Calendar.DayOf(known.LastBonus) == Today ? known.BonusesOfDay : 0;

    int PassesToday(Acquaintance known) => known.PassDay == Today ? known.Passes : 0;

    /// <summary>
    /// With 3 bonuses a day, one pass used today allows 4.
    /// </summary>
    int MostBonuses(Acquaintance known) => World.Rules.BonusesADay + PassesToday(known);

    /// <summary>When the next check-in earns a bonus.</summary>
    DateTime NextBonus(Acquaintance known)
    {
        // The daily limit comes first, so an open turnstile can't get past it; the next bonus then
        // waits for tomorrow's start.
        if (BonusesToday(known) >= MostBonuses(known)) return World.Calendar.StartOf(Today.AddDays(1));
        // Without a pass, the wait runs from the last bonus, not from the last check-in: 10:00 and
        // 5 minutes give 10:05.
        return known.IsTurnstileOpen ? Now : PastOrNever(known.LastBonus).AddMinutes(World.Growth.Income.SameStadiumAgainMinutes);
    }
}
