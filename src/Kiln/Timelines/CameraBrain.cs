using System.Numerics;

namespace Kiln;

/// <summary>
/// Moves the camera on its actor as directed by the latest take that shows a shot; when that is over, the one before takes over again.
/// Without any, the camera stays as it is. It moves last of all, when whatever the shots follow is already in place.
/// </summary>
public sealed class CameraBrain : Component
{
    readonly List<Entry> entries = [];
    (Take Take, VirtualCamera Camera)? shown;

    /// <summary>The camera's view, not counting any shaking; null while no take controls it.</summary>
    public CameraView? View { get; private set; }

    /// <summary>Raised in the first frame of a new shot, with its view.</summary>
    public event Action<CameraView>? Cut;

    internal void Show(Take take, VirtualCamera? camera, VirtualCamera? before, float share)
    {
        entries.RemoveAll(entry => entry.Take == take);
        if (camera != null) entries.Add(new(take, camera, before, share));
    }

    protected override void LateUpdate()
    {
        entries.RemoveAll(static entry => entry.Take.IsOver || !entry.Camera.IsAlive());
        View = null;
        if (entries.Count == 0) return;
        var latest = entries.MaxBy(static entry => entry.Take.Number);
        var view = latest.Camera.View;
        if (latest.Before.IsAlive()) view = CameraView.Mix(latest.Before!.View, view, latest.Share);
        View = view;
        if (shown != (latest.Take, latest.Camera))
        {
            shown = (latest.Take, latest.Camera);
            Cut?.Invoke(latest.Camera.View);
        }
        if (Get<Camera>() is { } camera) Tremble(view).ApplyTo(camera);
    }

    /// <summary>Shakes the view. The target moves along a little, so that the picture shifts more than it turns.</summary>
    static CameraView Tremble(CameraView view)
    {
        var shift = Vector3.Zero;
        foreach (var source in KilnHost.Current.Impulses) shift += source.Shift;
        if (shift == default || view.Target == view.Eye) return view;
        shift = Vector3.Transform(shift, Angles.Looking(view.Target - view.Eye, Vector3.UnitY));
        return view with { Eye = view.Eye + shift, Target = view.Target + shift * 0.4f };
    }

    readonly record struct Entry(Take Take, VirtualCamera Camera, VirtualCamera? Before, float Share);
}
