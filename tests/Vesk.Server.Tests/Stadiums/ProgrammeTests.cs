/*
 * Checks who appears at a stadium, and when. Programme.At takes a stadium, its items, a number of
 * supporters, a function that gives the user's level for a time, and a moment; it returns those on
 * stage as well as those still to come. The tests ask for one moment after another and compare the
 * answers, so what was announced once has to come out the same later. The static fields are shared
 * and only read, while items and levels are made anew in each test.
 */
namespace Vesk.Server.Tests.Stadiums;

public class ProgrammeTests
{
    static readonly DateTime noon = new(2031, 5, 7, 12, 0, 0, DateTimeKind.Utc);
    static readonly MasterData master = new(GameData.Installed);
    static readonly Growth growth = GameData.Installed.ReadRows<Growth>("rules/growth.json");
    static readonly Programme programme = new(master, growth);
    static readonly Stadium stadium = new StadiumPlan(GameData.Installed).Around(TileId.At(new(50.94, 6.96)))[0];

    /// <summary>
    /// One case for each different rank in the growth rules, so new ranks are tested without a
    /// change here.
    /// </summary>
    public static TheoryData<ABILITY_ID> Ranks => [.. growth.UserLevels.Select(level => level.HighestRank).Distinct()];

    /// <summary>The first level that meets this rank.</summary>
    static GrowthLevel LevelWith(ABILITY_ID highest) => growth.UserLevels.First(level => level.HighestRank == highest);

    /// <summary>Clients get into trouble when fewer are there, when two come to one place, or when somebody comes unannounced.</summary>
    [Theory]
    [MemberData(nameof(Ranks))]
    public void Five_are_always_on_stage_and_each_hands_over_to_somebody_announced(ABILITY_ID highest)
    {
        var announced = At(noon).ToDictionary(appearance => appearance.Key);
        // Steps of 20 seconds over two hours make 360 moments, enough to look at many handovers
        // closely.
        for (var now = noon; now < noon.AddHours(2); now += TimeSpan.FromSeconds(20))
        {
            var all = At(now);
            var onStage = all.Where(appearance => IsOnStage(appearance, now)).ToArray();

            Assert.Equal(5, onStage.Length);
            Assert.Equal(5, onStage.Select(appearance => appearance.Class).Distinct().Count());
            Assert.Equal(5, onStage.Select(appearance => appearance.Player.BaseId).Distinct().Count());
            // Whoever is on stage must already have a successor in the same answer: same class,
            // starting exactly when this one ends, and another footballer.
            Assert.All(onStage, appearance => Assert.Contains(
                all, next => next.Class == appearance.Class && next.Start == appearance.End && next.Player.BaseId != appearance.Player.BaseId));
            // The indexer throws for a key never seen before, so nobody can be on stage without
            // having been announced. Newcomers are added at the end of the round, after this
            // check, and TryAdd keeps the first announcement, so later changes show up as well.
            Assert.All(onStage, appearance => Assert.Equal(announced[appearance.Key], appearance));
            // The ranks reach four below the highest but not below 1: a highest of 7 allows 3 to
            // 7, a highest of 3 allows 1 to 3.
            Assert.All(all, appearance => Assert.InRange((int)appearance.Player.Ability, Math.Max(1, (int)highest - 4), (int)highest));
            foreach (var appearance in all)
                announced.TryAdd(appearance.Key, appearance);
        }

        IReadOnlyList<Appearance> At(DateTime time) => programme.At(stadium, new(), 0, _ => LevelWith(highest), time);
    }

