namespace Vesk.Server;

/// <content>News of events that nobody triggers; the server looks for them when clients ask.</content>
sealed partial class GameCall
{
    static readonly TimeSpan betweenStars = TimeSpan.FromHours(2);

    /// <summary>Users aren't sent to a stadium that they can't reach in time.</summary>
    static readonly TimeSpan timeToGetThere = TimeSpan.FromMinutes(5);

    void TellNews()
    {
        if (NeedsTutorial) return;
        TellOfLosses();
        TellOfPages();
        SendMissionRewards();
        TellOfHome();
        TellOfWeek();
        TellOfStar();
        if (World.Operator.NextMaintenance is { } start && start != Read<ToldNews>().Maintenance)
        {
            Edit<ToldNews>().Maintenance = start;
            Notify(new Notice { Type = NOTIFICATION_TYPE.MaintenanceTime, Until = start });
        }
    }

    /// <summary>Tells users that missing data isn't their doing.</summary>
    void TellOfLosses()
    {
        if (Read<ToldNews>().Losses == World.Store.LastLoss) return;
        Edit<ToldNews>().Losses = World.Store.LastLoss;
        if (World.Store.AgeOfLastLoss is { } age)
            Notify(new Notice { Type = NOTIFICATION_TYPE.FreeMessage, TextId = "Notice_PartFromCopy" }, World.Calendar.DayOf(age), World.Calendar.HourOf(age));
        else Notify(new Notice { Type = NOTIFICATION_TYPE.FreeMessage, TextId = "Notice_PartLost" });
    }

    void TellOfPages()
    {
        var (known, newest) = (Read<ToldNews>().Page, World.News[0].Date);
        if (known == newest) return;
        Edit<ToldNews>().Page = newest;
        if (known < newest) Notify(NOTIFICATION_TYPE.NewInformation);
    }

    void TellOfHome()
    {
        if (TryFindStadium(Read<Profile>().HomeStadium) is not { } home) return;
        var (told, level) = (Read<ToldNews>(), StandingOf(home).Level);
        if ((told.Home, told.Level) == (home.Key, level)) return;
        if (told.Home == home.Key && level < told.Level)
            Notify(new Notice { Type = NOTIFICATION_TYPE.StadiumLevelDown, Stadium = home.Key }, NameOf(home), level);
        (Edit<ToldNews>().Home, Edit<ToldNews>().Level) = (home.Key, level);
    }

    /// <summary>Announces last week's results, at home and wherever the user was lately, and reminds them of stadiums that they may still name.</summary>
    void TellOfWeek()
    {
        if (Read<ToldNews>().Week == Week) return;
        var wasAway = Read<ToldNews>().Week < Week - 1;
        Edit<ToldNews>().Week = Week;
        NoteVisit();
        var home = Read<Profile>().HomeStadium;
        foreach (var stadium in Read<CheckIn>().History.Select(visited => visited.Stadium).Prepend(home).Distinct().Select(TryFindStadium).OfType<Stadium>())
        {
            if (stadium.Key == home && WaitsForResult(home)) Notify(NOTIFICATION_TYPE.NewStadiumPointRanking, NameOf(stadium));
            if (!MayRename(stadium.Key)) continue;
            var isNews = WonLastWeek(stadium) || (wasAway && WasGivenRightThisWeek(stadium));
            Notify(new Notice { Type = NOTIFICATION_TYPE.RewardChangeStadiumName, TextId = isNews ? null : "Notice_MayRename" }, NameOf(stadium));
        }
    }

    /// <summary>Announces a nearby footballer of a high rank whom the user could win.</summary>
    void TellOfStar()
    {
        const double near = 500;
        if (Now - PastOrNever(Read<ToldNews>().Star) < betweenStars || WhereIs(User) is not { } place) return;
        var (stadium, star) = StadiumsNear(place, near).Select(FindStadium)
            .SelectMany(stadium => ProgrammeOf(stadium, Now).Select(visit => (stadium, visit)))
            .FirstOrDefault(seen => seen.visit.Player.Ability >= ABILITY_ID.S && seen.visit.Start <= Now && seen.visit.End > Now + timeToGetThere
                && !HasFriendPlayer(seen.visit.Player.MasterId));
        if (star is null) return;
        Edit<ToldNews>().Star = Now;
        Notify(
            new Notice { Type = NOTIFICATION_TYPE.AppearSRankStadiumPlayer, Stadium = stadium.Key, Until = star.End, CountsDown = true },
            NameOf(stadium),
            NameOf(star.Player));
    }

    /// <summary>Tells other users with this stadium on their map what the calling user has done for it.</summary>
    void TellOnlookers(Stadium stadium, Func<Notice> notice, params object[] arguments)
    {
        foreach (var user in World.Onlookers.Near(stadium.Place).Where(user => user != User))
            For(user).Notify(notice(), arguments);
    }
}
