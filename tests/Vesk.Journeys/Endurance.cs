/*
 * Repeats a walk through town, a tour of the menu's rooms and a duel at the stadium, and notes the
 * managed memory after each round. The rounds share one run of the game, so whatever a round
 * leaves behind adds up in the sizes. After the game has ended, the average of early rounds is
 * compared with that of the last ones. Each round must end on the free map, where the next one
 * begins.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Map;
using Vesk.Stadium;
using Vesk.Tests.Duel;

namespace Vesk.Journeys;

/// <summary>Rounds through all rooms, again and again: nothing may grow, jam or stay behind. Runs only if VESK_ROUNDS says how many.</summary>
public sealed class Endurance : Journey
{
    /// <summary>
    /// The first rounds fill caches and don't count. The same number is also how many rounds go
    /// into either average.
    /// </summary>
    const int WarmUp = 3;

    /// <summary>
    /// A missing or unreadable number gives 0, and 0 skips the test.
    /// </summary>
    static readonly int rounds = int.TryParse(Environment.GetEnvironmentVariable("VESK_ROUNDS"), out var number) ? number : 0;

    readonly List<long> sizes = [];

    static bool IsInside => Scenes.First<StadiumMenuController>() is { Selected: not null, Errand.IsBusy: false };

    [SkippableRounds]
    public void Nothing_grows_from_round_to_round()
    {
        Play(async () =>
        {
            await JoinIn();
            for (var round = 0; round < rounds; round++)
            {
                await Stroll(round);
                await OpenRooms();
                await VisitStadium(round % 2 == 0 ? GAME_RESULT_STATUS.Win : GAME_RESULT_STATUS.Lose);
                await IsFree();
                Measure(round);
            }
        });
        Assert.Empty(TakeErrors());
        // Six rounds or fewer are played without a verdict on memory. With ten rounds, rounds 3 to
        // 5 are compared with 7 to 9, counted from 0, and growth of 20 % or more fails.
        if (rounds <= 2 * WarmUp) return;
        var (early, late) = (sizes.Skip(WarmUp).Take(WarmUp).Average(), sizes.TakeLast(WarmUp).Average());
        Assert.True(late < early * 1.2, $"Memory grew from {early:N0} to {late:N0} bytes.");
    }

    /// <summary>A few hundred steps, so that the town is made anew.</summary>
    async Task Stroll(int round)
    {
        var place = ZRMapMain.Instance!.LatLng;
        for (var step = 1; step <= 10; step++)
        {
            // Ten steps of 0.0004 degrees lead about 440 metres north. The factor is -1, 0 or 1 by
            // turns, so successive rounds drift to one side, go straight or drift to the other.
            DeviceLocation.Walker.MoveTo(place.Latitude + step * 0.0004, place.Longitude + (round % 3 - 1) * step * 0.0004);
            await Visitor.Rests(2);
        }
    }

    async Task OpenRooms()
    {
        foreach (var room in new[] { "Teammates", "Teams", "Bag", "Shop", "Followers", "Album", "Options" })
        {
            await Press("Menu");
            await Press(room);
            await Visitor.Waits(() => Locks == 0);
            await Visitor.Rests(1);
            await CloseAll();
        }
    }

    async Task VisitStadium(GAME_RESULT_STATUS result)
    {
        await Gate.Enter(Visitor);
        // The bonus comes once a day.
        await Visitor.Waits(() => Desktop.Visitor.CanPress("Close") || IsInside);
        // The wait ends with either the bonus or the open stadium, so the button is pressed only
        // if the stadium isn't ready yet.
        if (!IsInside) await Press("Close");
        await Press("Start duel");
        await PlayDuel("Duel", Temper.Calm, result);
        Assert.True(await Visitor.Waits(() => IsInside), "Nobody stands there.");
        await PressIcon("close");
        await See("Menu");
        await ReadNotices();
    }

    void Measure(int round)
    {
        // The forced collection removes garbage first, so that the number shows what is still
        // held.
        var size = GC.GetTotalMemory(forceFullCollection: true);
        sizes.Add(size);
        // Written after each round, so the numbers so far remain if a later round fails.
        File.AppendAllText(Path.Combine(Path.GetTempPath(), "endurance.txt"),
            $"{round} {DateTime.Now:HH:mm:ss} heap {size / 1e6:0.0} MB, process {Environment.WorkingSet / 1e6:0} MB, objects {Scenes.All<Component>().Count()}\n");
    }

    sealed class SkippableRoundsAttribute : FactAttribute
    {
        public SkippableRoundsAttribute()
        {
            if (rounds == 0) Skip = "Set VESK_ROUNDS to play.";
        }
    }
}