    [Fact]
    public void Elite_supporters_bring_better_players_with_the_next_popup_only()
    {
        var next = programme.PopupAt(noon) + 1;
        var plain = programme.At(stadium, new(), 0, _ => LevelWith(ABILITY_ID.A), noon);
        var cheered = programme.At(stadium, new() { EliteSupporters = { [next] = 5 } }, 0, _ => LevelWith(ABILITY_ID.A), noon);

        // The popup after the one at noon starts at 12:03. Supporters set for it must leave all
        // other appearances exactly as they were.
        Assert.Equal(plain.Where(appearance => appearance.Start != noon.AddMinutes(3)), cheered.Where(appearance => appearance.Start != noon.AddMinutes(3)));
        Assert.Equal((5, 400), cheered.Where(appearance => appearance.Start == noon.AddMinutes(3)).Select(appearance => (appearance.EliteSupporters, appearance.DisplayRate)).Single());

        // Draws are random, so the share of high ranks is taken over 400 different hours, each
        // time from the last appearance in the list. The difference must lie between 0.1 and 0.5,
        // which is 40 to 200 more of them in 400.
        double ShareOfTopRanks(int supporters) => Enumerable.Range(0, 400)
            .Select(hour => programme.At(stadium, new(), supporters, _ => LevelWith(ABILITY_ID.A), noon.AddHours(hour))[^1].Player.Ability)
            .Average(rank => rank >= ABILITY_ID.BBB ? 1.0 : 0);
        Assert.InRange(ShareOfTopRanks(5) - ShareOfTopRanks(0), 0.1, 0.5);
    }

    /// <summary>So there is somebody new for a long time.</summary>
    [Fact]
    public void High_levels_bring_newcomers()
    {
        var newcomers = growth.UserLevels.Where(level => level.Newcomer != 0).ToArray();
        Assert.NotEmpty(newcomers);
        Assert.All(newcomers, level =>
        {
            // Level n stands at index n - 1, so the level before it is at n - 2. A newcomer at
            // level 1 would give the index -1 and fail here.
            Assert.DoesNotContain(level.Newcomer, MetAt(growth.UserLevels[level.Level - 2]));
            Assert.Contains(level.Newcomer, MetAt(level));
        });

        HashSet<long> MetAt(GrowthLevel level) => [.. Enumerable.Range(0, 300).SelectMany(hour => programme.At(stadium, new(), 0, _ => level, noon.AddHours(hour))).Select(visit => visit.Player.BaseId)];
    }

    [Fact]
    public void A_flag_calls_newcomers_early_only_if_their_country_has_nobody_else()
    {
        foreach (var newcomer in growth.UserLevels.Where(level => level.Newcomer != 0))
        {
            var country = master.PlayerBases[newcomer.Newcomer].Nationality;
            var isAlone = master.PlayerBases.Rows.Count(person => person.Nationality == country) == 1;
            var flag = new StadiumItems.Flag(PLAYER_TRANSACTION_CLASS.Nationality, country, noon, noon);
            foreach (var level in growth.UserLevels[..(newcomer.Level - 1)])
            {
                // New dice with the same start for each level, so the result does not depend on
                // how many levels were tried before.
                var dice = new Dice(1, 0);
                // Somebody who comes with a higher level may be drawn if and only if nobody else
                // has this nationality, since the flag would otherwise call nobody.
                Assert.Equal(isAlone, programme.Cast.DrawGuest(ref dice, flag, level, _ => false)!.BaseId == newcomer.Newcomer);
            }
        }
    }

