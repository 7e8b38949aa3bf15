namespace Vesk.Server.Tests.Store;

public sealed class DocumentStoreTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vesk-store-").FullName;
    readonly DocumentStore store;

    public DocumentStoreTests() => store = new DocumentStore(Path.Combine(folder, "game.db"));

    public void Dispose()
    {
        store.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void No_change_is_lost_when_many_write_at_once()
    {
        Parallel.For(0, 400, i => store.Run(documents =>
        {
            documents.Edit<Purse>("one").Coins += 1;
            documents.Edit<Purse>(i % 2 == 0 ? "two" : "three").Coins -= 1;
        }));

        Assert.Equal((400, -200, -200), (Coins("one"), Coins("two"), Coins("three")));
    }

    [Fact]
    public void Work_that_fails_changes_nothing()
    {
        store.Run(documents => documents.Edit<Purse>("one").Coins = 5);
        var told = false;

        Assert.Throws<Refusal>(() => store.Run(documents =>
        {
            documents.Edit<Purse>("one").Coins = 0;
            documents.Remove<Purse>("two");
            documents.Afterwards(() => told = true);
            throw new Refusal(ERROR_CODE.UserCoinNotEnough);
        }));

        Assert.Equal(5, Coins("one"));
        Assert.False(told);
    }

    [Fact]
    public void What_was_written_is_there_after_a_crash()
    {
        store.Run(documents => documents.Edit<Purse>("one").Coins = 5);
        store.Run(documents => documents.Edit<Purse>("two").Coins = 6);
        store.Run(documents => documents.Remove<Purse>("two"));

        // The files as a killed process leaves them.
        var left = Path.Combine(folder, "left");
        Directory.CreateDirectory(left);
        foreach (var file in Directory.EnumerateFiles(folder))
            File.Copy(file, Path.Combine(left, Path.GetFileName(file)));

        using var next = new DocumentStore(Path.Combine(left, "game.db"));
        Assert.Equal((5, false), next.Run(documents => (documents.Read<Purse>("one").Coins, documents.Has<Purse>("two"))));
        Assert.Equal(["one"], next.Run(documents => documents.Owners<Purse>()));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20 * 4096)]
    public void A_damaged_file_is_put_aside_for_a_new_one(int where)
    {
        var path = Path.Combine(folder, "damaged.db");
        using (var whole = new DocumentStore(path))
            whole.Run(documents => Enumerable.Range(0, 5000).ToList().ForEach(owner => documents.Edit<Purse>($"owner {owner}").Coins = owner));
        using (var file = File.OpenWrite(path))
        {
            file.Position = where;
            file.Write([.. Enumerable.Repeat((byte)0xA5, 4096)]);
        }

        using var anew = new DocumentStore(path);

        Assert.True(File.Exists(anew.Damaged));
        Assert.Empty(anew.Run(documents => documents.Owners<Purse>()));
    }

    [Fact]
    public void Two_servers_never_share_a_file() =>
        Assert.Throws<IOException>(() => new DocumentStore(Path.Combine(folder, "game.db")));

    int Coins(string owner) => store.Run(documents => documents.Read<Purse>(owner).Coins);

    sealed class Purse
    {
        public int Coins { get; set; }
    }
}
