using Kiln;

namespace Vesk.Desktop;

/// <summary>Uses the game as a person does: reads what stands on the screen and presses it.</summary>
public sealed class Visitor(KilnHost host)
{
    const double Patience = 30;

    readonly Waits waits = new();

    public Running Go(Func<Task> way) => waits.Run(way);

    /// <summary>Waits until a text stands on the screen; false if it never does.</summary>
    public async Task<bool> Sees(string text)
    {
        var end = Time.UnscaledNow + Patience;
        await waits.Until(() => Find(text) != null || Time.UnscaledNow > end);
        return Find(text) != null;
    }

    /// <summary>Waits for a text and presses it where it stands.</summary>
    public async Task<bool> Presses(string text)
    {
        if (!await Sees(text)) return false;
        var place = Find(text)!.Rect.ScreenCenter();
        host.Input.PointerDown(InputQueue.Mouse, place);
        await waits.UnscaledSeconds(0.1);
        host.Input.PointerUp(InputQueue.Mouse, place);
        await waits.NextFrame();
        return true;
    }

    /// <summary>Keeps a picture of the screen. Tells what is wrong with it, or null.</summary>
    public string? SaveScreen(string path)
    {
        if (Screen.Capture() is not { } picture) return "There is no picture.";
        File.WriteAllBytes(path, picture.ToPng());
        return IsEmpty(picture) ? "The picture is empty." : null;
    }

    static Label? Find(string text) => Scenes.All<Label>().LastOrDefault(label => label.Text == text);

    static bool IsEmpty(Picture picture)
    {
        var pixels = picture.ToPixels(64, 64);
        for (var i = 4; i < pixels.Length; i++)
            if (pixels[i] != pixels[i % 4]) return false;
        return true;
    }
}
