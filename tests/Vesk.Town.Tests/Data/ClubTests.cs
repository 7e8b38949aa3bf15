/*
 * Checks the chain from areas through countries and leagues to clubs, where a row refers to its
 * parent by id and the ids themselves are computed from codes. Code turns letters into numbers and
 * back, Rules collects the violations, and Looks supplies crests and kits under the club's code. A
 * new club therefore needs a matching league, crest and kit before these tests pass.
 */
using static Vesk.Town.Tests.Data.Tables;

namespace Vesk.Town.Tests.Data;

public class ClubTests
{
    /// <summary>
    /// Bit in Flags, not a whole value: other bits may be set beside it.
    /// </summary>
    const int Offered = 1;
    const string Colour = "#[0-9A-F]{6}";

    [Fact]
    public void Areas_have_countries_to_choose_from()
    {
        Assert.Equal([1, 2, 3, 4, 5, 9], Areas.Select(area => (int)area.AreaId).Order());
        Rules.Hold(Areas, area => area.AreaId,
            ("offers two countries", area => Countries.Count(country => country.Area == area.AreaId && (country.Flags & Offered) != 0) >= 2));
    }

    [Fact]
    public void Every_country()
    {
        Rules.Unique(Countries.Select(country => country.CountryId));
        // The code is read as base-40 digits. "ES" gives 18 * 40 + 32 = 752, so that country has
        // the id 752 and its flag is item 100752.
        Rules.Hold(Countries, country => country.Code,
            ("its id spells the code", country => country.Code.Is("[A-Z][A-Z0-9_]") && country.CountryId == Code.Digits(country.Code)),
            ("lies in a known area", country => Areas.Any(area => area.AreaId == country.Area)),
            ("has a flag item", country => Items.Any(item => item.ItemId == 100000 + country.CountryId)),
            ("its name has room", country => country.Names.Fits(28, 12)),
            ("has a league if supporters may choose it", country => (country.Flags & Offered) == 0
                || Leagues.Any(league => league.CountryId == country.CountryId && (league.Flags & Offered) != 0)));
    }

    [Fact]
    public void Every_league()
    {
        Rules.Unique(Leagues.Select(league => league.LeagueId));
        Rules.Hold(Leagues, league => league.Names["en"],
            ("belongs to a known country", league => Countries.Any(country => country.CountryId == league.CountryId)),
            ("offers two clubs", league => Clubs.Count(club => club.LeagueId == league.LeagueId && (club.Flags & Offered) != 0) >= 2),
            ("its name has room", league => league.Names.Fits(28, 12)));
    }

    [Fact]
    public void Every_club()
    {
        Rules.Unique(Clubs.Select(club => club.TeamId));
        Rules.Unique(Clubs.Select(club => club.Names["en"]));
        // The first three signs of a club's code are the league's code: ES2ABO belongs to the
        // league whose id is Code.Id("ES2"). Person and card have to be 0, since cards add theirs
        // to the club's id.
        Rules.Hold(Clubs, club => club.Names["en"],
            ("its id spells a code of six signs", club => Code.Read(club.TeamId) is { Code.Length: 6, Person: 0, Card: 0 } && club.TeamId > 0),
            ("its league follows from the code", club => club.LeagueId == Code.Id(CodeOf(club)[..3]) && Leagues.Any(league => league.LeagueId == club.LeagueId)),
            ("has a crest", club => club.Resource.Icon == "Crest_" + CodeOf(club) && Looks.Crests.ContainsKey(club.Resource.Icon)),
            ("has a kit", club => Looks.Kits.ContainsKey(CodeOf(club))),
            ("its name has room", club => club.Names.Fits(24, 16)));
    }

    /// <summary>
    /// The value of "pattern" is exempt from the colour check; other values need six capital hex
    /// digits after the #.
    /// </summary>
    [Fact]
    public void Kits_are_coloured_and_worn() => Rules.Hold(Looks.Kits, kit => kit.Key,
        ("belongs to a club", kit => Clubs.Any(club => CodeOf(club) == kit.Key)),
        ("names colours", kit => kit.Value.Values.SelectMany(piece => piece).All(part => part.Key == "pattern" || part.Value.Is(Colour))));

    static string CodeOf(Club club) => Code.Read(club.TeamId).Code;
}
