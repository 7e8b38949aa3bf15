namespace Kiln;

/// <summary>
/// What happens when: data, shared by all who play it. A <see cref="Director"/> makes a <see cref="Take"/> of it with copies of
/// all tracks and acts, so the state of one play may lie in their fields.
/// </summary>
/// <param name="Length">In seconds.</param>
/// <param name="Tracks">Each frame they have their turn in this order.</param>
public sealed record Timeline(string Name, double Length, params Track[] Tracks)
{
    /// <summary>The same with other clips on all tracks of a name.</summary>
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
