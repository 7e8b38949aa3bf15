/*
 * Measures how long hub calls take while 200 players use one test server together. The test joins
 * them, checks half of them in at one stadium, then runs two rounds in which a Poll task per
 * player makes three calls a second. Time adds each duration to the shared times, keyed by call
 * name, and Tell prints them after the round. No speed is asserted, so only a failing call fails
 * the test.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Vesk.Server.Tests.Stadiums;
using Xunit.Abstractions;

namespace Vesk.Server.Tests.Load;

public class PollingTests(ITestOutputHelper output)
{
    const int Users = 200;

    /// <summary>Each user looks at the map and at a stadium, a call a second and more often than any client does.</summary>
    [LoadFact]
    public async Task Many_users_poll_map_and_stadium()
    {
        await using var server = await TestServer.Start();
        var players = new List<TestPlayer>();
        for (var i = 0; i < Users; i++)
            players.Add(await server.Join());
        var stadium = await players[0].Home();
        var place = server.World.Do(players[0].Key, call => call.PlaceOf(stadium));
        await Parallel.ForEachAsync(players.Take(Users / 2), async (player, _) => await player.CheckIn(stadium));

        // The first seconds stand apart: then the town is laid out and the code compiled.
        var times = new ConcurrentDictionary<string, ConcurrentBag<double>>();
        foreach (var seconds in new[] { 5, 20 })
        {
            // Both rounds share this dictionary, so without clearing the 20-second figures would
            // include those of the first 5 seconds.
            times.Clear();
            // Processor time used divided by time passed gives the processors kept busy: 10 s of
            // work within 5 s prints 2.0.
            var (start, busy) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
            await Task.WhenAll(players.Select((player, number) => Poll(player, number, seconds)));
            output.WriteLine($"{seconds} seconds, {(Environment.CpuUsage.TotalTime - busy) / Stopwatch.GetElapsedTime(start):F1} processors busy with server and clients");
            foreach (var (call, taken) in times.OrderBy(call => call.Key))
                Tell(call, [.. taken.Order()]);
        }

        // Expects ascending times. Of 200, the half mark is index 100 and the 99-of-100 mark index
        // 198. A list is never empty, as a bag is made only when a time goes into it.
        void Tell(string call, double[] sorted) => output.WriteLine(
            $"  {call}: {sorted.Length} calls, half under {sorted[sorted.Length / 2]:F1} ms, 99 of 100 under {sorted[sorted.Length * 99 / 100]:F1} ms, longest {sorted[^1]:F1} ms");

        async Task Poll(TestPlayer player, int number, int seconds)
        {
            // Whole-number division puts the players on a grid, 0.002 degrees apart: number 37
            // stands 7 steps north and 3 east.
            var near = new Place(place.Latitude + number % 10 * 0.002, place.Longitude + number / 10 * 0.002);
            // Spreads the first calls over a second, since player 199 begins after 995 ms;
            // otherwise all 200 would call in the same instant.
            await Task.Delay(number * 5);
            for (var second = 0; second < seconds; second++)
            {
                // Started before the calls and awaited after them, so their duration counts
                // towards the second. If they take longer, the next turn follows at once.
                var pause = Task.Delay(1000);
                await Time("map", () => player.Hub.GetTileStadiumsListWaiting(near.Latitude, near.Longitude, true));
                await Time("stadium", () => player.Hub.GetStadiumDetailData(stadium));
                await Time("items", () => player.Hub.GetStadiumItemInfo(stadium, false));
                await pause;
            }
        }

        async Task Time(string name, Func<Task> call)
        {
            var start = Stopwatch.GetTimestamp();
            await call();
            times.GetOrAdd(name, _ => []).Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }
}
