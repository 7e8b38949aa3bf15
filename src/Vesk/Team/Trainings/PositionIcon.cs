/*
 * Draws one position as a disc with a mark, and with a ring of progress while it is open. Build
 * only creates the parts around a given middle; Setup gives them their pictures and the click
 * handler, so it must run before the icon can show its position. It can run again after every
 * load, since it replaces state, pictures, size and handler together.
 */
using System.Numerics;

namespace Vesk.Team;

/// <summary>A position on the pitch, and whether the user can learn it here.</summary>
sealed class PositionIcon : Component
{
    const float OpenSize = 156, Size = 140, HaloSize = 204;

    public enum Status
    {
        Active = 0,
        Inactive = 1,
        Lock = 2,
        Learned = 3,

        /// <summary>Learned, and where the user plays.</summary>
        Played = 4
    }

    public required POSITION_ID Position { get; init; }
    public Status State { get; private set; }
    public required SimplePressButtonPane Button { get; init; }
    public required Image Disc { get; init; }

    /// <summary>Around an open one: how much of it is learned.</summary>
    public required Image Ring { get; init; }

    public required Image Mark { get; init; }

    /// <param name="place">Its middle, from the pitch's upper left corner, y down.</param>
    public static PositionIcon Build(POSITION_ID position, Vector2 place)
    {
        // The box is as large as the halo and is placed by its corner, so half of 204 comes off
        // the middle: (500, 142) becomes (398, 40).
        var actor = Actor.WithRect("Position " + position).At(place.X - HaloSize / 2, place.Y - HaloSize / 2, HaloSize, HaloSize);
        var halo = Ui.Picture(Draw.Flat(Palette.Ink900.WithAlpha(0.55f), HaloSize / 2)).On(actor).Fill();
        var ring = Ui.Picture(null).On(halo).Fill(8, 8, 8, 8);
        var disc = Ui.Picture(null).On(actor);
        var mark = Ui.Picture(null).On(actor).Pin(Corner.Middle, 62, 54, 76, 76);
        var button = actor.Add(new SimplePressButtonPane { Motion = { IsPunch = true } });
        return actor.Add(new PositionIcon { Position = position, Button = button, Disc = disc, Ring = ring, Mark = mark });
    }

    /// <param name="value">From 0 to 1.</param>
    public void Setup(Status status, float value, Action onClick)
    {
        State = status;
        var isOpen = status == Status.Active;
        Disc.Picture = Draw.PositionDisc(Position, LocalPositionUtility.GetPositionName(Position), status switch
        {
            Status.Inactive => DiscState.Available,
            Status.Lock => DiscState.Locked,
            _ => DiscState.Chosen
        });
        var size = isOpen ? OpenSize : Size;
        Disc.Pin(Corner.Middle, 0, 0, size, size);
        // The parent is the halo, so halo and ring disappear together unless the position is open.
        Ring.Actor.Parent!.ActiveSelf = isOpen;
        Ring.Picture = Draw.Ring(value, onDark: true, width: 0.09f);
        Mark.Picture = status switch
        {
            Status.Lock => Draw.Disc(Icons.Lock, Palette.Ink900, Palette.TextOnDark),
            Status.Learned => Draw.Tick(TickState.Learned),
            Status.Played => Draw.Tick(TickState.Received),
            _ => null
        };
        // Open and inactive positions have no mark, so its image is hidden rather than left
        // without a picture.
        Mark.Actor.ActiveSelf = Mark.Picture != null;
        // A played position is learned too, but the user already plays there, so a press would
        // have nothing to change.
        Button.Interactable = status is Status.Active or Status.Learned;
        // Assigned rather than added, so that a second Setup replaces the old handler instead of
        // running both.
        Button.OnReactionComplete = _ => onClick();
    }
}
