using System.Text.Json;
using Vesk.Town;

namespace Vesk.Desktop;

/// <summary>The game's name. The window needs it before the texts are loaded, so only that one line of the file is parsed.</summary>
static class GameName
{
    const string Id = "\"Label_Game_Name\"";

    public static string Read()
    {
        using var texts = new StreamReader(GameData.Installed.Open("texts/texts.json"));
        while (texts.ReadLine() is { } line)
            if (line.Contains(Id, StringComparison.Ordinal))
                return JsonDocument.Parse(line.Trim().TrimEnd(',')).RootElement.GetProperty("en").GetString()!;
        return "Vesk";
    }
}
