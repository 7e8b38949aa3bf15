using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Vesk.Server;

/// <summary>The SQLite file behind the documents. Not thread-safe.</summary>
sealed class DocumentFile : IDisposable
{
    const int Busy = 5;
    const int Corrupt = 11;
    const int Full = 13;

    /// <summary>SQLite's code for any error in a query.</summary>
    const int BadQuery = 1;

    /// <summary>Other codes for a damaged file: read-only, corrupt, bad format, no database, unreadable, corrupt file system.</summary>
    static readonly int[] damage = [8, Corrupt, 24, 26, 266, 8458];

    const string InUse = "documents (type TEXT, owner TEXT, body BLOB, PRIMARY KEY (type, owner)) WITHOUT ROWID";
    const string Aside = "unreadable (type TEXT, owner TEXT, body BLOB)";

    /// <summary>For a server that is still shutting down.</summary>
    const int SecondsToWait = 3;

    readonly SqliteConnection connection;
    readonly SqliteCommand read;
    readonly SqliteCommand write;
    readonly SqliteCommand remove;
    readonly SqliteCommand putAside;

    /// <summary>The tables are the ones we created, so an error in a query is our own mistake, not damage that a rescue could repair.</summary>
    readonly bool hasOurTables;

    public DocumentFile(string path)
    {
        connection = Connection(path);
        read = Command("SELECT body FROM documents WHERE type = $type AND owner = $owner", "$type", "$owner");
        write = Command("INSERT INTO documents VALUES ($type, $owner, $body) ON CONFLICT DO UPDATE SET body = excluded.body", "$type", "$owner", "$body");
        remove = Command("DELETE FROM documents WHERE type = $type AND owner = $owner", "$type", "$owner");
        putAside = Command("INSERT INTO unreadable SELECT * FROM documents WHERE type = $type AND owner = $owner", "$type", "$owner");
        try
        {
            Prepare();
            hasOurTables = true;
            Write(CheckSeals());
        }
        catch (SqliteException e)
        {
            connection.Dispose();
            throw e.SqliteErrorCode switch
            {
                Busy => new IOException($"Another server uses {path}.", e),
                _ when IsDamage(e) => new InvalidDataException($"{path} is damaged.", e),
                _ => e,
            };
        }
    }

    /// <summary>Whether a user has a name here, or a rescue was completed, even one that found nothing.</summary>
    public bool IsUsed =>
        Ask($"SELECT 1 FROM documents WHERE type = '{nameof(TakenName)}' UNION SELECT 1 FROM unreadable WHERE type = 'file'") is not null;

    /// <summary>A number that changes whenever unreadable data is put aside; 0 if that never happened.</summary>
    public int LastLoss() => Ask("SELECT MAX(rowid) FROM unreadable") is long number ? unchecked((int)number) : 0;

    /// <summary>The date of the older copy from which a rescue took data, if that was the last loss.</summary>
    public DateTime? AgeOfLastLoss() =>
        Ask("SELECT CASE type WHEN 'file' THEN body END FROM unreadable ORDER BY rowid DESC") is long ticks ? new(ticks, DateTimeKind.Utc) : null;

    /// <summary>Throws an <see cref="InvalidDataException"/> when the document is not the one that was written.</summary>
    public byte[]? Read(DocumentKey key) => Fill(read, key.Type.Name, key.Owner).ExecuteScalar() is byte[] stored
        ? DocumentSeal.Remove(new(key.Type.Name, key.Owner, stored)) ?? throw new InvalidDataException("The document has changed on the disk.")
        : null;

