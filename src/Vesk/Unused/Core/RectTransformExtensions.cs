using System.Numerics;

namespace Vesk;

/// <summary>Change what a rectangle is measured from, and leave it where it is.</summary>
public static class RectTransformExtensions
{
    public static void SetPivotWithKeepingPosition(this RectTransform rect, Vector2 targetPivot)
    {
        var change = targetPivot - rect.Pivot;
        rect.Pivot = targetPivot;
        rect.AnchoredPosition += change * rect.SizeDelta;
    }

    public static void SetPivotWithKeepingPosition(this RectTransform rect, float x, float y) => rect.SetPivotWithKeepingPosition(new(x, y));

    public static void SetAnchorWithKeepingPosition(this RectTransform rect, float x, float y) => rect.SetAnchorWithKeepingPosition(new Vector2(x, y));

    public static void SetAnchorWithKeepingPosition(this RectTransform rect, float minX, float minY, float maxX, float maxY) =>
        rect.SetAnchorWithKeepingPosition(new Vector2(minX, minY), new Vector2(maxX, maxY));

    public static void SetAnchorWithKeepingPosition(this RectTransform rect, Vector2 targetAnchor) => rect.SetAnchorWithKeepingPosition(targetAnchor, targetAnchor);

    public static void SetAnchorWithKeepingPosition(this RectTransform rect, Vector2 targetMinAnchor, Vector2 targetMaxAnchor)
    {
        if (rect.Parent is not RectTransform parent)
        {
            Log.Error("Parent cannot find.");
            return;
        }
        var (min, max) = ((targetMinAnchor - rect.AnchorMin) * parent.Size, (targetMaxAnchor - rect.AnchorMax) * parent.Size);
        (rect.AnchorMin, rect.AnchorMax) = (targetMinAnchor, targetMaxAnchor);
        rect.SizeDelta += min - max;
        rect.AnchoredPosition -= max * rect.Pivot + min * (Vector2.One - rect.Pivot);
    }
}