    [Fact]
    public void A_flag_brings_guests_one_after_the_other_until_it_is_taken_down()
    {
        var (up, down) = (noon.AddMinutes(7), noon.AddHours(24));
        var items = new StadiumItems
        {
            Flags =
            [
                new(PLAYER_TRANSACTION_CLASS.Nationality, (int)NATIONALITY_ID.JM, up, down),
                new(PLAYER_TRANSACTION_CLASS.Position, (int)POSITION_ID.GK, up, down),
            ],
        };
        // Starts at the very minute the flags go up, so the guests must be there at once. Single
        // demands exactly one guest for each flag in every minute until the end.
        for (var now = up; now < down; now += TimeSpan.FromMinutes(1))
        {
            var guests = programme.At(stadium, items, 0, _ => LevelWith(ABILITY_ID.CC), now).Where(appearance => IsOnStage(appearance, now)).ToArray();
            Assert.Equal(NATIONALITY_ID.JM, guests.Where(guest => guest.Class == PLAYER_TRANSACTION_CLASS.Nationality)
                .Select(guest => (NATIONALITY_ID)master.PlayerBases[guest.Player.BaseId].Nationality).Single());
            Assert.Equal(POSITION_ID.GK, guests.Where(guest => guest.Class == PLAYER_TRANSACTION_CLASS.Position).Select(guest => guest.Player.Position).Single());
        }

        // The end of a flag no longer belongs to it: at that moment the guests are gone and the
        // usual five remain.
        Assert.Equal(5, programme.At(stadium, items, 0, _ => LevelWith(ABILITY_ID.CC), down).Count(appearance => IsOnStage(appearance, down)));
    }

    /// <summary>Flags, supporters and new levels of the user come at any moment, most of them with few footballers to choose from.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_is_on_stage_stays_and_nobody_stands_there_twice(int seed)
    {
        // The seed makes a run repeatable, so a failing case can be run again with the same
        // events.
        var (dice, items, levels) = (new Random(seed), new StadiumItems(), new FormerLevels());
        var level = 2;
        var settled = new Dictionary<Ulid, Appearance>();
        for (var now = noon; now < noon.AddHours(16); now += TimeSpan.FromSeconds(dice.Next(5, 40)))
        {
            // Drawing a footballer and taking his nationality gives only countries that have
            // somebody to send.
            if (dice.Next(20) == 0) Raise(PLAYER_TRANSACTION_CLASS.Nationality, dice.GetItems([.. master.PlayerBases.Rows], 1)[0].Nationality);
            if (dice.Next(20) == 0) Raise(PLAYER_TRANSACTION_CLASS.Position, dice.Next(1, 16));
            if (dice.Next(5) == 0) items.EliteSupporters[programme.NextOpenPopup(now)] = dice.Next(6);
            // Keeps the old level with the time it ended and then moves up by one. The condition
            // stops at the highest level there is.
            if (dice.Next(100) == 0 && level < growth.UserLevels.Length) levels.Add(level++, now);

            // The level at a given time is the first former one that ended after it, or else the
            // present one. With level 2 until 12:10 and 3 until 13:00, 12:05 gives 2, 12:30 gives
            // 3 and 14:00 the present level.
            var all = programme.At(stadium, items, 0, time => growth.UserLevels[(levels.Levels.Find(former => former.Until > time)?.Level ?? level) - 1], now);
            // Whoever was settled and has not yet ended must still be found with the same key and
            // start, whatever flags, supporters or levels came since.
            Assert.All(settled.Values.Where(known => known.End > now), known => Assert.Contains(all, found => (found.Key, found.Start) == (known.Key, known.Start)));
            var onStage = all.Where(appearance => IsOnStage(appearance, now)).ToArray();
            Assert.Equal(onStage.Length, onStage.DistinctBy(appearance => appearance.Player.BaseId).Count());
            // An appearance counts as settled from 29 seconds before its start. Those further
            // ahead may still change and are not held to anything.
            foreach (var appearance in all.Where(appearance => appearance.Start <= now.AddSeconds(29)))
                settled.TryAdd(appearance.Key, appearance);

            void Raise(PLAYER_TRANSACTION_CLASS reason, int value)
            {
                // Two flags for the same reason never overlap here; a new one has to wait until
                // the old one has run out.
                if (items.FlagAt(reason, now) is null) items.Flags.Add(new(reason, value, now, now.AddMinutes(dice.Next(20, 90))));
            }
        }
    }

    static bool IsOnStage(Appearance appearance, DateTime now) => appearance.Start <= now && now < appearance.End;
}
