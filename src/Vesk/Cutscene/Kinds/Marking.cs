/*
 * Keeps the manager's cursor above the head bone and turns it by Time.Now, not by the act's time,
 * at 90 degrees per second. Without a head bone it stays where it was.
 */
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>Lets the cursor hover over somebody.</summary>
sealed record Marking(DemoManager Manager) : Act<SoccerPlayer>
{
    protected override void Frame(Take take, SoccerPlayer bound, double time)
    {
        Cursor.ActiveSelf = Manager.HasCursor;
        if (bound.modelObj.Get<Skeleton>()?["Head"] is not { } head) return;
        Cursor.Transform.Position = CursorModel.Above(head.Position, Time.Now);
        Cursor.Transform.Rotation = Angles.ToRotation(new(0, (float)(Time.Now * 90 % 360), 0));
    }

    protected override void End(Take take, SoccerPlayer bound)
    {
        // The cursor belongs to the manager and may already be gone.
        if (Cursor.IsAlive()) Cursor.ActiveSelf = false;
    }

    Actor Cursor => Manager.Cursor;
}
