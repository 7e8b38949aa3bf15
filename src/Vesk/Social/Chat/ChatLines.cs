namespace Vesk.Social;

/// <summary>
/// A chat as last received. Nothing is merged: it shows the last answer, and after that what the user has sent since, until an
/// answer has caught up with it.
/// </summary>
/// <param name="team">Whose chat it is; 0 for everybody's.</param>
sealed class ChatLines(long team)
{
    readonly List<ChatLine> sent = [];
    ChatLine[] heard = [];

    public long Team => team;

    /// <summary>False until the first answer.</summary>
    public bool IsHeard { get; private set; }

    /// <param name="lines">The oldest first.</param>
    public void Hear(IEnumerable<ChatLine> lines)
    {
        heard = [.. lines];
        IsHeard = true;
        if (heard is [.., var last]) sent.RemoveAll(line => line.Key.CompareTo(last.Key) <= 0);
    }

    public void Add(ChatLine line) => sent.Add(line);

    /// <param name="mutes">The users who are muted.</param>
    public IEnumerable<ChatLine> Shown(List<Ulid> mutes) => heard.Concat(sent).Where(line => !mutes.Contains(line.User));
}
