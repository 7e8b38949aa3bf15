using SkiaSharp;

namespace Kiln;

/// <summary>The game's fonts by name. Set them up once, before the first text.</summary>
public static class Fonts
{
    static readonly Dictionary<string, Font> fonts = [];
    static readonly Dictionary<string, TextFace> files = [];
    static readonly Lock guard = new();
    static Font? standIn;
    static string language = "en";

    /// <summary>The game's language, such as "ja" or "zh-TW". It decides which fallback comes first and which forms characters take.</summary>
    public static string Language
    {
        get => language;
        set
        {
            if (language == value) return;
            lock (guard)
            {
                language = value;
                foreach (var font in fonts.Values) font.LanguageChanged();
                Version++;
            }
            Shaping.Forget();
        }
    }

    /// <summary>Grows when texts must be measured again.</summary>
    internal static int Version { get; private set; }

    /// <param name="file">Has most characters.</param>
    /// <param name="fallbacks">Tried in turn for characters that the others lack.</param>
    public static Font Add(string name, string file, float lineHeight, float eastAsianLineHeight = 0, params ReadOnlySpan<FontFallback> fallbacks)
    {
        lock (guard)
        {
            var faces = new (TextFace, string?)[fallbacks.Length];
            for (var i = 0; i < faces.Length; i++) faces[i] = (Open(fallbacks[i].File), fallbacks[i].FirstIn);
            var font = new Font(Open(file), faces) { LineHeight = lineHeight, EastAsianLineHeight = eastAsianLineHeight };
            fonts[name] = font;
            Version++;
            return font;
        }
    }

    /// <summary>The font with that name. If there is none, that is logged and another font takes its place.</summary>
    public static Font Get(string name)
    {
        lock (guard)
        {
            if (fonts.TryGetValue(name, out var font)) return font;
            if (fonts.Count > 0) Log.Warn($"There is no font \"{name}\".");
            return fonts[name] = fonts.Values.FirstOrDefault() ?? (standIn ??= new(new(SKTypeface.Default), []));
        }
    }

    public static bool Has(string name)
    {
        lock (guard) return fonts.ContainsKey(name);
    }

    static TextFace Open(string file)
    {
        if (files.TryGetValue(file, out var face)) return face;
        var typeface = SKTypeface.FromFile(file) ?? throw new FileNotFoundException($"There is no font file {file}.", file);
        return files[file] = new(typeface);
    }
}

/// <param name="FirstIn">Takes precedence over the other fallbacks in languages that start with this, such as "zh".</param>
public readonly record struct FontFallback(string File, string? FirstIn = null);
