using Kiln;
using Vesk.Town;

namespace Vesk;

/// <summary>The game's fonts: "Display" for what is seen, "Regular" and "Bold" for what is read.</summary>
public static class GameFonts
{
    static readonly Lazy<bool> open = new(Add);

    /// <summary>Reads the files once a process. The first text does it too, but a start can do it earlier, on any thread.</summary>
    public static void Open() => _ = open.Value;

    static bool Add()
    {
        var folder = Path.Combine(GameData.Installed.Folder, "look", "fonts");
        FontFallback[] regular = [new(File("Japanese-Regular")), new(File("ChineseTraditional-Regular"), FirstIn: "zh")];
        FontFallback[] bold = [new(File("Japanese-Bold")), new(File("ChineseTraditional-Bold"), FirstIn: "zh")];
        Fonts.Add("Regular", File("Text-Regular"), 1.34f, 1.5f, regular).Bold = Fonts.Add("Bold", File("Text-Bold"), 1.34f, 1.5f, bold);
        Fonts.Add("Display", File("Display"), 1.08f, 0, bold);
        return true;

        string File(string name) => Path.Combine(folder, name + ".ttf");
    }
}
