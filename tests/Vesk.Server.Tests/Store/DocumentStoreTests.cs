using System.Text;
using Microsoft.Data.Sqlite;

namespace Vesk.Server.Tests.Store;

public sealed class DocumentStoreTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vesk-store-").FullName;
    readonly TestClock clock = new();
    readonly DocumentStore store;

    public DocumentStoreTests() => store = Open(Path.Combine(folder, "game.db"));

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

        using var next = Open(Path.Combine(left, "game.db"));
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
            using var anew = Open(path);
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
            Open(path).Dispose();
            File.Move(path, path + ".rescued");
            File.Move(path + ".damaged-1", path);
        }

        if (done.Contains("moved")) File.Move(path, path + ".damaged-1");
        if (done.Contains("empty")) new DocumentFile(path).Dispose();

        using var anew = Open(path);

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
        using (var next = Open(path))
        {
            Assert.Equal((0, 1), next.Run(documents => (documents.Read<Purse>("owner 0.").Coins, documents.Read<Purse>("owner 1.").Coins)));
            next.Run(documents => documents.Edit<Purse>("owner 0.").Coins = 8);
        }

        Assert.Contains("Washday", Sql(path, "SELECT CAST(body AS TEXT) FROM unreadable"));
        using var last = Open(path);
        Assert.Equal((8, 1), (last.Run(documents => documents.Read<Purse>("owner 0.").Coins), last.LastLoss));
    }

    [Theory]
    [InlineData("""{"Coins":5}""")]
    [InlineData("""{"Coins":5,"$sum":"5f7fd288"}""")]
    public void Documents_of_earlier_versions_are_read_and_guarded_from_then_on(string former)
    {
        var path = Filled(2);
        Sql(path, $"UPDATE documents SET body = CAST('{former}' AS BLOB) WHERE owner = 'owner 0.'");
        using (var next = Open(path))
            Assert.Equal((5, 0), (next.Run(documents => documents.Read<Purse>("owner 0.").Coins), next.LastLoss));

        Sql(path, "UPDATE documents SET owner = 'owner 00' WHERE owner = 'owner 0.'");
        using var last = Open(path);
        Assert.Equal(["owner 1."], last.Run(documents => documents.Owners<Purse>()));
        Assert.NotEqual(0, last.LastLoss);
    }

    [Fact]
    public void Two_servers_never_share_a_file() =>
        Assert.Throws<IOException>(() => Open(Path.Combine(folder, "game.db")));

    /// <summary>Whatever was there when the copy was made comes back.</summary>
    [Fact]
    public void Whatever_sector_is_lost_the_copy_has_it()
    {
        var path = Filled(60, isCopied: true);
        using (var played = Open(path))
            played.Run(documents => documents.Edit<Purse>("owner 3.").Coins = 300);
        var whole = File.ReadAllBytes(path);

        for (var sector = 0; sector < whole.Length; sector += 512)
        {
            var damaged = whole.ToArray();
            Array.Clear(damaged, sector, 512);
            var (purses, loss) = Reopened(damaged, path + ".backup");

            Assert.Equal(60, purses.Count);
            Assert.All(purses, purse => Assert.True(purse.Key == $"owner {purse.Value}." || purse is { Key: "owner 3.", Value: 300 }));
            Assert.True(loss != 0 || purses["owner 3."] == 300, $"Nobody hears of what was lost with sector {sector / 512}.");
        }
    }

    /// <summary>The end of a long document is read from the disk only when somebody asks for it.</summary>
    [Fact]
    public void What_the_disk_loses_in_the_course_of_play_comes_from_the_copy()
    {
        var path = Filled(3);
        using (var filled = Open(path))
        {
            filled.Run(documents => documents.Edit<Purse>("owner 1.").Notes = [.. Enumerable.Repeat("long", 400)]);
            filled.KeepCopy();
        }

        var end = File.ReadAllBytes(path).AsSpan().LastIndexOf("long"u8);
        using var played = Open(path);
        using (var file = new FileStream(path, FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
        {
            file.Position = end / 512 * 512;
            file.Write(new byte[512]);
        }

        Assert.Equal(400, played.Run(documents => documents.Read<Purse>("owner 1.").Notes.Count));
        Assert.NotEqual(0, played.LastLoss);
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("empty")]
    [InlineData("zeroed")]
    public void A_file_that_is_gone_comes_back_whole_from_the_copy(string loss)
    {
        var path = Filled(3, isCopied: true);
        File.WriteAllText(path + ".damaged-1", "long ago");
        var length = new FileInfo(path).Length;
        File.Delete(path);
        if (loss != "missing") File.WriteAllBytes(path, new byte[loss == "zeroed" ? length : 0]);

        using var anew = Open(path);

        Assert.Equal((3, true), anew.Run(documents => (documents.Owners<Purse>().Count, documents.Has<TakenName>("anna"))));
        Assert.Equal(File.GetLastWriteTimeUtc(path + ".backup"), anew.AgeOfLastLoss);
    }

    /// <summary>Whoever has given a name back, or has ended a duel, must not find them again.</summary>
    [Fact]
    public void What_goes_in_the_course_of_play_does_not_come_back()
    {
        var path = Filled(3, isCopied: true);
        using (var played = Open(path))
            played.Run(documents => documents.Remove<TakenName>("anna"));
        Sql(path, "UPDATE documents SET body = CAST('{' AS BLOB) WHERE owner = 'owner 1.'");

        using var anew = Open(path);

        Assert.Empty(anew.Run(documents => documents.Owners<TakenName>()));
        Assert.Equal(1, anew.Run(documents => documents.Read<Purse>("owner 1.").Coins));
    }

    [Fact]
    public void A_copy_that_can_not_be_written_leaves_the_last_one()
    {
        var path = Filled(3, isCopied: true);
        var copy = File.ReadAllBytes(path + ".backup");
        Directory.CreateDirectory(path + ".backup.new");

        using var anew = Open(path);
        anew.Run(documents => documents.Edit<Purse>("owner 1.").Coins = 100);
        anew.KeepCopy();

        Assert.Equal(copy, File.ReadAllBytes(path + ".backup"));
    }

    /// <summary>An administrator may write it all the same, and then nothing is wrong.</summary>
    [Theory]
    [InlineData("filled.db", UnixFileMode.UserRead)]
    [InlineData("filled.db", UnixFileMode.None)]
    [InlineData("", UnixFileMode.UserRead | UnixFileMode.UserExecute)]
    public void What_may_not_be_written_is_left_alone(string name, UnixFileMode mode)
    {
        if (OperatingSystem.IsWindows()) return;
        var path = Filled(3);
        var whole = File.ReadAllBytes(path);
        var (locked, before) = (Path.Combine(folder, name), File.GetUnixFileMode(Path.Combine(folder, name)));
        File.SetUnixFileMode(locked, mode);

        if (Environment.IsPrivilegedProcess) Assert.Equal(0, Loss());
        else Assert.Throws<UnauthorizedAccessException>(() => Loss());

        File.SetUnixFileMode(locked, before);
        Assert.Equal(whole, File.ReadAllBytes(path));
        Assert.Empty(Directory.GetFiles(folder, "*.damaged-*"));

        int Loss()
        {
            using var anew = Open(path);
            return anew.LastLoss;
        }
    }

    [Fact]
    public async Task Whoever_holds_the_file_for_a_moment_does_not_stop_the_start()
    {
        var path = Filled(3);
        var scanner = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.None);
        var end = Task.Delay(300).ContinueWith(_ => scanner.Dispose(), TaskScheduler.Default);

        using (var anew = Open(path))
            Assert.Equal((3, 0), (anew.Run(documents => documents.Owners<Purse>().Count), anew.LastLoss));

        await end;
    }

    /// <summary>One damaged entry of the log hides all that follow. But whoever plays has to wait while it is emptied.</summary>
    [Theory]
    [InlineData(0.5, 60)]
    [InlineData(3, 300)]
    public void The_log_is_brought_into_the_file_each_minute_or_on_a_slow_disk_more_rarely(double seconds, int pause)
    {
        var time = new SlowClock(seconds);
        using var played = new DocumentStore(Path.Combine(folder, "played.db"), time);
        var last = PlayUntilEmpty();

        Assert.InRange(PlayUntilEmpty() - last, pause - 1, pause + 10);

        double PlayUntilEmpty()
        {
            do played.Run(documents => documents.Edit<Purse>("one").Coins++);
            while (new FileInfo(Path.Combine(folder, "played.db-wal")).Length > 0);
            return time.Now;
        }
    }

    /// <summary>Neither the copy nor the log may take what the next change needs.</summary>
    [Fact]
    public void On_a_disk_that_is_nearly_full_the_game_goes_on()
    {
        var path = Filled(600);
        var size = Taken() + 600_000;
        using var played = new DocumentStore(path, clock, Room);
        played.KeepCopy();
        for (var i = 0; i < 50; i++)
        {
            played.Run(documents => documents.Edit<Purse>("one").Notes = [.. Enumerable.Repeat($"note {i}", 3000)]);
            Assert.InRange(Room(), 200_000, 600_000);
        }

        long Room() => size - Taken();
        long Taken() => new DirectoryInfo(folder).GetFiles().Sum(file => file.Length);
    }

    [Fact]
    public void A_log_never_gets_long()
    {
        for (var i = 0; i < 150; i++)
        {
            store.Run(documents => documents.Edit<Purse>("one").Notes = [.. Enumerable.Repeat($"note {i}", 3000)]);
            Assert.InRange(new FileInfo(Path.Combine(folder, "game.db-wal")).Length, 0, 2_500_000);
        }
    }

    DocumentStore Open(string path) => new(path, clock);

    /// <summary>A closed file with this many purses, some of them on several pages.</summary>
    string Filled(int count, bool isCopied = false)
    {
        var path = Path.Combine(folder, "filled.db");
        using var filled = Open(path);
        filled.Run(documents => Enumerable.Range(0, count).ToList().ForEach(owner =>
        {
            var purse = documents.Edit<Purse>($"owner {owner}.");
            purse.Coins = owner;
            purse.Notes = [.. Enumerable.Repeat($"owner {owner}.", owner % 20 == 7 ? 600 : 20)];
        }));
        if (isCopied)
        {
            filled.Run(documents => documents.Edit<TakenName>("anna").User = Ulid.NewUlid());
            filled.KeepCopy();
        }

        return path;
    }

    /// <summary>What somebody finds who starts the game with this file.</summary>
    (Dictionary<string, int> Coins, int Loss) Reopened(byte[] file, string? copy = null)
    {
        var path = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, Guid.NewGuid().ToString())).FullName, "game.db");
        File.WriteAllBytes(path, file);
        if (copy is not null) File.Copy(copy, path + ".backup");
        using var anew = Open(path);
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

    /// <summary>Moves on by this many seconds each time it is read.</summary>
    sealed class SlowClock(double seconds) : TimeProvider
    {
        public double Now { get; private set; }

        public override long GetTimestamp() => (long)((Now += seconds) * TimestampFrequency);
    }

    sealed class Purse
    {
        public int Coins { get; set; }
        public Dictionary<DayOfWeek, int> Spent { get; set; } = [];
        public List<string> Notes { get; set; } = [];
    }
}
