/*
 * Pairs a place with a plate that it makes once, so that a spot lent out again only needs another
 * Show.
 */
using System.Globalization;
using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <summary>A place that has a name, with its name and position over it.</summary>
sealed class LocationSpot : Component
{
    readonly Plate plate = Plate.Build();

    public LatLng Place { get; private set; }

    public static LocationSpot Build()
    {
        var spot = new Actor("Spot").Add(new LocationSpot());
        spot.Actor.With(spot.plate.Actor);
        return spot;
    }

    public void Show(TempLocation location)
    {
        // Kept for MapObjectOrganizer, which works out from it where the spot glides to.
        Place = location.Place;
        // The invariant culture keeps a point as decimal sign whatever the device's language.
        var position = string.Create(CultureInfo.InvariantCulture, $"{location.Latitude:0.0000}  {location.Longitude:0.0000}");
        plate.Show(() => PlateArt.Challenger(location.Name, position));
    }
}
