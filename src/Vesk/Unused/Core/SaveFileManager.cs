using System.Text;
using System.Text.Json;

namespace Vesk;

/// <summary>The player's keys in an enciphered file of their own.</summary>
public static class SaveFileManager
{
    const string FileName = "PlayerData.json";

    public enum Keys
    {
        UserKey = 0,
        TerminalKey = 1
    }

    static string FilePath => DataFolder.File(Crypt.FileNameFor(FileName));

    public static string GetValue(Keys key)
    {
        var player = FileLoad();
        return key switch
        {
            Keys.UserKey => player.UserKey,
            Keys.TerminalKey => player.TerminalKey,
            _ => ""
        };
    }

    public static void SetValue(Keys key, string value)
    {
        var player = FileLoad();
        if (key == Keys.UserKey) player.UserKey = value;
        if (key == Keys.TerminalKey) player.TerminalKey = value;
        FileWrite(player);
    }

    /// <summary>Makes the file if there is none. One that can't be read fails, so that nobody writes over it.</summary>
    static PlayerData FileLoad()
    {
        if (!File.Exists(FilePath)) FileWrite(new());
        return JsonSerializer.Deserialize<PlayerData>(Crypt.Decrypt(File.ReadAllText(FilePath)))!;
    }

    static void FileWrite(PlayerData player) => SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(Crypt.Encrypt(JsonSerializer.Serialize(player))));
}
