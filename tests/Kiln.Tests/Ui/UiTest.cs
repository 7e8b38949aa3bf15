/*
 * Gives UI tests a scene with one canvas, plus helpers that place components on it and write
 * pictures to disk. The constructor registers the fonts if "Regular" is unknown, sets the language
 * and builds the canvas, which Put takes as parent unless it is given another. Both the fonts and
 * the output folder are found from Root.
 */
using System.Runtime.CompilerServices;

namespace Kiln.Tests;

/// <summary>A canvas to put things on, and the game's fonts.</summary>
public abstract class UiTest : HostedTest
{
    protected UiTest()
    {
        if (!Fonts.Has("Regular")) AddFonts();
        // The language is static, so it is set for each test, whatever the test before left there.
        Fonts.Language = "en";
        Canvas = Scene.Add(Actor.WithRect("Canvas")).Add(new Canvas());
    }

    protected Canvas Canvas { get; }

    /// <summary>Puts something in the middle of the canvas, or this far from it.</summary>
    protected T Put<T>(T component, float width, float height, float x = 0, float y = 0, Actor? parent = null) where T : Component
    {
        var actor = Actor.WithRect(typeof(T).Name, rect => rect.Place(new(0.5f), new(x, y), new(width, height)));
        actor.Add(component);
        actor.SetParent(parent ?? Canvas.Actor);
        return component;
    }

    protected static void Save(Picture picture, string name)
    {
        var folder = Path.Combine(Root, "artifacts", "ui");
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(Path.Combine(folder, name + ".png"), picture.ToPng());
    }

    protected static string Root { get; } = FindRoot();

    /// <summary>
    /// The compiler fills in the path of this source file, since Root's initializer calls without
    /// an argument. From there the search climbs until a folder holds data/look, and throws once
    /// there is no parent left.
    /// </summary>
    static string FindRoot([CallerFilePath] string here = "")
    {
        var folder = Path.GetDirectoryName(here)!;
        while (!Directory.Exists(Path.Combine(folder, "data", "look"))) folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("data/look");
        return folder;
    }

    static void AddFonts()
    {
        var folder = Path.Combine(Root, "data", "look", "fonts");
        string File(string name) => Path.Combine(folder, name + ".ttf");
        FontFallback[] regular = [new(File("Japanese-Regular")), new(File("ChineseTraditional-Regular"), FirstIn: "zh")];
        FontFallback[] bold = [new(File("Japanese-Bold")), new(File("ChineseTraditional-Bold"), FirstIn: "zh")];
        // Add returns the font, so the bold face can be hung on the regular one at once.
        Fonts.Add("Regular", File("Text-Regular"), 1.34f, 1.5f, regular).Bold = Fonts.Add("Bold", File("Text-Bold"), 1.34f, 1.5f, bold);
        Fonts.Add("Display", File("Display"), 1.08f, 0, bold);
    }
}
