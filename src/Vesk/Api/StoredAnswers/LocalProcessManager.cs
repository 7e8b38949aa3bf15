using Kiln;
using Vesk.Contract;

namespace Vesk.Api;

/// <summary>For developers: answers of the server as files, to play without it. Each call has its own name.</summary>
public static class LocalProcessManager
{
    public static void Save<T>(string key, T answer)
    {
        try
        {
            File.WriteAllText(PathOf(key), AnswerText.Write(answer));
        }
        catch (Exception e)
        {
            // The answer itself is good: whoever asked shall have it.
            Log.Warn($"The answer to {key} could not be stored: {e.Message}");
        }
    }

    public static T? Load<T>(string key) => IsExistData(key)
        ? AnswerText.Read<T>(File.ReadAllText(PathOf(key)))
        : throw new FileNotFoundException("LocalProcessError:ローカルキャッシュモードでキャッシュが見つかりませんでした saveKey:" + key);

    public static bool IsExistData(string key) => File.Exists(PathOf(key));

    static string PathOf(string key) => Path.Combine(DataFolder.Folder("LocalProcessFile"), key);
}
