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

    /// <summary>
    /// Opens the file, or a new one with all that can still be read when it is damaged. The old one then stays beside it; its path is
    /// answered.
    /// </summary>
    public static (DocumentFile File, string? Damaged) Open(string path)
    {
        try
        {
            return (new(path), null);
        }
        catch (InvalidDataException)
        {
            var number = 1;
            while (File.Exists($"{path}.damaged-{number}"))
                number++;
            var damaged = $"{path}.damaged-{number}";
            foreach (var part in new[] { "", "-wal", "-shm" }.Where(part => File.Exists(path + part)))
                File.Move(path + part, damaged + part);
            var file = new DocumentFile(path);
            file.TakeOver(damaged);
            return (file, damaged);
        }
    }

    /// <summary>So often something was put aside because it could not be read.</summary>
    public int CountLosses() => Convert.ToInt32(Command("SELECT COUNT(*) FROM unreadable").ExecuteScalar());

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

    public void Dispose() => connection.Dispose();

    static SqliteConnection Connect(string path) =>
        new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = SecondsToWait }.ToString());

    void Prepare()
    {
        connection.Open();

        // Damage that is found later can't be mended without losing what was done since.
        if (Command("PRAGMA quick_check(1)").ExecuteScalar() is not "ok")
            throw new SqliteException("The file is damaged.", Corrupt);

        // Exclusive: a second server on the same file would know nothing of the first one's changes.
        Command("PRAGMA locking_mode = EXCLUSIVE").ExecuteNonQuery();
        Command("PRAGMA journal_mode = WAL").ExecuteNonQuery();
        Command("PRAGMA synchronous = NORMAL").ExecuteNonQuery();
        Command("CREATE TABLE IF NOT EXISTS documents (type TEXT, owner TEXT, body BLOB, PRIMARY KEY (type, owner)) WITHOUT ROWID").ExecuteNonQuery();
        Command("CREATE TABLE IF NOT EXISTS unreadable (type TEXT, owner TEXT, body BLOB)").ExecuteNonQuery();
    }

    /// <summary>Copies a damaged file's documents from both ends, as far as the damage lets itself be reached.</summary>
    void TakeOver(string damaged)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var order in new[] { "type, owner", "type DESC, owner DESC" })
        {
            try
            {
                using var old = Connect(damaged);
                old.Open();
                using var command = old.CreateCommand();
                command.CommandText = $"SELECT type, owner, body FROM documents ORDER BY {order}";
                using var rows = command.ExecuteReader();
                while (rows.Read())
                    Run(transaction, Fill(write, rows[0], rows[1], rows[2]));
            }
            catch (SqliteException)
            {
                // The rest is reached from the other end, or not at all.
            }
        }

        Run(transaction, Fill(Command("INSERT INTO unreadable VALUES ('file', $path, NULL)", "$path"), damaged));
        transaction.Commit();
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

    SqliteCommand Command(string text, params string[] parameters)
    {
        var command = connection.CreateCommand();
        command.CommandText = text;
        foreach (var name in parameters)
            command.Parameters.Add(new SqliteParameter { ParameterName = name });
        return command;
    }
}
