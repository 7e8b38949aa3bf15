namespace Vesk;

public enum DuelMode
{
    Invalid = -1,

    /// <summary>Against a footballer who appears at a stadium.</summary>
    Single = 0,

    /// <summary>A street battle: three matches against the team of another user who waits at a stadium.</summary>
    Challenge = 1,

    /// <summary>Three matches against the team of somebody the user follows, without cost or gain.</summary>
    Practice = 2,

    /// <summary>Training of a special skill by stacking.</summary>
    Training1 = 3,

    /// <summary>Training of a shot by throwing.</summary>
    Training2 = 4,

    Tutorial = 5,
    Tutorial2 = 6,
    Tutorial3 = 7
}