    /// <summary>Writes all or nothing.</summary>
    public void Write(IReadOnlyList<(DocumentKey Key, byte[]? Body)> changes)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var (key, body) in changes)
            Run(transaction, body is null ? Fill(remove, key.Type.Name, key.Owner) : Fill(write, key.Type.Name, key.Owner, DocumentSeal.Add(key.Type.Name, key.Owner, body)));
        transaction.Commit();
    }

    /// <summary>Moves a document to where nobody reads it.</summary>
    public void PutAside(DocumentKey key)
    {
        using var transaction = connection.BeginTransaction();
        Run(transaction, Fill(putAside, key.Type.Name, key.Owner));
        Run(transaction, Fill(remove, key.Type.Name, key.Owner));
        transaction.Commit();
    }

    public IReadOnlyList<string> Owners(string type)
    {
        using var command = Fill(Command("SELECT owner FROM documents WHERE type = $type ORDER BY owner", "$type"), type);
        using var rows = command.ExecuteReader();
        var owners = new List<string>();
        while (rows.Read())
            owners.Add(rows.GetString(0));
        return owners;
    }

    /// <summary>Moves changes from the log into the file, if there is room. In the log, one damaged entry hides all later ones.</summary>
    public void Checkpoint()
    {
        try
        {
            // Other modes leave old entries behind the new ones in the log.
            Ask("PRAGMA wal_checkpoint(TRUNCATE)");
        }
        catch (SqliteException)
        {
            // The next call moves it all.
        }
    }

    /// <summary>Copies everything into a new file. The disk may be slow, so others only wait until it is all in memory.</summary>
    public void CopyTo(string path, Lock gate)
    {
        using var memory = Connection(":memory:");
        memory.Open();
        lock (gate)
            connection.BackupDatabase(memory);
        using var copy = Connection(path);
        memory.BackupDatabase(copy);
    }

    /// <summary>Stores what a rescue has found.</summary>
    /// <param name="damaged">The file it came from.</param>
    /// <param name="age">The date of the older copy, if some of it came from there.</param>
    public void TakeOver(IReadOnlyList<DocumentRow> rows, string damaged, DateTime? age)
    {
        // Nothing may be left in a log beside the file, which would be lost on moving.
        Ask("PRAGMA journal_mode = MEMORY");
        using var transaction = connection.BeginTransaction();
        foreach (var row in rows)
            Run(transaction, Fill(write, row.Type, row.Owner, row.Body));

        // A random id, so it differs from the last loss that players were told of.
        using var note = Fill(
            Command("INSERT INTO unreadable (rowid, type, owner, body) VALUES (1 + abs(random() % 1000000000), 'file', $path, $age)", "$path", "$age"),
            damaged,
            (object?)age?.Ticks ?? DBNull.Value);
        Run(transaction, note);
        transaction.Commit();
    }

    public void Dispose() => connection.Dispose();

    void Prepare()
    {
        connection.Open();

        // Damage found later can't be repaired without losing everything done since.
        if (Ask("PRAGMA integrity_check(1)") is not "ok" || raw.sqlite3_db_readonly(connection.Handle, "main") != 0) throw Damage();

        // Exclusive: a second server on the same file would know nothing of the first one's changes.
        Ask("PRAGMA locking_mode = EXCLUSIVE");
        Ask("PRAGMA journal_mode = WAL");
        Ask("PRAGMA synchronous = NORMAL");
        Ask("PRAGMA wal_autocheckpoint = 0");

        // Large enough for everything, in kilobytes, so intact data isn't read from the disk again.
        Ask("PRAGMA cache_size = -100000");
        Ask($"CREATE TABLE IF NOT EXISTS {InUse}");
        Ask($"CREATE TABLE IF NOT EXISTS {Aside}");

        // If a table's name had changed on the disk, its documents would seem to be missing.
        if (Ask($"SELECT COUNT(*) FROM sqlite_master WHERE (sql = 'CREATE TABLE {InUse}' AND rootpage = 2) OR sql = 'CREATE TABLE {Aside}'") is not 2L)
            throw Damage();
    }

    /// <summary>Checks that no document has changed on the disk. Returns those sealed by earlier versions, with a new seal.</summary>
    List<DocumentRow> CheckSeals()
    {
        var anew = new List<DocumentRow>();
        using var all = Command("SELECT type, owner, body FROM documents");
        using var rows = all.ExecuteReader();
        while (rows.Read())
        {
            if (rows[0] is not string type || rows[1] is not string owner || rows[2] is not byte[] body || DocumentSeal.Remove(new(type, owner, body)) is not { } document)
                throw Damage();
            var row = new DocumentRow(type, owner, DocumentSeal.Add(type, owner, document));
            if (!row.Body.AsSpan().SequenceEqual(body)) anew.Add(row);
        }

        return anew;
    }

    void Write(List<DocumentRow> rows)
    {
        try
        {
            using var transaction = connection.BeginTransaction();
            foreach (var row in rows)
                Run(transaction, Fill(write, row.Type, row.Owner, row.Body));
            transaction.Commit();
        }
        catch (SqliteException e) when (e.SqliteErrorCode == Full)
        {
            // They can be read as they are.
        }
    }

    bool IsDamage(SqliteException e) =>
        damage.Contains(e.SqliteErrorCode) || damage.Contains(e.SqliteExtendedErrorCode) || (e.SqliteErrorCode == BadQuery && !hasOurTables);

    static SqliteConnection Connection(string path) =>
        new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = SecondsToWait }.ToString());

    static SqliteException Damage() => new("The file is damaged.", Corrupt);

    static SqliteCommand Fill(SqliteCommand command, params object[] values)
    {
        for (var i = 0; i < values.Length; i++)
            command.Parameters[i].Value = values[i];
        return command;
    }

    static void Run(SqliteTransaction transaction, SqliteCommand command)
    {
        command.Transaction = transaction;
        command.ExecuteNonQuery();
    }

    /// <summary>Disposes the command at once: left to the garbage collector, it would keep the file open.</summary>
    object? Ask(string text)
    {
        using var command = Command(text);
        return command.ExecuteScalar();
    }

    SqliteCommand Command(string text, params string[] parameters)
    {
        var command = connection.CreateCommand();
        command.CommandText = text;
        foreach (var name in parameters)
            command.Parameters.Add(new SqliteParameter { ParameterName = name });
        return command;
    }
}
