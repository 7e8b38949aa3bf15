/*
 * Answers plain GET requests with HTML pages, JSON and PNG pictures. Map ties each address to a
 * handler; the handlers build a byte array or null and leave the response to Send, which turns
 * null into a 404. Signing in spans two classes: ConnectionCall hands out links with a ticket,
 * SignIn or ShowPlayers answers them with user keys, and the client then passes its key to
 * ConnectionCall.Start. Whatever touches documents here runs inside world.Store.Run.
 */
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Vesk.Server;

/// <summary>What clients fetch with plain GET requests.</summary>
sealed class Pages(GameWorld world, Operator operate)
{
    readonly PageBook book = new(world);

    public void Map(IEndpointRouteBuilder routes)
    {
        // ConnectionCall.AskToSignIn builds links to these two paths, so they have to change
        // together.
        routes.MapGet("/web/SignIn", SignIn);
        routes.MapGet("/web/Players", ShowPlayers);
        routes.MapGet("/maintenance.json", Maintenance);

        routes.MapGet("/web/api/Terms/Use", context => Show(context, "terms-of-use", context.Request.Query["lang"]));
        routes.MapGet("/web/api/Terms/Privacy", context => Show(context, "privacy-policy", context.Request.Query["lang"]));
        MapPage("Help", "help");
        MapPage("Invite", "invite");
        MapPage("Options/Staffroll", "credits");
        MapPage("Options/Licence", "licences");
        MapPage("Options/CommercialTransactions", "notice-trade");
        MapPage("Options/Funds", "notice-funds");
        MapPage("Information/EventList", "events");
        MapPage("Information/UpdateList", "news");

        // The int constraint keeps other text away from int.Parse in ShowThumbnail. The version is
        // matched but not read.
        routes.MapGet("/thumbnail/{user}/{size:int}/{version}.png", ShowThumbnail);
        routes.MapGet("/banner/{name}.png", context => Send(context, "image/png", world.Options.Pictures?.Banner(Value(context, "name"))));

        // For example, "Options/Funds" becomes /web/{language}/Options/Funds, which lies under the
        // address that ConnectionCall.GetOptionsUrl gives out.
        void MapPage(string address, string page) =>
            routes.MapGet("/web/{language}/" + address, context => Show(context, page, Value(context, "language")));
    }

    /// <summary>
    /// The name must occur in the matched route's template, or the result is null despite the
    /// return type.
    /// </summary>
    static string Value(HttpContext context, string name) => (string)context.Request.RouteValues[name]!;

    static Task Send(HttpContext context, string type, byte[]? content)
    {
        if (content is null)
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return Task.CompletedTask;
        }

        context.Response.ContentType = type;
        context.Response.ContentLength = content.Length;
        return context.Response.Body.WriteAsync(content).AsTask();
    }

    /// <summary>
    /// TryParse also accepts any number, such as "999", so IsDefined has to reject values without a
    /// name. Those, a missing language and unknown text all fall back to EN.
    /// </summary>
    Task Show(HttpContext context, string page, string? language) =>
        Send(context, "text/html; charset=utf-8", Utf8(book.Html(page, Enum.TryParse<LANG_CODE>(language, out var known) && Enum.IsDefined(known) ? known : LANG_CODE.EN)));

    /// <summary>The client takes the first "key" in the answer as the user's.</summary>
    Task SignIn(HttpContext context)
    {
        // An absent player has to stay null: Redeem then picks a new or still unnamed user,
        // whereas any text makes it search for a player of that name.
        var (ticket, player) = (context.Request.Query["ticket"].ToString(), (string?)context.Request.Query["player"]);
        var user = world.Store.Run(documents => SignInTicket.Redeem(world, documents, ticket, player));
        return Send(context, "application/json", user is null ? null : Utf8($$"""{"key":"{{user}}"}"""));
    }

    /// <summary>Lists everybody who has played here, each with a link that tells the client who to sign in.</summary>
    Task ShowPlayers(HttpContext context)
    {
        var ticket = context.Request.Query["ticket"].ToString();
        var html = world.Store.Run(documents =>
        {
            // Offer also stores these players on the terminal, which is what lets
            // ConnectionCall.Admit accept one of them later.
            var players = SignInTicket.Offer(documents, ticket);
            // An unknown ticket gives an empty list as well, so this leaves before the ticket is
            // read and the client gets a 404.
            if (players.Count == 0) return null;
            var language = documents.Read<Terminal>(documents.Read<SignInTicket>(ticket).Terminal).Language;
            // The query is deferred and runs in string.Join below. That has to stay inside Run,
            // since each row reads documents.
            var rows = players.Select(user =>
            {
                var profile = documents.Read<Profile>(user);
                var name = world.ServerTexts.Write("SignIn_Player", language, profile.Name, world.Growth.LevelFor(profile.Exp).Level);
                // The link's target is JSON with double quotes, hence the single quotes around the
                // attribute. Names are players' own text and need encoding.
                return $$"""<article><a href='{"key":"{{user}}"}'>{{WebUtility.HtmlEncode(name)}}</a></article>""";
            });
            return PageBook.Document(world.ServerTexts.Write("SignIn_Players", language), language.Name(), $"<h1>{world.ServerTexts.Write("SignIn_Players", language)}</h1>\n{string.Join('\n', rows)}\n");
        });
        return Send(context, "text/html; charset=utf-8", Utf8(html));
    }

    /// <summary>An empty record means that there is no maintenance.</summary>
    Task Maintenance(HttpContext context) =>
        Send(context, "application/json", Utf8(MessagePack.MessagePackSerializer.ConvertToJson(Wire.Write(operate.Maintenance ?? new()))));

    /// <summary>
    /// Prefers the picture that the user uploaded and otherwise has one made from the avatar. A
    /// malformed user key, a missing avatar or a server without pictures leads to a 404.
    /// </summary>
    Task ShowThumbnail(HttpContext context)
    {
        if (!UlidText.TryParse(Value(context, "user"), out var user)) return Send(context, "", null);
        var size = (USER_THUMBNAIL_FLAG)int.Parse(Value(context, "size"));
        var (uploaded, avatar) = world.Store.Run(documents =>
            (documents.Read<Thumbnail>(Thumbnail.KeyOf(user, size)).Png, documents.Read<Profile>(user).Avatar));
        if (uploaded.Length > 0) return Send(context, "image/png", uploaded);
        return Send(context, "image/png", avatar is null ? null : world.Options.Pictures?.Portrait(avatar, size == USER_THUMBNAIL_FLAG.Img128x256 ? 128 : 256, 256));
    }

    static byte[]? Utf8(string? text) => text is null ? null : System.Text.Encoding.UTF8.GetBytes(text);
}
