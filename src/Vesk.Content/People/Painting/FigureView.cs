using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

/// <summary>Where a picture of a figure is taken from. The figure stands at 0 and looks along +z.</summary>
/// <param name="Centre">The point in the middle of the picture.</param>
/// <param name="Height">Metres from the lower to the upper edge, at the centre.</param>
/// <param name="Turn">Degrees by which the figure turns to its right, the viewer's left.</param>
/// <param name="Tilt">Degrees by which the viewer looks down.</param>
/// <param name="Distance">Metres from the viewer to the centre.</param>
/// <param name="Rim">A light from behind on the figure's edge.</param>
readonly record struct FigureView(Vector3 Centre, float Height, float Turn = 0, float Tilt = 0, float Distance = 100, Color? Rim = null)
{
    /// <summary>From the figure's space into the viewer's: x to the viewer's left, y up, z towards the viewer.</summary>
    public Quaternion ToViewer => Turns.X(Tilt) * Turns.Y(Turn);
}
