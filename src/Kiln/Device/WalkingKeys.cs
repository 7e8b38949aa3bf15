/*
 * Turns the held keys into a walking direction and a compass turn, with opposite keys cancelling
 * out.
 */
using System.Numerics;

namespace Kiln;

/// <summary>The state of the walking keys at one moment.</summary>
readonly record struct WalkingKeys(Vector2 Direction, float Turn = 0, bool Runs = false)
{
    public static WalkingKeys Now
    {
        get
        {
            var way = new Vector2(Held(Key.D, Key.Right) - Held(Key.A, Key.Left), Held(Key.W, Key.Up) - Held(Key.S, Key.Down));
            // W and D together give about (0.71, 0.71), no faster than one key; normalising zero
            // would give NaN.
            var direction = way == Vector2.Zero ? way : Vector2.Normalize(way);
            return new(direction, Held(Key.E) - Held(Key.Q), Input.IsHeld(Key.Shift));
        }
    }

    static int Held(Key key, Key other = Key.None) => Input.IsHeld(key) || other != Key.None && Input.IsHeld(other) ? 1 : 0;
}
