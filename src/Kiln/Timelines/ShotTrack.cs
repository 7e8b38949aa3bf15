namespace Kiln;

/// <summary>Shows a <see cref="VirtualCamera"/>, found by its actor's name below the director. For a <see cref="ShotTrack"/>.</summary>
public sealed record Shot(string Camera) : Act;

/// <summary>Cuts from shot to shot, and blends where they overlap. Bind it to a <see cref="CameraBrain"/>.</summary>
public sealed record ShotTrack(string Name, params Clip[] Clips) : Track(Name, Clips)
{
    VirtualCamera?[]? cameras;

    protected internal override void Frame(Take take, object? bound, double time)
    {
        if (bound is not CameraBrain brain) return;
        cameras ??= FindCameras(take.Director.Actor);
        var (shown, before, share) = ((VirtualCamera?)null, (VirtualCamera?)null, 0f);
        for (var i = 0; i < Clips.Length; i++)
        {
            if (cameras[i] is not { } camera || WeightOf(take, i, time) is not (> 0 and var weight)) continue;
            (before, shown, share) = (shown, camera, weight);
        }
        brain.Show(take, shown, before, share);
    }

    VirtualCamera?[] FindCameras(Actor stage)
    {
        var all = stage.AllInChildren<VirtualCamera>(alsoInactive: true).ToArray();
        return [.. Clips.Select(clip => clip.Act is Shot shot ? Array.Find(all, camera => camera.Actor.Name == shot.Camera) : null)];
    }
}
