namespace Vesk.Server;

/// <summary>What stadiums are called, in the language of the place.</summary>
sealed class StadiumNames
{
    readonly (Place Place, NATIONALITY_ID Country, Words Words)[] cities;

    public StadiumNames(GameData data)
    {
        var file = data.Read<File>("world/stadium-names.json");
        cities =
        [
            .. file.Regions.SelectMany(region => region.Cities.Select(city =>
                (new Place(city[0], city[1]), Enum.Parse<NATIONALITY_ID>(region.Country), file.Names[region.Language]))),
        ];
    }

    /// <summary>
    /// The country of the nearest city, and a name. From west to east, neighbouring stadiums mostly have consecutive
    /// numbers, and the lengths of the two word lists have no common divisor, so names repeat only after some kilometres.
    /// </summary>
    public (NATIONALITY_ID Country, string Name) At(Place place, ulong number)
    {
        var (_, country, words) = cities.MinBy(city => city.Place.DistanceTo(place));
        return (country, string.Format(words.Form, Choose(words.Grounds), Choose(words.Places)));

        string Choose(string[] list) => list[number % (ulong)list.Length];
    }

    sealed record File(Region[] Regions, Dictionary<string, Words> Names);

    sealed record Region(string Country, string Language, double[][] Cities);

    /// <param name="Form">How the two words are joined.</param>
    sealed record Words(string Form, string[] Grounds, string[] Places);
}
