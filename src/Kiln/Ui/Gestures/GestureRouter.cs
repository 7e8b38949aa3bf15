/*
 * Keeps the enabled gestures, which add and remove themselves, and passes pointer events on to
 * them. Down runs one hit test to choose which gestures begin; Move and Up then go to the touched
 * ones without another test, so a drag may leave the rectangle. The Lose methods end touches that
 * are taken away.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Hands touches to the gestures under them.</summary>
sealed class GestureRouter(HitTester hits, DoubleClickGuard clicks)
{
    readonly List<Gesture> gestures = [];

    public void Add(Gesture gesture) => gestures.Add(gesture);

    public void Remove(Gesture gesture) => gestures.Remove(gesture);

    public void Down(int pointer, Vector2 place)
    {
        if (gestures.Count == 0) return;
        var hit = hits.First(place);
        // Loops over a copy, since a handler may add or remove gestures; IsLive is checked again
        // because an earlier handler may have disabled this one.
        foreach (var gesture in gestures.ToArray())
            if (gesture.IsLive && IsMeant(gesture, hit, place) && (gesture is not TapGesture tap || clicks.Allows(tap.Actor, tap.GuardSeconds))) Handling.Do(gesture, () => gesture.Begin(pointer, place));
    }

    public void Move(int pointer, Vector2 place)
    {
        foreach (var gesture in Touched()) Handling.Do(gesture, () => gesture.Move(pointer, place));
    }

    /// <summary>Release gestures come last, after any flick is known.</summary>
    public void Up(int pointer, Vector2 place)
    {
        foreach (var gesture in Touched().OrderBy(gesture => gesture is ReleaseGesture)) Handling.Do(gesture, () => gesture.End(pointer, place));
    }

    public void LoseAll()
    {
        foreach (var gesture in Touched()) Handling.Do(gesture, gesture.Lose);
    }

    /// <summary>
    /// Drops the gesture's other fingers too, not just this pointer.
    /// </summary>
    public void Lose(int pointer)
    {
        foreach (var gesture in Touched())
            if (gesture.Watches(pointer)) Handling.Do(gesture, gesture.Lose);
    }

    public void LoseBlocked()
    {
        if (hits.Blockers.Count == 0) return;
        foreach (var gesture in Touched())
            if (hits.IsBlocked(gesture.Actor)) Handling.Do(gesture, gesture.Lose);
    }

    Gesture[] Touched() => gestures.Exists(static gesture => gesture.IsTouched) ? [.. gestures.Where(static gesture => gesture.IsTouched)] : [];

    /// <summary>
    /// A touch counts for the hit actor and its ancestors, so a gesture on a panel also sees
    /// touches on the panel's children.
    /// </summary>
    bool IsMeant(Gesture gesture, Actor? hit, Vector2 place)
    {
        if (!Handling.IsInteractable(gesture.Actor)) return false;
        for (var actor = hit; actor != null; actor = actor.Parent)
            if (actor == gesture.Actor) return true;
        return gesture.IgnoresWhatLiesAbove && !hits.IsBlocked(gesture.Actor) && hits.Reaches(gesture.Actor, place);
    }
}
