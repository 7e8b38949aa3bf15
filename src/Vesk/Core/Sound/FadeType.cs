namespace Vesk;

/// <summary>How one piece of music follows another.</summary>
public enum FadeType
{
    /// <summary>At once.</summary>
    None = 0,

    /// <summary>One fades out, then the other fades in.</summary>
    Fade = 1,

    /// <summary>Both at the same time.</summary>
    CrossFade = 2
}
