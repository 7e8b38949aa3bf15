using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Vesk.Server;

/// <summary>The SQLite file behind the documents. One thread at a time.</summary>
sealed class DocumentFile : IDisposable
{
    const int Busy = 5;
    const int Corrupt = 11;
    const int Full = 13;

    /// <summary>What SQLite says of any error in a query.</summary>
    const int BadQuery = 1;

    /// <summary>What else it may say of a damaged file: not to be written, unknown format, no database, not to be read.</summary>
    static readonly int[] damage = [8, Corrupt, 24, 26, 266, 8458];

    const string InUse = "documents (type TEXT, owner TEXT, body BLOB, PRIMARY KEY (type, owner)) WITHOUT ROWID";
    const string Aside = "unreadable (type TEXT, owner TEXT, body BLOB)";

    /// <summary>For a server that is just ending.</summary>
    const int SecondsToWait = 3;

    readonly SqliteConnection connection;
    readonly SqliteCommand read;
    readonly SqliteCommand write;
    readonly SqliteCommand remove;
    readonly SqliteCommand putAside;

    /// <summary>The tables are those that we made, so an error in a query is a slip of ours, and nothing that a rescue could mend.</summary>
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

    /// <summary>Whether somebody has got a name here, or a rescue has ended, even if it found nothing.</summary>
    public bool IsUsed =>
        Ask($"SELECT 1 FROM documents WHERE type = '{nameof(TakenName)}' UNION SELECT 1 FROM unreadable WHERE type = 'file'") is not null;

    /// <summary>A number that changes whenever something that can't be read is put aside; 0 before.</summary>
    public int LastLoss() => Ask("SELECT MAX(rowid) FROM unreadable") is long number ? unchecked((int)number) : 0;

    /// <summary>From when that is what a rescue had to take from an older copy, if this was the last loss.</summary>
    public DateTime? AgeOfLastLoss() =>
        Ask("SELECT CASE type WHEN 'file' THEN body END FROM unreadable ORDER BY rowid DESC") is long ticks ? new(ticks, DateTimeKind.Utc) : null;

    /// <summary>Throws an <see cref="InvalidDataException"/> when the document is not the one that was written.</summary>
    public byte[]? Read(DocumentKey key) => Fill(read, key.Type.Name, key.Owner).ExecuteScalar() is byte[] stored
        ? DocumentSeal.Remove(new(key.Type.Name, key.Owner, stored)) ?? throw new InvalidDataException("The document has changed on the disk.")
        : null;

    /// <summary>All or nothing.</summary>
    public void Write(IReadOnlyList<(DocumentKey Key, byte[]? Body)> changes)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var (key, body) in changes)
            Run(transaction, body is null ? Fill(remove, key.Type.Name, key.Owner) : Fill(write, key.Type.Name, key.Owner, DocumentSeal.Add(key.Type.Name, key.Owner, body)));
        transaction.Commit();
    }

    /// <summary>Keeps a document where nobody reads it.</summary>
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

    /// <summary>
    /// Brings what was written into the file itself. Until then it lies in a log, where one damaged entry hides all later ones. If there is
    /// no room, it stays there.
    /// </summary>
    public void EmptyLog()
    {
        try
        {
            // Any other kind leaves the old log behind the new one.
            Ask("PRAGMA wal_checkpoint(TRUNCATE)");
        }
        catch (SqliteException)
        {
            // The next time does both.
        }
    }

    /// <summary>Writes all of it into a new file. A disk may take long for that, so the others only wait until all is in memory.</summary>
    public void CopyTo(string path, Lock gate)
    {
        using var memory = Connection(":memory:");
        memory.Open();
        lock (gate)
            connection.BackupDatabase(memory);
        using var copy = Connection(path);
        memory.BackupDatabase(copy);
    }

    /// <summary>Takes in what a rescue has found.</summary>
    /// <param name="damaged">The file that it was found in.</param>
    /// <param name="age">If some of it had to come from an older copy, from when that is.</param>
    public void TakeOver(IReadOnlyList<DocumentRow> rows, string damaged, DateTime? age)
    {
        // Nothing of the copy may lie beside it, to be lost when it moves.
        Ask("PRAGMA journal_mode = MEMORY");
        using var transaction = connection.BeginTransaction();
        foreach (var row in rows)
            Run(transaction, Fill(write, row.Type, row.Owner, row.Body));

        // By any number players see that this is another loss than the one they were told of.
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

        // Damage that is found later can't be mended without losing what was done since.
        if (Ask("PRAGMA integrity_check(1)") is not "ok" || raw.sqlite3_db_readonly(connection.Handle, "main") != 0) throw Damage();

        // Exclusive: a second server on the same file would know nothing of the first one's changes.
        Ask("PRAGMA locking_mode = EXCLUSIVE");
        Ask("PRAGMA journal_mode = WAL");
        Ask("PRAGMA synchronous = NORMAL");
        Ask("PRAGMA wal_autocheckpoint = 0");

        // All of it, in kilobytes: what was whole at the start is not asked from the disk again.
        Ask("PRAGMA cache_size = -100000");
        Ask($"CREATE TABLE IF NOT EXISTS {InUse}");
        Ask($"CREATE TABLE IF NOT EXISTS {Aside}");

        // Under a name that has changed on the disk, the documents would be taken for missing.
        if (Ask($"SELECT COUNT(*) FROM sqlite_master WHERE (sql = 'CREATE TABLE {InUse}' AND rootpage = 2) OR sql = 'CREATE TABLE {Aside}'") is not 2L)
            throw Damage();
    }

    /// <summary>Sees that each document is the one that was written. Answers those of earlier versions, with the seal of this one.</summary>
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

    /// <summary>Ends the command at once: one that is left to the collector keeps the file open after its end.</summary>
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
