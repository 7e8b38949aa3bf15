/*
 * Holds the canvases registered while enabled and sorts them at each read of FrontToBack, since
 * camera depth and order may change in between. The list returned is the live one, which Add and
 * Remove alter.
 */
namespace Kiln;

/// <summary>All enabled canvases that are painted separately, the foremost first.</summary>
sealed class Canvases
{
    readonly List<Canvas> canvases = [];
    long ages;

    public long Add(Canvas canvas)
    {
        canvases.Add(canvas);
        return ++ages;
    }

    public bool Remove(Canvas canvas) => canvases.Remove(canvas);

    public IReadOnlyList<Canvas> FrontToBack
    {
        get
        {
            canvases.Sort(static (a, b) => Compare(b, a));
            return canvases;
        }
    }

    public void FitScreen()
    {
        foreach (var canvas in canvases) canvas.FitScreen();
    }

    static int Compare(Canvas a, Canvas b)
    {
        var byCamera = DepthOf(a).CompareTo(DepthOf(b));
        if (byCamera != 0) return byCamera;
        var byOrder = a.Order.CompareTo(b.Order);
        // Ages are unique, which settles ties that the unstable List.Sort could otherwise shuffle.
        return byOrder != 0 ? byOrder : a.Age.CompareTo(b.Age);
    }

    /// <summary>
    /// Without a camera the depth is infinite, which puts the canvas before those with one.
    /// </summary>
    static float DepthOf(Canvas canvas) => canvas.Root.Camera?.Depth ?? float.PositiveInfinity;
}
