using Kiln;

namespace Vesk.Content;

/// <summary>The huge words of results and kick-offs, in each language.</summary>
static class TextPictures
{
    /// <summary>Keeps the words readable over white shirts and the goal's net.</summary>
    const float Rim = 0.03f;

    /// <param name="name">"German/Text_Win"</param>
    public static Picture? Image(string name)
    {
        if (name.Split('/') is not [var language, var image]) return null;
        var script = language == "Chinese" ? Script.DisplayChinese : Script.Display;
        return image switch
        {
            "Text_Win" => Banner("Label_Result_Win", true),
            "Text_Lose" => Banner("Label_Result_Lose", false),
            "Text_Goal" => Banner("Label_Result_Goal", true),
            "KickOff" => Banner("Label_Result_KickOff", true),
            "giant_killing" => Words.Get("Label_Result_GiantKilling", language) is { } text ? Plate(text, script) : null,
            _ => null
        };

        Picture? Banner(string id, bool won) => Words.Get(id, language) is not { } word ? null : SkiaPictures.Draw(
            new((Lettering.Measure(word, 1, script) + 0.2f) * 300, 300), (canvas, area) => Draw.PaintBanner(canvas, area, word, script, won, Rim), overhang: 30);
    }

    /// <summary>On a plate, because it is an honour and not the result.</summary>
    static Picture Plate(string text, Script script) => SkiaPictures.Draw(new(Lettering.Measure(text, 48, script) + 84, 84), (canvas, area) =>
    {
        var plate = area.Inset(4);
        Draw.Plate(Palette.Flare500, area.Height * 0.24f, 4).PaintOn(canvas, plate);
        Lettering.Paint(canvas, plate.Inset(area.Height * 0.2f), text, area.Height * 0.57f, Palette.Chalk0, script: script);
    }, Shadow.Plate.Reach);
}
