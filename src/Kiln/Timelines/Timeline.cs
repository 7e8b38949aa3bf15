namespace Kiln;

/// <summary>
/// What happens when: plain data, shared by everything that plays it. A <see cref="Director"/> makes a <see cref="Take"/> of it with
/// copies of all tracks and acts, so these may keep the state of one play in their fields.
/// </summary>
/// <param name="Length">In seconds.</param>
/// <param name="Tracks">Processed in this order every frame.</param>
public sealed record Timeline(string Name, double Length, params Track[] Tracks)
{
    /// <summary>Returns a copy with the clips changed on all tracks of a name.</summary>
    public Timeline Change(string track, Func<Clip, Clip> change) =>
        this with { Tracks = [.. Tracks.Select(old => old.Name == track ? old with { Clips = [.. old.Clips.Select(change)] } : old)] };
}

/// <summary>An act's place on a track. Where two clips of a track overlap, the later one fades in over the earlier.</summary>
public sealed record Clip(double Start, double Length, Act Act)
{
    /// <summary>To find it by.</summary>
    public string Name { get; init; } = "";

    /// <summary>The act's own time at the start.</summary>
    public double From { get; init; }

    public double End => Start + Length;
}
