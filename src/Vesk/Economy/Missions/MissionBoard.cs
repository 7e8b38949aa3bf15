/*
 * Shows the position missions as spots on a drawn pitch, with four cards for whole groups beneath
 * it. Two fixed tables tie mission ids to places, so Build can create every spot before any
 * mission is known. Show then finds the mission for each spot by its id and passes presses on to
 * Chosen.
 */
namespace Vesk.Economy;

/// <summary>A pitch with a mission for each position, and one for each line of the team below it.</summary>
sealed class MissionBoard : MissionPage
{
    const float Width = 1008, PitchHeight = 1090;

    /// <summary>Where each position stands on the pitch.</summary>
    static readonly (POSITION_ID Position, long MissionId, float X, float Y)[] positions =
    [
        (POSITION_ID.ST, 400000100, 378, 124), (POSITION_ID.LW, 400000101, 126, 218), (POSITION_ID.CF, 400000102, 630, 124),
        (POSITION_ID.RW, 400000103, 882, 218), (POSITION_ID.CAM, 400000104, 504, 312), (POSITION_ID.LM, 400000105, 126, 468),
        (POSITION_ID.CM, 400000106, 504, 496), (POSITION_ID.RM, 400000107, 882, 468), (POSITION_ID.CDM, 400000108, 504, 666),
        (POSITION_ID.LWB, 400000109, 116, 712), (POSITION_ID.CB, 400000112, 504, 834), (POSITION_ID.RWB, 400000110, 892, 712),
        (POSITION_ID.LB, 400000111, 252, 920), (POSITION_ID.GK, 400000114, 504, 1000), (POSITION_ID.RB, 400000113, 756, 920)
    ];

    /// <summary>
    /// The cards appear from left to right in this order. The ids must match those that the server
    /// sends, or the card stays without a mission.
    /// </summary>
    static readonly (string Text, long MissionId, Color Accent)[] groups =
    [
        ("Label_Sort_Forwards", 400100000, Palette.Position(POSITION_ID.ST)), ("Label_Sort_Midfield", 400200000, Palette.Position(POSITION_ID.CM)),
        ("Label_Sort_Defence", 400300000, Palette.Position(POSITION_ID.CB)), ("Label_Mission_AllPositions", 400400000, Palette.Gold400)
    ];

    public required IReadOnlyList<MissionSpot> Spots { get; init; }

    /// <summary>The position that a mission is about; none for those of a whole line.</summary>
    public static POSITION_ID PositionOf(long missionId) => positions.FirstOrDefault(spot => spot.MissionId == missionId).Position;

    public static MissionBoard Build()
    {
        var page = Ui.Group("Board");
        var pitch = Ui.Picture(Draw.Pitch()).On(page).Pin(Corner.Top, 0, -12, Width, PitchHeight);
        var spots = new List<MissionSpot>();
        // The table holds the middle of each spot, so half the size is taken off: the striker at
        // 378, 124 is placed at 306, 52.
        foreach (var (position, id, x, y) in positions) spots.Add(MissionSpot.BuildPosition(position, id).On(pitch).At(x - MissionSpot.Size / 2, y - MissionSpot.Size / 2));
        for (var i = 0; i < groups.Length; i++)
        {
            var (text, id, accent) = groups[i];
            // A step of 256.5 is a card of 238.5 and a gap of 18. Four cards and three gaps make
            // 1008, the width of the pitch.
            spots.Add(MissionSpot.BuildGroup(GameText.GetText(text), id, accent).On(page).At(36 + i * 256.5f, PitchHeight + 36, 238.5f, 206));
        }
        return page.Add(new MissionBoard { Spots = spots });
    }

    /// <summary>Missions that the server doesn't know can't be chosen.</summary>
    public override void Show(IReadOnlyList<MissionProgressViewModel> missions)
    {
        // The order of the missions doesn't matter, and one whose id is on no spot isn't shown.
        // Setup runs for spots without a mission too, which clears what they showed before.
        foreach (var spot in Spots) spot.Setup(missions.FirstOrDefault(mission => mission.MissionId == spot.MissionId), mission => Chosen?.Invoke(mission));
    }
}
