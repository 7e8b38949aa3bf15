/*
 * Colours one plate per match by its result, leaves matches from NowIndex on in Ink600 even if
 * they have a result, and hides the row when the duel has a single match.
 */
namespace Vesk.Duel;

/// <summary>A mark for each match in a three-match duel.</summary>
public sealed class DuelRoundResult : Component
{
    public required IReadOnlyList<Image> Marks { get; init; }

    public void Show(DuelInformation duel)
    {
        Actor.ActiveSelf = duel.Match.TotalMatch > 1;
        for (var i = 0; i < Marks.Count; i++)
            Marks[i].Picture = Draw.Plate(i < duel.MatchResults.Count && i < duel.Match.NowIndex
                ? duel.MatchResults[i].IsWon ? Palette.Turf400 : Palette.Chalk300
                : Palette.Ink600, 6, 0, shadow: false);
    }
}
