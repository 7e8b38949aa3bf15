namespace Kiln;

/// <summary>Desktop programs have no push service: news comes over the game's own connection, and no push message ever arrives.</summary>
public static class PushMessages
{
    /// <summary>Identifies this installation to senders. The same in every run.</summary>
    public static string Token => KilnHost.Current.DeviceState.PushToken;
}
