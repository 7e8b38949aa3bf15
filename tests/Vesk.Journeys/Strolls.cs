/*
 * Tries what the map offers in one long walk: houses are hidden and shown, a visited stadium is
 * looked up in the list of check-ins, and a test stadium is built. The parts depend on their
 * order. The check-in at the gate comes before the list is opened, and the walker leaves that gate
 * before building beside it. Waits on busy errands separate the steps, since many screens share
 * the same close icon.
 */
using Kiln;
using Vesk.Map;

namespace Vesk.Journeys;

/// <summary>What the map offers besides the way to a gate.</summary>
public sealed class Strolls : Journey
{
    protected override bool IsDeveloper => true;

    static ZRMapMain Map => ZRMapMain.Instance!;

    [Fact]
    public void Houses_go_and_come_visits_are_remembered_and_a_test_stadium_is_put_up()
    {
        Play(async () =>
        {
            await JoinIn();
            await PressIcon("skyline");
            Assert.True(await Visitor.Waits(() => !Map.Town.HasHouses));
            Keep("Bare");
            // The same icon works both ways, so this press brings the houses back for the rest of
            // the journey.
            await PressIcon("skyline");

            await Gate.Enter(Visitor, () => Keep("Gate"));
            await See("Check-in bonus");
            await Press("Close");
            await Visitor.Rests(2);
            await PressIcon("close");
            await See("Menu");
            await ReadNotices();
            await PressIcon("stadium");
            await See("Your check-ins");
            var stadium = Scenes.First<CheckInStadiumUI>();
            Assert.NotNull(stadium);
            var list = Scenes.First<CheckInStaduimListController>()!;
            // The button of the stadium is touched by its place on the screen, so the list must
            // have settled first.
            Assert.True(await Visitor.Waits(() => !list.Errand.IsBusy));
            await Visitor.Touches(stadium.StadiumButton.Rect.ScreenCenter());
            Assert.True(await Visitor.Waits(() => list.Dialogs.IsOpen), "Nothing is told about the stadium.");
            await Visitor.Rests(1);
            Keep("Stadium of the list");
            await PressIcon("close");
            // Two close icons follow each other here, first that of the dialog, then that of the
            // list. The list's errand has to end in between.
            Assert.True(await Visitor.Waits(() => !list.Errand.IsBusy));
            await Visitor.Rests(1);
            await PressIcon("close");
            Assert.True(await Visitor.Waits(() => Scenes.First<MapUIController>() is { IsCovered: false, Errand.IsBusy: false }), "The list doesn't close.");

            // The last gate stands too close.
            var gate = Map.LatLng;
            // 0.0006 degrees of latitude are about 67 metres to the north, and the rest gives the
            // map time to follow.
            DeviceLocation.Walker.MoveTo(gate.Latitude + 0.0006, gate.Longitude);
            await Visitor.Rests(3);
            await Press("Test");
            await See("Build here");
            // Counted before the press and counted anew at each look, so stadiums that were there
            // already don't matter: with 3 icons before, the wait ends at 4.
            var before = Map.Stadiums.Icons.Count();
            await Press("Build here");
            Assert.True(await Visitor.Waits(() => Map.Stadiums.Icons.Count() > before), "No stadium came.");
            await Visitor.Rests(3);
            Keep("Test stadium");
        });
        Assert.Empty(TakeErrors());
    }
}
