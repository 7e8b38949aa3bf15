namespace Vesk.Stadium;

/// <summary>What happens to the player in front. The visit shows an effect for each as long as it lasts.</summary>
public enum RingNotice
{
    None,

    /// <summary>His icon is still closed.</summary>
    Coming,

    /// <summary>He has just been unveiled.</summary>
    Arrived,

    Leaving
}
