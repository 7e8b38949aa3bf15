using System.Collections.Concurrent;
using System.Globalization;

namespace Vesk.Server;

/// <summary>The written pages of the game data, in the reader's language.</summary>
sealed class PageBook(GameWorld world)
{
    readonly ConcurrentDictionary<(string, LANG_CODE), string?> ready = new();
    readonly GameData data = world.Options.Data;

    /// <summary>A whole HTML document, or null when there is no such page. There are none in Arabic.</summary>
    public string? Html(string page, LANG_CODE language) =>
        ready.GetOrAdd((page, language), _ => Make(page, (language == LANG_CODE.AR ? LANG_CODE.EN : language).Name()));

    string? Make(string page, string language)
    {
        var body = page == "news" ? AllNews(language) : Body(page, language);
        return body is null ? null : Document(page, language, body);
    }

    /// <param name="body">As HTML.</param>
    public static string Document(string title, string language, string body) => $$"""
        <!doctype html>
        <html lang="{{(language == "zhHant" ? "zh-Hant" : language)}}">
        <head>
        <meta charset="utf-8">
        <meta name="viewport" content="width=device-width">
        <title>{{title}}</title>
        <style>body { max-width: 36rem; margin: 2rem auto; padding: 0 1rem; font: 1rem/1.5 sans-serif; } time { color: #666; }</style>
        </head>
        <body>
        {{body}}</body>
        </html>
        """;

    string AllNews(string language) => string.Concat(world.News.Select(item =>
        $"<article>\n{Body(item.Page, language)}<time>{item.Date.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture)}</time>\n</article>\n"));

    string? Body(string page, string language)
    {
        var name = $"pages/{page}.{language}.md";
        if (!data.Has(name))
            return null;
        var text = data.Text(name);
        foreach (var (list, entries) in data.Read<Dictionary<string, string[]>>("pages/made-by.json"))
            text = text.Replace($"{{{{{list}}}}}", string.Join('\n', entries.Select(entry => "- " + entry)));
        return Markdown.ToHtml(text);
    }
}
