/*
 * Checks both sides of log damage: a lost sector must be noticed and most documents rescued, and
 * logs that SQLite itself leaves behind must not count as broken. Each test writes a database,
 * copies it with its log while it is still open, then works on the copies. The folder belongs to
 * one test instance and goes with it in Dispose.
 */
using System.Text;
using Microsoft.Data.Sqlite;

namespace Vesk.Server.Tests.Store;

public sealed class WriteAheadLogTests : IDisposable
{
    /// <summary>
    /// In SQLite's log each frame is a 24-byte header and one page, here of 4096 bytes.
    /// </summary>
    const int FrameSize = 24 + 4096;

    readonly string folder = Directory.CreateTempSubdirectory("vesk-log-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Whatever_sector_of_a_killed_games_log_is_lost_what_follows_is_there()
    {
        var killed = Path.Combine(folder, "killed.db");
        using (var file = new DocumentFile(Path.Combine(folder, "game.db")))
        {
            for (var round = 0; round < 3; round++)
            {
                for (var owner = 0; owner < 6; owner++)
                    file.Write([(Key(owner), Body(owner, round))]);
            }

            // Copied before the file is closed, because SQLite normally moves the log into the
            // database and deletes it when the last connection closes.
            CopyTo(killed);
        }

        var log = File.ReadAllBytes(killed + "-wal");

        // The last frame can't be told from one that was never finished.
        for (var sector = 0; sector < log.Length - FrameSize - 512; sector += 512)
        {
            var damaged = log.ToArray();
            Array.Clear(damaged, sector, 512);
            // A sector that was all zeros already is unchanged by clearing, so there would be no
            // damage to find.
            if (damaged.AsSpan().SequenceEqual(log)) continue;
            var path = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, $"{sector}")).FullName, "game.db");
            File.Copy(killed, path);
            File.WriteAllBytes(path + "-wal", damaged);

            var (rescued, put) = DocumentRescue.Open(path);
            using (rescued)
            {
                // The old files must have been put aside under the first free number, and the loss
                // recorded.
                Assert.Equal((path + ".damaged-1", true), (put, rescued.LastLoss() != 0));
                // Only bodies of round 2, the last one written, count. Up to two owners may have
                // fallen back to an older round, but the next assertion wants all six present.
                var last = Enumerable.Range(0, 6).Count(owner => rescued.Read(Key(owner)) is { } body && body.AsSpan().SequenceEqual(Body(owner, 2)));
                Assert.True(last >= 4, $"With sector {sector / 512} of {log.Length / 512} only {last} are as they were.");
                Assert.Equal(6, rescued.Owners(nameof(Purse)).Count);
            }
        }
    }

    /// <summary>Nothing of this is damage.</summary>
    [Theory]
    [InlineData("unfinished")]
    [InlineData("unfinished, gone on")]
    [InlineData("begun anew")]
    [InlineData("empty")]
    public void A_log_as_SQLite_leaves_it_is_whole(string state)
    {
        var path = Path.Combine(folder, "game.db");
        var killed = Path.Combine(folder, "killed.db");
        using (var file = Open(path))
        {
            // With room for only two pages in the cache, SQLite has to write pages of an open
            // transaction to the log before any commit.
            Run(file, "PRAGMA journal_mode = WAL; PRAGMA cache_size = 2; CREATE TABLE notes (text TEXT); INSERT INTO notes VALUES ('one')");
            // After the checkpoint the next insert writes from the start of the log again, so old
            // frames remain behind the new one. The other states leave a transaction without a
            // commit.
            if (state == "begun anew")
                Run(file, "INSERT INTO notes VALUES (hex(zeroblob(30000))); PRAGMA wal_checkpoint; INSERT INTO notes VALUES ('two')");
            else Run(file, "BEGIN; INSERT INTO notes VALUES (hex(zeroblob(30000))); INSERT INTO notes VALUES (hex(zeroblob(30000)))");
            CopyTo(killed);
        }

        if (state == "empty") File.WriteAllBytes(killed + "-wal", []);
        if (state == "unfinished, gone on")
        {
            using var next = Open(killed);
            // SQLite skips the uncommitted frames when it opens the copy and writes this row over
            // the first of them. The rest stay behind it.
            Run(next, "INSERT INTO notes VALUES ('two')");
            path = killed;
            killed = Path.Combine(folder, "again.db");
            File.Copy(path, killed);
            File.Copy(path + "-wal", killed + "-wal");
        }

        // Each blob is 60000 characters as hex, about 15 pages, so a log of ten frames or fewer
        // would mean the state was never produced.
        Assert.True(state == "empty" || new FileInfo(killed + "-wal").Length > 10 * FrameSize);
        Assert.False(WriteAheadLog.IsBroken(killed));
    }

    static DocumentKey Key(int owner) => new(typeof(Purse), $"owner {owner}");

    /// <summary>Every second one is too long for its page.</summary>
    static byte[] Body(int owner, int round) =>
        Encoding.UTF8.GetBytes($$"""{"Text":"{{new string((char)('a' + owner), owner % 2 == 0 ? 900 : 2400)}}","Round":{{round}}}""");

    /// <summary>The files as a killed process leaves them.</summary>
    void CopyTo(string path)
    {
        File.Copy(Path.Combine(folder, "game.db"), path);
        File.Copy(Path.Combine(folder, "game.db-wal"), path + "-wal");
    }

    static SqliteConnection Open(string path)
    {
        // Without pooling, disposing really closes the file, so its folder can be deleted.
        var file = new SqliteConnection($"Data Source={path};Pooling=False");
        file.Open();
        return file;
    }

    static void Run(SqliteConnection file, string text)
    {
        using var command = file.CreateCommand();
        command.CommandText = text;
        command.ExecuteNonQuery();
    }

    sealed class Purse;
}
