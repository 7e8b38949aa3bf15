/*
 * Checks how Assets finds a provider by prefix, shares what it made and treats failures, and in
 * what order LatestFirst works through its queue. Providers are registered statically and stay for
 * later tests, so each test uses a prefix of its own.
 */
namespace Vesk.Content.Tests;

public class AssetsTests
{
    sealed record Thing(string Name);

    [Fact]
    public async Task A_thing_is_made_once_by_the_longest_prefix_and_undeclared_names_are_none()
    {
        var made = 0;
        // A provider gets the name without its prefix: "Test/a/b" arrives here as "a/b".
        Assets.Provide("Test/", name => name == "a/b" ? new Thing(name) : null);
        Assets.Provide<Thing>("Test/Deep/", name =>
        {
            Interlocked.Increment(ref made);
            // The pause keeps the making open long enough for the eight loads to overlap, so they
            // must share one result.
            Thread.Sleep(20);
            return new(name);
        });

        var all = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Assets.LoadAsync<Thing>("Test/Deep/a/b")));

        Assert.All(all, thing => Assert.Same(all[0], thing));
        Assert.Equal((1, "a/b"), (made, Assets.Load<Thing>("Test/Deep/a/b")!.Name));
        Assert.Equal("a/b", Assets.Load<Thing>("Test/a/b")!.Name);
        Assert.Null(Assets.Load<Thing>("Test/c"));
        Assert.Null(Assets.Load<string>("Test/a/b"));
        Assert.Null(await Assets.LoadAsync<Thing>("/Nowhere"));
    }

    [Fact]
    public async Task Who_was_asked_for_last_comes_first()
    {
        var scheduler = new LatestFirst(1);
        var made = new List<int>();
        using var gate = new ManualResetEventSlim();
        // The gate occupies the only worker, so the other four have to queue. With one worker the
        // plain list needs no lock.
        var first = Begin(gate.Wait);
        SpinWait.SpinUntil(() => first.Status == TaskStatus.Running);
        var passed = Enumerable.Range(1, 2).Select(i => Begin(() => made.Add(i))).ToArray();
        // The pause parts two groups: the later goes first, but within a group the order of asking
        // stays, hence 3, 4, 1, 2.
        Thread.Sleep(100);
        var seen = Enumerable.Range(3, 2).Select(i => Begin(() => made.Add(i))).ToArray();
        gate.Set();
        await Task.WhenAll([.. passed, .. seen]);
        Assert.Equal([3, 4, 1, 2], made);

        Task Begin(Action make) => Task.Factory.StartNew(make, CancellationToken.None, TaskCreationOptions.None, scheduler);
    }

    [Fact]
    public void What_fails_is_none_and_is_tried_again()
    {
        var tries = 0;
        // The first call throws, which the loader sees as null; that null must not be kept, or the
        // second load would fail too.
        Assets.Provide<Thing>("Failing/", name => ++tries == 1 ? throw new IOException() : new(name));

        Assert.Null(Assets.Load<Thing>("Failing/x"));
        Assert.NotNull(Assets.Load<Thing>("Failing/x"));
    }
}
