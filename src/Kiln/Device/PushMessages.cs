namespace Kiln;

/// <summary>There is no push service for desktop programs: news comes over the game's own connection, and no message arrives here.</summary>
public static class PushMessages
{
    /// <summary>Names this installation to whoever wants to send it something. The same in every run.</summary>
    public static string Token => KilnHost.Current.Memory.PushToken;
}
