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

    public DocumentFile(string path)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = SecondsToWait }.ToString());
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
    }

    /// <summary>Opens the file, or a new one when it is damaged. The old one then stays beside it; its path is answered.</summary>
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
            foreach (var part in new[] { "", "-wal", "-shm" }.Where(part => File.Exists(path + part)))
                File.Move(path + part, $"{path}.damaged-{number}{part}");
            return (new(path), $"{path}.damaged-{number}");
        }
    }

    public byte[]? Read(DocumentKey key) => (byte[]?)Fill(read, key.Type.Name, key.Owner).ExecuteScalar();

    /// <summary>All or nothing.</summary>
    public void Write(IReadOnlyList<(DocumentKey Key, byte[]? Body)> changes)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var (key, body) in changes)
        {
            var command = body is null ? Fill(remove, key.Type.Name, key.Owner) : Fill(write, key.Type.Name, key.Owner, body);
            command.Transaction = transaction;
            command.ExecuteNonQuery();
        }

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
    }

    static SqliteCommand Fill(SqliteCommand command, params object[] values)
    {
        for (var i = 0; i < values.Length; i++)
            command.Parameters[i].Value = values[i];
        return command;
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
