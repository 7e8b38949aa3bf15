/*
 * Checks a cache that keeps made bytes in a folder under a name and a version. Get asks for the
 * same three bytes each time and counts in made how often they had to be made, which tells a hit
 * from a miss. A second AssetCache on the same folder plays the next run of the game.
 */
namespace Vesk.Content.Tests;

public sealed class AssetCacheTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vesk-cache-").FullName;
    int made;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void What_was_made_is_read_by_the_next_run()
    {
        Get(new(folder), "../a", 1);
        Assert.Equal([1, 2, 3], Get(new(folder), "../a", 1));
        Assert.Equal(1, made);

        Get(new(folder), "../a", 2);
        Assert.Equal(2, made);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    [InlineData(34)]
    public void A_damaged_file_is_made_again(int length)
    {
        Get(new(folder), "a", 1);
        // Single also demands that one entry makes one file and leaves nothing beside it.
        using (var file = File.OpenWrite(Directory.GetFiles(folder).Single())) file.SetLength(length);

        Assert.Equal([1, 2, 3], Get(new(folder), "a", 1));
        Get(new(folder), "a", 1);
        // One making at first and one after the damage; the third call must find the repaired
        // file.
        Assert.Equal(2, made);
    }

    [Fact]
    public void A_full_folder_loses_what_was_not_read_for_longest()
    {
        // Room for four entries of 35 bytes, so the fifth pushes something out.
        var cache = new AssetCache(folder, capacity: 35 * 4);
        foreach (var name in (string[])["a", "b", "c", "d"]) Get(cache, name, 1);
        foreach (var file in Directory.GetFiles(folder)) File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddDays(-1));
        // All four are a day old by now, and this read makes "a" the one used last.
        Get(cache, "a", 1);

        Get(cache, "e", 1);
        made = 0;
        Get(cache, "a", 1);
        Get(cache, "e", 1);

        Assert.Equal(0, made);
        Assert.True(Directory.GetFiles(folder).Length < 5);
    }

    [Fact]
    public void What_is_finished_after_the_end_leaves_the_folder_alone()
    {
        var cache = new AssetCache(folder);
        var late = cache.GetOrMake("a", 1, () =>
        {
            // The cache is closed while the bytes are still being made: the caller gets them, but
            // no file may appear.
            cache.DisposeAsync().AsTask().Wait();
            return [1, 2, 3];
        });

        Assert.Equal([1, 2, 3], late);
        Assert.Empty(Directory.GetFiles(folder));
    }

    [Fact]
    public void What_another_game_is_writing_stays_and_what_a_dead_one_left_goes()
    {
        var (recent, old) = (Path.Combine(folder, "a.part"), Path.Combine(folder, "b.part"));
        foreach (var part in new[] { recent, old }) File.WriteAllBytes(part, [1]);
        File.SetLastWriteTimeUtc(old, DateTime.UtcNow.AddDays(-1));
        _ = new AssetCache(folder);
        Assert.Equal([recent], Directory.GetFiles(folder));
    }

    byte[] Get(AssetCache cache, string name, int version) => cache.GetOrMake(name, version, () =>
    {
        made++;
        return [1, 2, 3];
    });
}
