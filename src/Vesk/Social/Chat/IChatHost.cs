namespace Vesk.Social;

/// <summary>The screen over which the chat lies.</summary>
interface IChatHost
{
    /// <summary>Opens the chat. Nothing else starts below it until its task has completed.</summary>
    void Open(Func<Task> page);

    bool IsCovered { get; }

    /// <summary>Opens a screen about the user's own things; completes when they are back and any changes are shown.</summary>
    Task Visit(string sceneName);

    /// <summary>Shows a stadium that the chat mentions.</summary>
    Task StadiumFocus(Ulid stadiumKey);

    void ChatOpened(bool isOpen);
}
