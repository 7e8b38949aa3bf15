using System.Numerics;

namespace Vesk.Map;

/// <content>Who waits around it for a street battle.</content>
sealed partial class StadiumIcon
{
    /// <summary>Where they stand, in radii of the forecourt, and which way they face.</summary>
    static readonly (Vector3 Place, float Turn)[] places = [(new(1.3f, 0, -0.5f), 110), (new(-1.3f, 0, -0.5f), -110), (new(0.3f, 0, -1.3f), 180)];

    readonly Actor challengers = new("Challengers");

    /// <summary>Everyone keeps their place while others come and go. The place of someone the user has already fought stays empty.</summary>
    readonly Dictionary<Ulid, (int Place, MapStreetBattleController? Figure)> figures = [];

    void RenewChallengers()
    {
        var present = Information.ChallengerList.Select(challenger => challenger.ChallengerKey).ToHashSet();
        foreach (var gone in figures.Keys.Where(key => !present.Contains(key)).ToArray()) Remove(gone);
    }

    /// <summary>They come when the stadium is on the radar, and go when it leaves it.</summary>
    void ShowChallengers(float zoom)
    {
        if (reach < StadiumReach.OnRadar)
        {
            foreach (var key in figures.Keys.ToArray()) Remove(key);
            return;
        }
        foreach (var challenger in Information.ChallengerList)
        {
            if (figures.ContainsKey(challenger.ChallengerKey)) continue;
            if (figures.Count == places.Length) break;
            var free = Enumerable.Range(0, places.Length).First(place => figures.Values.All(taken => taken.Place != place));
            figures[challenger.ChallengerKey] = (free, Invite(challenger, free));
        }
        foreach (var (_, figure) in figures.Values) figure.Live()?.Grow(zoom);
    }

    MapStreetBattleController? Invite(ChallengerUserInfo challenger, int at)
    {
        // Someone the user has already fought no longer waits.
        if (WorldManager.Instance?.ChallengerHistories?.Any(played => played.TargetKey == challenger.ChallengerKey) == true) return null;
        var (place, turn) = places[at];
        var figure = MapStreetBattleController.Build(this, challenger);
        figure.Transform.LocalPosition = place * Radius;
        figure.Turn(turn);
        return figure.On(challengers);
    }

    void Remove(Ulid key)
    {
        if (figures.Remove(key, out var gone)) gone.Figure.Live()?.Actor.Destroy();
    }
}
