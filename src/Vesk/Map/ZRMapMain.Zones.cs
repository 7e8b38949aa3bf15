/*
 * Fetches the circles where no stadium may be, lays a ring on the map for each and answers whether
 * a point lies in one. A new answer replaces the whole list, while a missing one leaves the old
 * zones standing. Zones are kept by latitude and longitude, so their positions hold only for the
 * current plane; Settle has to call SettleZones whenever that moves.
 */
using System.Numerics;
using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <content>Where no stadium may be.</content>
sealed partial class ZRMapMain
{
    readonly List<(NoEntryZoneValue Zone, Actor Mark)> zones = [];
    bool showsZones;

    /// <summary>Asked once each time the map opens.</summary>
    async Task AskForZones()
    {
        var asked = WorldManager.CheckTutorial ? Server.TutorialGetNoEntryZoneList(LatLng.Latitude, LatLng.Longitude) : Server.GetNoEntryZoneList(LatLng.Latitude, LatLng.Longitude);
        if (await Own(asked) is not { } answer) return;
        foreach (var (_, mark) in zones) mark.Destroy();
        zones.Clear();
        foreach (var zone in answer.NoEntryZoneList ?? [])
        {
            // A zone that arrives while the user is already choosing must show at once, because
            // VisibleProhibitedArea reaches only marks already in the list.
            var mark = new Actor("NoEntryZone") { ActiveSelf = showsZones };
            mark.Add(GroundRings.Zone());
            mark.Transform.LocalScale = new(zone.Distance, 1, zone.Distance);
            mark.SetParent(Actor);
            zones.Add((zone, mark));
        }
        SettleZones();
    }

    /// <summary>Only somebody who chooses a place needs to see them.</summary>
    public void VisibleProhibitedArea(bool isVisible)
    {
        showsZones = isVisible;
        foreach (var (_, mark) in zones) mark.ActiveSelf = isVisible;
    }

    /// <summary>Whether a point lies where no stadium may be.</summary>
    public bool IsPossibleStadiumJudgment(Vector3 point) => zones.Exists(entry => Vector3.Distance(CentreOf(entry.Zone), point) < entry.Zone.Distance);

    void SettleZones()
    {
        foreach (var (zone, mark) in zones) mark.Transform.LocalPosition = CentreOf(zone);
    }

    Vector3 CentreOf(NoEntryZoneValue zone) => plane.ToWorld(new(zone.Latitude, zone.Longitude));
}
