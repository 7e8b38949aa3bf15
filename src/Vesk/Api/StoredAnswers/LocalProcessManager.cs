namespace Vesk.Api;

/// <summary>
/// For developers: stores the server's answers as files, and lets the game play without the server. Each call has a name; the file of
/// that name answers all of its calls.
/// </summary>
public static class LocalProcessManager
{
    /// <summary>Stores an answer. Without a name, or without an answer, there is nothing to store.</summary>
    public static void Save<T>(string? key, T answer)
    {
        if (string.IsNullOrEmpty(key) || answer == null) return;
        try
        {
            File.WriteAllText(PathOf(key), AnswerText.Write(answer));
        }
        catch (Exception e)
        {
            // The caller still gets the answer.
            Log.Warn($"The answer to {key} could not be stored: {e.Message}");
        }
    }

    public static bool IsExistData(string key) => File.Exists(PathOf(key));

    public static T? Load<T>(string key) => IsExistData(key)
        ? AnswerText.Read<T>(File.ReadAllText(PathOf(key)))
        : throw new FileNotFoundException("LocalProcessError:ローカルキャッシュモードでキャッシュが見つかりませんでした saveKey:" + key);

    /// <summary>The answer to a call without a name is a plain success.</summary>
    internal static T? Answer<T>(string? key) => key != null ? Load<T>(key) : new APIResponse() is T success ? success : default;

    static string PathOf(string key) => Path.Combine(DataFolder.Folder("LocalProcessFile"), key);
}
