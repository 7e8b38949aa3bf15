using Microsoft.Data.Sqlite;

namespace Vesk.Server;

/// <summary>The SQLite file behind the documents. One thread at a time.</summary>
sealed class DocumentFile : IDisposable
{
    const int Busy = 5;
    const int Corrupt = 11;
    const int NoDatabase = 26;

    /// <summary>For a server that is just ending.</summary>
    const int SecondsToWait = 3;

    readonly SqliteConnection connection;
    readonly SqliteCommand read;
    readonly SqliteCommand write;
    readonly SqliteCommand remove;
    readonly SqliteCommand putAside;

    public DocumentFile(string path)
    {
        connection = Connect(path);
        try
        {
            Prepare();
        }
        catch (SqliteException e)
        {
            connection.Dispose();
            throw e.SqliteErrorCode switch
            {
                Busy => new IOException($"Another server uses {path}.", e),
                Corrupt or NoDatabase => new InvalidDataException($"{path} is damaged.", e),
                _ => e,
            };
        }

        read = Command("SELECT body FROM documents WHERE type = $type AND owner = $owner", "$type", "$owner");
        write = Command("INSERT INTO documents VALUES ($type, $owner, $body) ON CONFLICT DO UPDATE SET body = excluded.body", "$type", "$owner", "$body");
        remove = Command("DELETE FROM documents WHERE type = $type AND owner = $owner", "$type", "$owner");
        putAside = Command("INSERT INTO unreadable SELECT * FROM documents WHERE type = $type AND owner = $owner", "$type", "$owner");
    }

    /// <summary>Whether somebody has got a name here, or a rescue has ended, even if it found nothing.</summary>
    public bool IsUsed =>
        Ask($"SELECT 1 FROM documents WHERE type = '{nameof(TakenName)}' UNION SELECT 1 FROM unreadable WHERE type = 'file'") is not null;

    /// <summary>So often something was put aside because it could not be read.</summary>
    public int CountLosses() => Convert.ToInt32(Ask("SELECT COUNT(*) FROM unreadable"));

    /// <summary>Throws an <see cref="InvalidDataException"/> when the document is not the one that was written.</summary>
    public byte[]? Read(DocumentKey key) => Fill(read, key.Type.Name, key.Owner).ExecuteScalar() is byte[] stored ? DocumentSeal.Remove(stored) : null;

    /// <summary>All or nothing.</summary>
    public void Write(IReadOnlyList<(DocumentKey Key, byte[]? Body)> changes)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var (key, body) in changes)
            Run(transaction, body is null ? Fill(remove, key.Type.Name, key.Owner) : Fill(write, key.Type.Name, key.Owner, DocumentSeal.Add(body)));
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

    /// <summary>Copies a damaged file's documents from both ends, as far as the damage lets itself be reached.</summary>
    public void TakeOver(string damaged)
    {
        // Nothing of the copy may lie beside it, to be lost when it moves.
        Ask("PRAGMA journal_mode = MEMORY");
        using var transaction = connection.BeginTransaction();
        foreach (var order in new[] { "type, owner", "type DESC, owner DESC" })
        {
            foreach (var row in ReadUntilDamage(damaged, order))
                Run(transaction, Fill(write, row));
        }

        using var note = Fill(Command("INSERT INTO unreadable VALUES ('file', $path, NULL)", "$path"), damaged);
        Run(transaction, note);
        transaction.Commit();
    }

    public void Dispose() => connection.Dispose();

    static SqliteConnection Connect(string path) =>
        new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = SecondsToWait }.ToString());

    void Prepare()
    {
        connection.Open();

        // Damage that is found later can't be mended without losing what was done since.
        if (Ask("PRAGMA quick_check(1)") is not "ok")
            throw new SqliteException("The file is damaged.", Corrupt);

        // Exclusive: a second server on the same file would know nothing of the first one's changes.
        Ask("PRAGMA locking_mode = EXCLUSIVE");
        Ask("PRAGMA journal_mode = WAL");
        Ask("PRAGMA synchronous = NORMAL");
        Ask("CREATE TABLE IF NOT EXISTS documents (type TEXT, owner TEXT, body BLOB, PRIMARY KEY (type, owner)) WITHOUT ROWID");
        Ask("CREATE TABLE IF NOT EXISTS unreadable (type TEXT, owner TEXT, body BLOB)");
    }

    static IEnumerable<object[]> ReadUntilDamage(string damaged, string order)
    {
        using var old = Connect(damaged);
        using var command = old.CreateCommand();
        command.CommandText = $"SELECT type, owner, body FROM documents ORDER BY {order}";
        SqliteDataReader? rows = null;
        while (Next() is { } row)
            yield return row;

        object[]? Next()
        {
            try
            {
                if (rows is null)
                {
                    old.Open();
                    rows = command.ExecuteReader();
                }

                return rows.Read() ? [rows[0], rows[1], rows[2]] : null;
            }
            catch (SqliteException)
            {
                // The rest is reached from the other end, or not at all.
                return null;
            }
        }
    }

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
