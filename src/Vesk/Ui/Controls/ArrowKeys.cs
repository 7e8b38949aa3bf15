using System.Numerics;

namespace Vesk;

/// <summary>Arrow keys lead from button to button on its object, the first one marks the first button. A list on it leads through its own.</summary>
public sealed class ArrowKeys : Component, IArrowArea
{
    /// <summary>Of the keys pressed in this frame; up is positive.</summary>
    internal static Vector2 Way => new(Pressed(Key.Right) - Pressed(Key.Left), Pressed(Key.Up) - Pressed(Key.Down));

    protected override void Update()
    {
        if (Way is var way && way != Vector2.Zero && KeyFocus.Button?.Actor.GetInParents<IArrowArea>() is null or ArrowKeys) KeyFocus.Go(way, Actor);
    }

    static int Pressed(Key key) => Input.WasPressed(key) ? 1 : 0;
}
