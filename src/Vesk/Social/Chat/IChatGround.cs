namespace Vesk.Social;

/// <summary>The screen over which the chat lies.</summary>
interface IChatGround
{
    /// <summary>The open chat is one, so nothing else begins below it.</summary>
    Errand Errand { get; }

    bool IsCovered { get; }

    /// <summary>Opens a screen about the user's own things; ends when he is back and what has changed is shown.</summary>
    Task Visit(string sceneName);

    /// <summary>Shows a stadium that somebody speaks of.</summary>
    Task StadiumFocus(Ulid stadiumKey);

    void ChatOpened(bool isOpen);
}
