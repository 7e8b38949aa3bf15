namespace Vesk.Social;

/// <summary>A line that somebody has written, or a notice from the game.</summary>
/// <param name="Key">Rises with time.</param>
/// <param name="Author">Null for the game.</param>
/// <param name="Text">Shown as it is.</param>
/// <param name="Notice">Where a notice leads.</param>
sealed record ChatLine(Ulid Key, UserBase? Author, string Text, ChatNotification2Value? Notice = null)
{
    /// <summary>The author's key; empty for the game.</summary>
    public Ulid User => Author?.Key ?? default;

    public DateTime Time => Key.Time.UtcDateTime;

    /// <summary>Leaves out lines whose author is missing from the answer.</summary>
    public static IEnumerable<ChatLine> Of(ChatMessage2Response answer)
    {
        var authors = (answer.UserSimpleInfoList ?? []).DistinctBy(static user => user.Key).ToDictionary(static user => user.Key);
        foreach (var message in answer.ChatMessageList ?? [])
        {
            var author = authors.GetValueOrDefault(message.UserKey);
            if (author != null || message.UserKey == default) yield return new(message.MessageKey, author, WorldManager.ChatLimitReplace(message));
        }
    }

    public static IEnumerable<ChatLine> OfGame(IEnumerable<ChatMessage2Value>? notices) =>
        (notices ?? []).Select(static notice => new ChatLine(notice.MessageKey, null, WorldManager.ChatLimitReplace(notice), notice.NotificationValue));
}
