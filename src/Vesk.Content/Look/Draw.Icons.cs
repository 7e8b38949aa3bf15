/*
 * Finds line icons by name in the tokens, keeps their parsed paths and paints them in two colours.
 * PaintIcon also serves the other paintings of this class, so its shapes are shared and must not
 * be changed or disposed by a caller.
 */
using System.Collections.Concurrent;
using System.Text.Json;
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

public static partial class Draw
{
    const float IconGrid = 24;

    /// <summary>
    /// Null is kept too, so an unknown name is looked up in the tokens once and not at every
    /// painting.
    /// </summary>
    static readonly ConcurrentDictionary<string, IconShape?> icons = new();

    /// <summary>One of the line icons; an unknown name shows a question mark.</summary>
    /// <param name="line">Dark on light surfaces if left out.</param>
    /// <param name="accent">Its one solid part.</param>
    public static Picture Icon(string name, float size = 60, Color? line = null, Color? accent = null)
    {
        // Resolved before the key is made, so that a colour left out and the same colour given
        // share one key.
        var (lineColor, accentColor) = (line ?? Palette.TextOnLight, accent ?? Palette.Turf500);
        return Keep((name, size, lineColor, accentColor), size, size, 0, (canvas, area) => PaintIcon(canvas, area, name, lineColor, accentColor));
    }

    internal static void PaintIcon(SKCanvas canvas, SKRect area, string name, Color line, Color accent)
    {
        var icon = IconOf(name);
        canvas.Save();
        canvas.Fit(area, IconGrid, IconGrid);
        if (icon.Solid != null) canvas.Fill(icon.Solid, accent);
        if (icon.Line != null) canvas.Line(icon.Line, 2, line);
        canvas.Restore();
    }

    static IconShape IconOf(string name)
    {
        if (icons.GetOrAdd(name, static name => IconShape.Read(name)) is { } icon) return icon;
        Log.Warn($"There is no icon \"{name}\".");
        // The tokens must contain "help", because PaintIcon reads the result without a check for
        // null.
        return icons.GetOrAdd("help", static name => IconShape.Read(name))!;
    }

    sealed record IconShape(SKPath? Solid, SKPath? Line)
    {
        public static IconShape? Read(string name)
        {
            // A name under "icon" wins over the same name under "skill".
            if (!Tokens.At("icon").TryGetProperty(name, out var icon) && !Tokens.At("skill").TryGetProperty(name, out icon)) return null;
            var solid = Part(icon, "solid");
            // With even-odd filling, an outline inside another cuts a hole.
            if (solid != null) solid.FillType = SKPathFillType.EvenOdd;
            return new(solid, Part(icon, "line"));
        }

        static SKPath? Part(JsonElement icon, string name) => icon.TryGetProperty(name, out var path) ? SKPath.ParseSvgPathData(path.GetString()) : null;
    }

}
