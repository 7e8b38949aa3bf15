using System.Collections.Concurrent;
using System.Globalization;
using System.Net;

namespace Vesk.Server;

/// <summary>The written pages of the game data, in the reader's language.</summary>
sealed class PageBook(GameWorld world)
{
    /// <summary>Finished pages by name, language and announced event.</summary>
    readonly ConcurrentDictionary<(string, LANG_CODE, Ulid?), string?> ready = new();

    readonly GameData data = world.Options.Data;

    /// <summary>A complete HTML document, or null if there is no such page. Arabic readers get the English one.</summary>
    public string? Html(string page, LANG_CODE language) =>
        ready.GetOrAdd((page, language, world.Operator.Event?.Key), _ => Make(page, (language == LANG_CODE.AR ? LANG_CODE.EN : language).Name()));

    string? Make(string page, string language)
    {
        var body = page switch
        {
            "news" => AllNews(language),
            "events" => Announced(language) + Body(page, language),
            _ => Body(page, language),
        };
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
        Article(Body(item.Page, language), item.Date, language)));

    /// <summary>The operator's event, which comes before the daily and weekly ones.</summary>
    string Announced(string language) => world.Operator.Event is var (_, title, time) ? Article($"<h1>{WebUtility.HtmlEncode(title)}</h1>\n", world.Calendar.DayOf(time), language) : "";

    static string Article(string? body, DateTime date, string language) =>
        $"<article>\n{body}<time>{Day(date, Languages.Culture(language))}</time>\n</article>\n";

    /// <summary>The date in words, without the weekday.</summary>
    static string Day(DateTime date, CultureInfo culture) =>
        date.ToString(culture.DateTimeFormat.LongDatePattern.Replace("dddd", "", StringComparison.Ordinal).Trim(' ', ','), culture);

    string? Body(string page, string language)
    {
        var name = $"pages/{page}.{language}.md";
        if (!data.Has(name)) return null;
        var text = data.Text(name);
        foreach (var (list, entries) in data.Read<Dictionary<string, string[]>>("pages/made-by.json"))
            text = text.Replace($"{{{{{list}}}}}", string.Join('\n', entries.Select(entry => "- " + entry)));
        return Markdown.ToHtml(text);
    }
}
