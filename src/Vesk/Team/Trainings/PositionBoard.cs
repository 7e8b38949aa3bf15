/*
 * Maps each position to the middle of its icon; the position screen goes through the table to put
 * the icons on the pitch. A position without an entry gets no icon there.
 */
using System.Numerics;

namespace Vesk.Team;

/// <summary>Where each position stands on a pitch of 1000 x <see cref="Height"/> that attacks upwards, y down.</summary>
static class PositionBoard
{
    public const float Width = 1000, Height = 1556;

    /// <summary>
    /// Left and right mirror each other about x = 500: RB at 820 and LB at 180 are both 320 away.
    /// </summary>
    public static IReadOnlyDictionary<POSITION_ID, Vector2> Places { get; } = new Dictionary<POSITION_ID, Vector2>
    {
        [POSITION_ID.ST] = new(500, 142),
        [POSITION_ID.CF] = new(500, 354),
        [POSITION_ID.RW] = new(850, 286),
        [POSITION_ID.LW] = new(150, 286),
        [POSITION_ID.CAM] = new(500, 566),
        [POSITION_ID.RM] = new(850, 630),
        [POSITION_ID.LM] = new(150, 630),
        [POSITION_ID.CM] = new(500, 778),
        [POSITION_ID.CDM] = new(500, 990),
        [POSITION_ID.CB] = new(500, 1202),
        [POSITION_ID.RWB] = new(850, 934),
        [POSITION_ID.LWB] = new(150, 934),
        [POSITION_ID.RB] = new(820, 1192),
        [POSITION_ID.LB] = new(180, 1192),
        [POSITION_ID.GK] = new(500, 1414)
    };
}
