/*
 * Checks that FirstTown.Choose sets the device at a fitting distance from a plaza for each
 * language, and leaves it alone once it has been carried. The tests work on the shared
 * DeviceLocation.Walker.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Tests.Map;

/// <summary>Where somebody begins who has never played.</summary>
public sealed class FirstTownTests : GameTest
{
    static Place Device => new(DeviceLocation.Walker.Latitude, DeviceLocation.Walker.Longitude);

    [Fact]
    public void A_new_device_goes_where_its_user_can_read_until_somebody_carries_it()
    {
        var town = new TownPlan();
        foreach (var language in Enum.GetValues<LANG_CODE>())
        {
            FirstTown.Choose(language);
            // Neither at a gate nor without one in sight.
            Assert.InRange(town.PlazasNear(Device, 300)[0].Place.DistanceTo(Device), 100, 140);
        }
        FirstTown.Choose(LANG_CODE.DE);
        // About eleven metres north, enough to count as carried.
        DeviceLocation.Walker.MoveTo(Device.Latitude + 0.0001, Device.Longitude);
        var carried = Device;
        FirstTown.Choose(LANG_CODE.JA);
        Assert.Equal(carried, Device);
    }
}
