/*
 * One pressable mission of the board, in two shapes that share their behaviour. BuildPosition and
 * BuildGroup each draw their own face and hand Build a function that picks the face for a given
 * state. Setup can be called again and again: it applies that function, sets the marks for the
 * state and connects the button to the mission.
 */
using System.Numerics;

namespace Vesk.Economy;

/// <summary>One mission of the board: a position on the pitch, or a line of the team on a card below it.</summary>
sealed class MissionSpot : Component
{
    /// <summary>
    /// Width and height of a position spot. The board also uses it to centre the spots.
    /// </summary>
    public const float Size = 144;

    public required long MissionId { get; init; }
    public required SimplePressButtonPane Button { get; init; }
    public required Image Face { get; init; }
    /// <summary>
    /// Gets null for a spot without a mission, so it has to return a picture for that as well.
    /// </summary>
    public required Func<MissionProgressViewModel?, Picture> Look { get; init; }
    public required Image Tick { get; init; }

    /// <summary>Shines while the reward waits.</summary>
    public Image? Glow { get; init; }

    public static MissionSpot BuildPosition(POSITION_ID position, long missionId)
    {
        var actor = Actor.WithRect(position.ToString(), rect => rect.SizeDelta = new(Size));
        // Larger than the spot, so 20 of it show on each side of the face, and 9 of the stronger
        // disc on top of it.
        var glow = Ui.Picture(Draw.Flat(Palette.Turf300.WithAlpha(0.45f), 92)).On(actor).Pin(Corner.Middle, 0, 0, 184, 184);
        Ui.Picture(Draw.Flat(Palette.Turf400, 81)).On(glow).Pin(Corner.Middle, 0, 0, 162, 162);
        var letters = LocalPositionUtility.GetPositionName(position);
        // The offset cancels the one that Build adds, so the tick sits right in the corner. The
        // disc stays in its chosen look after the reward was received.
        return Build(actor, missionId, Ui.Picture(null, takesTouches: true).On(actor).Fill(), glow, new(-14, 14), mission =>
            Draw.PositionDisc(position, letters, mission is { IsAccomplished: true } or { Received: true } ? DiscState.Chosen : DiscState.Waiting));
    }

    public static MissionSpot BuildGroup(string text, long missionId, Color accent)
    {
        var card = Ui.Card(240, 206);
        Ui.Icon(Icons.Trophy, 92, accent: accent).On(card).Pin(Corner.Top, 0, -30);
        Ui.Text(TextStyles.Tab.InOneLine() with { Size = 36, MinSize = 26 }, text).On(card).Pin(Corner.Bottom, 0, 18, 222, 50);
        // There is no glow here; the card itself is highlighted instead, and only while the reward
        // waits.
        return Build(card.Actor, missionId, card, null, new(0, 140), mission => Draw.Card(30, chosen: mission is { IsAccomplished: true }));
    }

    static MissionSpot Build(Actor actor, long missionId, Image face, Image? glow, Vector2 tick, Func<MissionProgressViewModel?, Picture> look) => actor.Add(new MissionSpot
    {
        MissionId = missionId,
        Button = actor.Add(new SimplePressButtonPane()),
        Face = face,
        Look = look,
        Glow = glow,
        Tick = Ui.Picture(null).On(actor).Pin(Corner.BottomRight, tick.X + 14, tick.Y - 14, 64, 64)
    });

    public void Setup(MissionProgressViewModel? mission, Action<MissionProgressViewModel> onClick)
    {
        Face.Picture = Look(mission);
        // Does nothing for a group, which has no glow.
        Glow?.Actor.ActiveSelf = mission is { IsAccomplished: true };
        Tick.Actor.ActiveSelf = mission is { IsAccomplished: true } or { Received: true };
        // Set even while the tick is hidden; the line above decides whether it is seen.
        Tick.Picture = Draw.Tick(mission is { Received: true } ? TickState.Received : TickState.Ready);
        Button.Interactable = mission != null;
        // The mission can't be null when this runs, since the button only reacts if there is one.
        // Assigning replaces the handler of the previous mission.
        Button.OnReactionComplete = _ => onClick(mission!);
    }
}
