/*
 * Turns a latitude and longitude into an area number from 1 to 5. The one public method scans a
 * fixed table, measures the great-circle distance from the given point to each entry and returns
 * the number stored with the closest. No state changes between calls, so a place gets the same
 * answer in any order and on any thread.
 */
namespace Vesk.Town;

/// <summary>Which of football's five areas a place belongs to, judging by the nearest of some cities. Good enough for a stadium's walls.</summary>
static class FootballArea
{
    /// <summary>
    /// Callers receive these numbers as they stand. The search compares distances only, so their
    /// order carries no weight here.
    /// </summary>
    const int Asia = 1, Europe = 2, SouthAmerica = 3, NorthAmerica = 4, Africa = 5;

    /// <summary>
    /// Latitude comes first, north and east positive. A new entry takes over all ground closer to
    /// it than to the others, so outlying points matter: without (64.7, 177.5) the nearest entry
    /// there would be (61.2, -149.9), some 1,700 km off, and the answer would change from Europe to
    /// North America.
    /// </summary>
    static readonly (Place City, int Area)[] cities =
    [
        // Asia and Oceania
        (new(35.7, 139.7), Asia), (new(43.1, 141.3), Asia), (new(39.9, 116.4), Asia), (new(43.8, 87.6), Asia), (new(30.6, 104.1), Asia), (new(45.8, 126.5), Asia),
        (new(47.9, 106.9), Asia), (new(41.3, 69.2), Asia), (new(28.6, 77.2), Asia), (new(13.1, 80.3), Asia), (new(24.9, 67.0), Asia), (new(36.3, 59.6), Asia),
        (new(35.7, 51.4), Asia), (new(33.3, 44.4), Asia), (new(24.7, 46.7), Asia), (new(21.5, 39.2), Asia), (new(15.4, 44.2), Asia), (new(33.5, 36.3), Asia),
        (new(31.9, 35.9), Asia), (new(13.8, 100.5), Asia), (new(-6.2, 106.8), Asia), (new(14.6, 121.0), Asia), (new(-31.9, 115.9), Asia), (new(-12.5, 130.8), Asia),
        (new(-33.9, 151.2), Asia), (new(-36.8, 174.8), Asia), (new(-18.1, 178.4), Asia), (new(-17.5, -149.6), Asia), (new(13.4, 144.8), Asia),
        // Europe
        (new(64.1, -21.9), Europe), (new(53.3, -6.3), Europe), (new(38.7, -9.1), Europe), (new(37.4, -6.0), Europe), (new(37.6, -1.0), Europe), (new(41.4, 2.2), Europe),
        (new(48.9, 2.4), Europe), (new(39.2, 9.1), Europe), (new(37.5, 14.3), Europe), (new(52.5, 13.4), Europe), (new(35.3, 25.1), Europe), (new(41.0, 29.0), Europe),
        (new(37.0, 35.3), Europe), (new(38.7, 39.2), Europe), (new(41.7, 44.8), Europe), (new(40.4, 49.9), Europe), (new(50.4, 30.5), Europe), (new(55.8, 37.6), Europe),
        (new(69.6, 18.9), Europe), (new(56.8, 60.6), Europe), (new(55.0, 82.9), Europe), (new(56.0, 92.9), Europe), (new(62.0, 129.7), Europe), (new(64.7, 177.5), Europe),
        // South America
        (new(10.5, -66.9), SouthAmerica), (new(10.4, -75.5), SouthAmerica), (new(4.7, -74.1), SouthAmerica), (new(-0.2, -78.5), SouthAmerica), (new(-12.0, -77.0), SouthAmerica),
        (new(-3.1, -60.0), SouthAmerica), (new(-3.7, -38.5), SouthAmerica), (new(-23.5, -46.6), SouthAmerica), (new(-34.6, -58.4), SouthAmerica), (new(-33.4, -70.7), SouthAmerica),
        (new(-53.2, -70.9), SouthAmerica),
        // North and Central America
        (new(9.0, -79.5), NorthAmerica), (new(14.6, -90.5), NorthAmerica), (new(18.5, -69.9), NorthAmerica), (new(19.4, -99.1), NorthAmerica), (new(25.8, -80.2), NorthAmerica),
        (new(34.1, -118.2), NorthAmerica), (new(40.7, -74.0), NorthAmerica), (new(49.3, -123.1), NorthAmerica), (new(47.6, -52.7), NorthAmerica), (new(61.2, -149.9), NorthAmerica),
        (new(64.2, -51.7), NorthAmerica), (new(21.3, -157.9), NorthAmerica), (new(63.7, -68.5), NorthAmerica), (new(49.9, -97.1), NorthAmerica),
        // Africa
        (new(35.2, -5.0), Africa), (new(36.4, 3.0), Africa), (new(36.4, 10.1), Africa), (new(32.9, 13.2), Africa), (new(32.1, 20.1), Africa), (new(30.0, 31.2), Africa),
        (new(15.6, 32.5), Africa), (new(19.6, 37.2), Africa), (new(15.3, 38.9), Africa), (new(11.6, 43.1), Africa), (new(2.0, 45.3), Africa), (new(14.7, -17.4), Africa),
        (new(28.1, -15.4), Africa), (new(6.5, 3.4), Africa), (new(-4.3, 15.3), Africa), (new(-18.9, 47.5), Africa), (new(-20.2, 57.5), Africa), (new(-33.9, 18.4), Africa),
        (new(-1.3, 36.8), Africa), (new(13.5, 2.1), Africa),
    ];

    /// <summary>
    /// Point (37.0, -5.0) lies about 99 km from (37.4, -6.0) and 200 km from (35.2, -5.0), so it
    /// yields 2. Distances wrap at the date line, and of two equally near entries the earlier wins.
    /// However remote the place, some area is returned.
    /// </summary>
    public static int At(Place place) => cities.MinBy(entry => entry.City.DistanceTo(place)).Area;
}
