using System.Numerics;

namespace Vesk.Map;

/// <summary>Puts a mark for each named place around the one where the device was first; a unit is ten metres.</summary>
sealed class MapObjectOrganizer : PoolingManager<LocationSpot>
{
    const double Scale = 0.1, GlideTime = 0.5;

    /// <summary>Completes when all marks are in place.</summary>
    public async Task Show(IEnumerable<TempLocation> locations)
    {
        ReturnAll();
        foreach (var location in locations) Rent().Show(location);
        LatLng? middle = null;
        await Until(() => (middle = LocationManager.Instance?.Provider.BaseLocation) != null);
        await Own(Task.WhenAll(Items.Select(spot => Glide(spot, LocationUtility.CalcLocationToPosition(middle!.Value, spot.Place, Scale)))));
    }

    static Task Glide(LocationSpot spot, Vector3 place) =>
        Tweens.Value(spot, () => spot.Transform.LocalPosition, value => spot.Transform.LocalPosition = value, place, GlideTime).Over;
}
