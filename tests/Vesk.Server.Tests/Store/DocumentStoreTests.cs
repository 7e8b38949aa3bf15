using Microsoft.Data.Sqlite;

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
    [InlineData(0, 0)]
    [InlineData(20 * 4096, 4500)]
    public void A_damaged_file_is_put_aside_for_a_new_one_with_all_that_can_be_read(int where, int atLeast)
    {
        var path = Damaged(where);

        using var anew = new DocumentStore(path);

        Assert.True(File.Exists(anew.Damaged));
        Assert.Equal(1, anew.Losses);
        var coins = anew.Run(documents => documents.Owners<Purse>().Select(owner => (owner, documents.Read<Purse>(owner).Coins)).ToArray());
        Assert.InRange(coins.Length, atLeast, 4999);
        Assert.All(coins, purse => Assert.Equal($"owner {purse.Coins}", purse.owner));
    }

    [Theory]
    [InlineData("moved")]
    [InlineData("moved, an empty one made")]
    [InlineData("copied")]
    [InlineData("copied, moved")]
    public void A_rescue_that_was_interrupted_goes_on_at_the_next_start(string done)
    {
        var path = Damaged(20 * 4096);
        File.WriteAllText(path + ".copy", "half");
        if (done.StartsWith("copied"))
        {
            new DocumentStore(path).Dispose();
            File.Move(path, path + ".rescued");
            File.Move(path + ".damaged-1", path);
        }

        if (done.Contains("moved"))
            File.Move(path, path + ".damaged-1");
        if (done.Contains("empty"))
            new DocumentFile(path).Dispose();

        using var anew = new DocumentStore(path);

        Assert.Equal(path + ".damaged-1", anew.Damaged);
        Assert.InRange(anew.Run(documents => documents.Owners<Purse>().Count), 4500, 4999);
        Assert.False(File.Exists(path + ".rescued") || File.Exists(path + ".copy"));
    }

    /// <summary>A disk turned a bit, or a version of the game wrote it that knows other kinds of things.</summary>
    [Theory]
    [InlineData("replace(CAST(body AS TEXT), ':5', ':7')")]
    [InlineData("""'{"Coins:5}'""")]
    [InlineData("""'{"Coins":5,"Spent":{"Washday":1}}'""")]
    public void A_document_that_can_not_be_read_is_put_aside_and_the_others_live_on(string damaged)
    {
        var path = Path.Combine(folder, "old.db");
        using (var whole = new DocumentStore(path))
        {
            whole.Run(documents => (documents.Edit<Purse>("one").Coins, documents.Edit<Purse>("two").Coins) = (5, 6));
        }

        Sql(path, $"UPDATE documents SET body = CAST({damaged} AS BLOB) WHERE owner = 'one'");
        using (var next = new DocumentStore(path))
        {
            Assert.Equal((0, 6), next.Run(documents => (documents.Read<Purse>("one").Coins, documents.Read<Purse>("two").Coins)));
            next.Run(documents => documents.Edit<Purse>("one").Coins = 8);
        }

        Assert.Contains("Coins", Sql(path, "SELECT CAST(body AS TEXT) FROM unreadable"));
        using var last = new DocumentStore(path);
        Assert.Equal((8, 1), (last.Run(documents => documents.Read<Purse>("one").Coins), last.Losses));
    }

    [Fact]
    public void Two_servers_never_share_a_file() =>
        Assert.Throws<IOException>(() => new DocumentStore(Path.Combine(folder, "game.db")));

    /// <summary>A file of 5000 purses that has lost 4 KB.</summary>
    string Damaged(int where)
    {
        var path = Path.Combine(folder, "damaged.db");
        using (var whole = new DocumentStore(path))
            whole.Run(documents => Enumerable.Range(0, 5000).ToList().ForEach(owner => documents.Edit<Purse>($"owner {owner}").Coins = owner));
        using var file = File.OpenWrite(path);
        file.Position = where;
        file.Write([.. Enumerable.Repeat((byte)0xA5, 4096)]);
        return path;
    }

    int Coins(string owner) => store.Run(documents => documents.Read<Purse>(owner).Coins);

    static string? Sql(string path, string text)
    {
        using var file = new SqliteConnection($"Data Source={path};Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        command.CommandText = text;
        return command.ExecuteScalar() as string;
    }

    sealed class Purse
    {
        public int Coins { get; set; }
        public Dictionary<DayOfWeek, int> Spent { get; set; } = [];
    }
}
