/*
 * Lays children out in a row or column with one algorithm: Along, Across and Make swap the axes,
 * so no step has to name width or height. Arrange measures the children, hands out spare room,
 * fits the group's own rectangle and only then places them. These steps share the sizes list,
 * which matches the children by index.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Children one after another.</summary>
public abstract class LinearLayout(bool isVertical) : LayoutGroup
{
    readonly List<Vector2> sizes = [];
    float spacing;
    bool stretchesChildren;

    public float Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Gives the children its own width, or its own height if they lie side by side.</summary>
    public bool StretchesChildren
    {
        get => stretchesChildren;
        set => Set(ref stretchesChildren, value);
    }

    private protected override void Arrange()
    {
        var children = TakeChildren();
        var across = Across(Inner);
        // Without children the number of gaps would be -1, so it is held at 0.
        var (length, thickness, grows) = (spacing * Math.Max(0, children.Count - 1), 0f, 0f);
        sizes.Clear();
        foreach (var child in children)
        {
            var size = WantedSize(child);
            if (stretchesChildren) size = Make(Along(size), across);
            sizes.Add(size);
            length += Along(size);
            thickness = MathF.Max(thickness, Across(size));
            grows += GrowOf(child);
        }
        if (grows > 0) length += ShareOut(children, Along(Inner) - length, grows);
        // Has to come before PlaceAll, which reads Inner afresh. A rectangle that changes here no
        // longer matches the size noted before Arrange, so the layout loop runs it again.
        Fit(Make(length, thickness));
        PlaceAll(children, length);
    }

    /// <summary>
    /// Adds spare room to the sizes by weight and returns what it used: 90 units over weights 1 and
    /// 2 add 30 and 60. Without spare room the sizes stay as they are.
    /// </summary>
    float ShareOut(List<RectTransform> children, float room, float grows)
    {
        if (room <= 0) return 0;
        for (var i = 0; i < children.Count; i++) sizes[i] += Make(room * GrowOf(children[i]) / grows, 0);
        return room;
    }

    void PlaceAll(List<RectTransform> children, float length)
    {
        var room = Inner;
        // Alignment counts y upwards, Place downwards. Overflow gives a negative start: room 100,
        // length 140, centred, begins at -20.
        var share = new Vector2(Alignment.X, 1 - Alignment.Y);
        var at = (Along(room) - length) * Along(share);
        for (var i = 0; i < children.Count; i++)
        {
            Place(children[i], Make(at, (Across(room) - Across(sizes[i])) * Across(share)), sizes[i]);
            at += Along(sizes[i]) + spacing;
        }
    }

    static float GrowOf(RectTransform child) => child.Actor.Get<LayoutElement>()?.Grow ?? 0;

    float Along(Vector2 size) => isVertical ? size.Y : size.X;

    float Across(Vector2 size) => isVertical ? size.X : size.Y;

    Vector2 Make(float along, float across) => isVertical ? new(across, along) : new(along, across);
}

/// <summary>Children below one another.</summary>
public sealed class VerticalLayout() : LinearLayout(isVertical: true);

/// <summary>Children side by side.</summary>
public sealed class HorizontalLayout() : LinearLayout(isVertical: false);
