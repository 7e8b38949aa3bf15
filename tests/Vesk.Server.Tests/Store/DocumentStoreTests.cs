using System.Text;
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

    /// <summary>A disk loses sectors of 512 bytes. Only what lay on the same page may be gone, and never without a word.</summary>
    [Fact]
    public void Whatever_sector_is_lost_the_store_opens_with_everything_else()
    {
        var whole = File.ReadAllBytes(Filled(60));

        for (var sector = 0; sector < whole.Length; sector += 512)
        {
            var damaged = whole.ToArray();
            Array.Clear(damaged, sector, 512);
            var (purses, loss) = Reopened(damaged);

            var page = Encoding.UTF8.GetString(whole.AsSpan(sector / 4096 * 4096, 4096));
            Assert.All(Enumerable.Range(0, 60).Where(owner => !page.Contains($"owner {owner}.")), owner => Assert.Equal(owner, purses[$"owner {owner}."]));
            Assert.All(purses, purse => Assert.Equal($"owner {purse.Value}.", purse.Key));
            Assert.True(purses.Count == 60 || loss != 0, $"Nobody hears of what was lost with sector {sector / 512}.");
        }
    }

    [Fact]
    public void Whatever_bit_turns_in_a_document_or_its_key_nobody_gets_what_is_another_ones()
    {
        var whole = File.ReadAllBytes(Filled(3));
        var text = """Purseowner 1.{"Coins":1"""u8;
        var place = whole.AsSpan().IndexOf(text);

        for (var bit = 0; bit < 8 * text.Length; bit++)
        {
            var damaged = whole.ToArray();
            damaged[place + (bit / 8)] ^= (byte)(1 << (bit % 8));
            var (purses, loss) = Reopened(damaged);

            Assert.Equal([("owner 0.", 0), ("owner 2.", 2)], purses.Select(purse => (purse.Key, purse.Value)));
            Assert.NotEqual(0, loss);
        }
    }

    /// <summary>The page that leads to all others says in its first bytes what it is, and how much it holds.</summary>
    [Fact]
    public void Whatever_bit_turns_at_the_head_of_the_first_documents_the_others_are_found()
    {
        var whole = File.ReadAllBytes(Filled(60));

        for (var bit = 0; bit < 8 * 12; bit++)
        {
            var damaged = whole.ToArray();
            damaged[4096 + (bit / 8)] ^= (byte)(1 << (bit % 8));

            Assert.InRange(Reopened(damaged).Coins.Count, 50, 60);
        }
    }

    /// <summary>The head of the file says which pages are free.</summary>
    [Fact]
    public void A_page_in_use_that_counts_as_free_loses_nothing()
    {
        var whole = File.ReadAllBytes(Filled(60));
        for (var page = 2; page <= whole.Length / 4096; page++)
        {
            var damaged = whole.ToArray();
            damaged[35] = (byte)page;
            Assert.Equal(60, Reopened(damaged).Coins.Count);
        }
    }

    [Fact]
    public void A_second_damage_is_another_loss()
    {
        var path = Filled(3);
        var losses = new List<int>();
        for (var times = 0; times < 2; times++)
        {
            Sql(path, $"UPDATE documents SET body = CAST('{{\"Coins:5}}' AS BLOB) WHERE owner = 'owner {times}.'");
            using var anew = new DocumentStore(path);
            losses.Add(anew.LastLoss);
            Assert.Equal($"{path}.damaged-{times + 1}", anew.Damaged);
        }

        Assert.Distinct([0, .. losses]);
    }

    [Theory]
    [InlineData("moved")]
    [InlineData("moved, an empty one made")]
    [InlineData("copied")]
    [InlineData("copied, moved")]
    public void A_rescue_that_was_interrupted_goes_on_at_the_next_start(string done)
    {
        var path = Filled(60);
        using (var file = File.OpenWrite(path))
        {
            file.Position = 3 * 4096;
            file.Write(new byte[4096]);
        }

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
        Assert.InRange(anew.Run(documents => documents.Owners<Purse>().Count), 40, 59);
        Assert.False(File.Exists(path + ".rescued") || File.Exists(path + ".copy"));
    }

    /// <summary>A newer version of the game wrote it, which knows other kinds of things.</summary>
    [Fact]
    public void A_document_that_can_not_be_read_is_put_aside_and_the_others_live_on()
    {
        var path = Filled(2);
        Sql(path, """UPDATE documents SET body = CAST('{"Coins":5,"Spent":{"Washday":1}}' AS BLOB) WHERE owner = 'owner 0.'""");
        using (var next = new DocumentStore(path))
        {
            Assert.Equal((0, 1), next.Run(documents => (documents.Read<Purse>("owner 0.").Coins, documents.Read<Purse>("owner 1.").Coins)));
            next.Run(documents => documents.Edit<Purse>("owner 0.").Coins = 8);
        }

        Assert.Contains("Washday", Sql(path, "SELECT CAST(body AS TEXT) FROM unreadable"));
        using var last = new DocumentStore(path);
        Assert.Equal((8, 1), (last.Run(documents => documents.Read<Purse>("owner 0.").Coins), last.LastLoss));
    }

    [Theory]
    [InlineData("""{"Coins":5}""")]
    [InlineData("""{"Coins":5,"$sum":"5f7fd288"}""")]
    public void Documents_of_earlier_versions_are_read_and_guarded_from_then_on(string former)
    {
        var path = Filled(2);
        Sql(path, $"UPDATE documents SET body = CAST('{former}' AS BLOB) WHERE owner = 'owner 0.'");
        using (var next = new DocumentStore(path))
            Assert.Equal((5, 0), (next.Run(documents => documents.Read<Purse>("owner 0.").Coins), next.LastLoss));

        Sql(path, "UPDATE documents SET owner = 'owner 00' WHERE owner = 'owner 0.'");
        using var last = new DocumentStore(path);
        Assert.Equal(["owner 1."], last.Run(documents => documents.Owners<Purse>()));
        Assert.NotEqual(0, last.LastLoss);
    }

    [Fact]
    public void Two_servers_never_share_a_file() =>
        Assert.Throws<IOException>(() => new DocumentStore(Path.Combine(folder, "game.db")));

    /// <summary>A closed file with so many purses, some of them on several pages.</summary>
    string Filled(int count)
    {
        var path = Path.Combine(folder, "filled.db");
        using var filled = new DocumentStore(path);
        filled.Run(documents => Enumerable.Range(0, count).ToList().ForEach(owner =>
        {
            var purse = documents.Edit<Purse>($"owner {owner}.");
            purse.Coins = owner;
            purse.Notes = [.. Enumerable.Repeat($"owner {owner}.", owner % 20 == 7 ? 600 : 20)];
        }));
        return path;
    }

    /// <summary>What somebody finds who starts the game with this file.</summary>
    (Dictionary<string, int> Coins, int Loss) Reopened(byte[] file)
    {
        var path = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, Guid.NewGuid().ToString())).FullName, "game.db");
        File.WriteAllBytes(path, file);
        using var anew = new DocumentStore(path);
        return (anew.Run(documents => documents.Owners<Purse>().ToDictionary(owner => owner, owner => documents.Read<Purse>(owner).Coins)), anew.LastLoss);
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
        public List<string> Notes { get; set; } = [];
    }
}
