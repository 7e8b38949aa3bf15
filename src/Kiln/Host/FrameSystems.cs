namespace Kiln;

enum FramePhase
{
    /// <summary>Device events, interface events, gestures.</summary>
    Input,

    /// <summary>Animators and timelines, before the late updates.</summary>
    Animation,

    Layout,

    /// <summary>Cameras by depth, then canvases by order.</summary>
    Drawing,

    /// <summary>After the frame: merged writes and the like.</summary>
    End,

    /// <summary>Once, when the host ends.</summary>
    Shutdown
}

sealed class FrameSystems
{
    readonly List<Action>[] steps = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];

    public void Add(FramePhase phase, Action step) => steps[(int)phase].Add(step);

    public void Run(FramePhase phase)
    {
        var list = steps[(int)phase];
        for (var i = 0; i < list.Count; i++)
        {
            try
            {
                list[i]();
            }
            catch (Exception e)
            {
                Log.Error(e, $"{phase} failed");
            }
        }
    }
}
