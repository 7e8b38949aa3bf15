using System.Numerics;

namespace Vesk;

/// <summary>Lets arrow keys move between the buttons on its object; the first press marks the first one. Lists on it have their own keys.</summary>
public sealed class ArrowKeys : Component, IArrowArea
{
    /// <summary>The direction of this frame's arrow keys; up is positive.</summary>
    internal static Vector2 Way => new(Pressed(Key.Right) - Pressed(Key.Left), Pressed(Key.Up) - Pressed(Key.Down));

    protected override void Update()
    {
        if (Way is var way && way != Vector2.Zero && KeyFocus.Button?.Actor.GetInParents<IArrowArea>() is null or ArrowKeys) KeyFocus.Go(way, Actor);
    }

    static int Pressed(Key key) => Input.WasPressed(key) ? 1 : 0;
}
