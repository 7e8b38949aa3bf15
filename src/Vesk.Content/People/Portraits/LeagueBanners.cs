using Kiln;
using SkiaSharp;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>The pictures over the pages of the album: five of a league's players, each league on a ground of its own.</summary>
public static class LeagueBanners
{
    /// <summary>Raise it whenever the way they are painted changes.</summary>
    const int Version = 7;

    const int Width = 1008;
    const int Height = 264;
    const int People = 5;

    /// <summary>The size of a whole portrait, whose lower part is cut off.</summary>
    const float PortraitSize = 276;

    static readonly Fill[] grounds =
    [
        Ground("1E9E6C", "0D5F48"), Ground("8159DE", "4A22B8"), Ground("6B8794", "34474F"), Ground("1AA3B8", "0A5C68"), Ground("E0437D", "8E0F3F")
    ];

    static readonly Lazy<Dictionary<string, League>> leagues = new(() => Read(GameData.Installed));

    sealed record League(int Number, FootballerLook[] Players);

    /// <summary>The names that the leagues' icons have in the master data.</summary>
    public static IEnumerable<string> Names => leagues.Value.Keys;

    /// <summary>A PNG file, or null for leagues without players. Can be called on any thread; the first call takes a second or two.</summary>
    /// <param name="name">"League_JP1"</param>
    public static byte[]? Png(string name) => leagues.Value.TryGetValue(name, out var league)
        ? Assets.Cache.GetOrMake(AssetCache.Name(() => $"People/Banners/{string.Join<FootballerLook>(' ', league.Players)} {league.Number}"), Version, () => Paint(league))
        : null;

    static Dictionary<string, League> Read(GameData data)
    {
        var clubs = data.Read<MD_TeamMaster[]>("master/team.json").ToDictionary(club => club.TeamId, club => club.LeagueId);
        var players = data.Read<MD_PlayerMaster[]>("master/player.json").OrderByDescending(card => card.Ability).ToLookup(card => clubs.GetValueOrDefault(card.TeamId));
        return data.Read<MD_LeagueMaster[]>("master/league.json")
            .Select((league, number) => (league.Resource?.Icon, League: new League(number, [.. players[league.LeagueId].DistinctBy(card => card.BaseId).Take(People).Select(FootballerLook.Of)])))
            .Where(each => each.Icon != null && each.League.Players.Length > 0)
            .ToDictionary(each => each.Icon!, each => each.League);
    }

    static Fill Ground(string light, string dark) => Fill.Across(20, [Color.Hex(light), Color.Hex(dark)]);

    static byte[] Paint(League league)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        var area = new SKRect(0, 0, Width, Height);
        canvas.Fill(area, 0, grounds[league.Number % grounds.Length]);
        Draw.Stripes(0.06f).PaintOn(canvas, area);
        var room = (float)Width / league.Players.Length;
        for (var i = 0; i < league.Players.Length; i++)
        {
            // They look towards the middle.
            var turn = i * 2 < league.Players.Length ? 18 : -18;
            var portrait = Portraits.ToPicture(Portraits.Take(new(league.Players[i], Portraits.BustView(turn)), (int)PortraitSize, (int)PortraitSize));
            portrait.PaintOn(canvas, SKRect.Create(room * (i + 0.5f) - PortraitSize / 2, 8, PortraitSize, PortraitSize));
        }
        using var image = surface.Snapshot();
        return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
