using System.Text.Json;
using Vesk.Town;

namespace Vesk.Desktop;

/// <summary>What the game calls itself. The window needs it before the texts are loaded, so only its line of them is read.</summary>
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
