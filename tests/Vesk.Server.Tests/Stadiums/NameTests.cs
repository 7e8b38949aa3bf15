/*
 * Checks the stadiums planned around places in eight countries, without a server: they belong to
 * the country of the place, and their names differ from each other. Plan and text rules are only
 * read and shared by all cases.
 */
namespace Vesk.Server.Tests.Stadiums;

public class NameTests
{
    static readonly StadiumPlan plan = new(GameData.Installed);
    static readonly TextRules texts = new(GameData.Installed);

    [Theory]
    [InlineData(50.94, 6.96, NATIONALITY_ID.DE)]
    [InlineData(48.86, 2.35, NATIONALITY_ID.FR)]
    [InlineData(41.9, 12.5, NATIONALITY_ID.IT)]
    [InlineData(19.4, -99.1, NATIONALITY_ID.MX)]
    [InlineData(-23.5, -46.6, NATIONALITY_ID.BR)]
    [InlineData(25.05, 121.5, NATIONALITY_ID.TW)]
    [InlineData(35.68, 139.77, NATIONALITY_ID.JP)]
    [InlineData(6.5, 3.4, NATIONALITY_ID.NG)]
    public void Neighbours_have_different_names_in_the_language_of_the_place(double latitude, double longitude, NATIONALITY_ID country)
    {
        var stadiums = plan.Around(TileId.At(new(latitude, longitude)));

        Assert.All(stadiums, stadium => Assert.Equal(country, stadium.Country));
        // Accept must return the name unchanged, so planned names obey the same rules and length
        // limit as names that users choose.
        Assert.All(stadiums, stadium => Assert.Equal(stadium.Name, texts.Accept(stadium.Name, TextLimits.StadiumName)));
        Assert.Equal(stadiums.Count, stadiums.Select(stadium => stadium.Name).Distinct().Count());
    }
}
