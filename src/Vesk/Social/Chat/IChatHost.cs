namespace Vesk.Social;

/// <summary>The screen over which the chat lies.</summary>
interface IChatHost
{
    /// <summary>Occupied by the open chat, so that nothing else starts below it.</summary>
    Errand Errand { get; }

    bool IsCovered { get; }

    /// <summary>Opens a screen about the user's own things; completes when they are back and any changes are shown.</summary>
    Task Visit(string sceneName);

    /// <summary>Shows a stadium that the chat mentions.</summary>
    Task StadiumFocus(Ulid stadiumKey);

    void ChatOpened(bool isOpen);
}
