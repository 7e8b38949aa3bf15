namespace Vesk.Social;

/// <summary>
/// A chat as it was last heard. Nothing is merged: what is shown is the last answer, and behind it what the user has sent since,
/// until an answer has caught up with it.
/// </summary>
/// <param name="team">Whose chat it is; 0 for everybody's.</param>
sealed class ChatLines(long team)
{
    readonly List<ChatLine> sent = [];
    ChatLine[] heard = [];

    public long Team => team;

    /// <summary>False until there was an answer.</summary>
    public bool IsHeard { get; private set; }

    /// <param name="lines">The oldest first.</param>
    public void Hear(IEnumerable<ChatLine> lines)
    {
        heard = [.. lines];
        IsHeard = true;
        if (heard is [.., var last]) sent.RemoveAll(line => line.Key.CompareTo(last.Key) <= 0);
    }

    public void Add(ChatLine line) => sent.Add(line);

    /// <param name="mutes">Whom the user doesn't want to read.</param>
    public IEnumerable<ChatLine> Shown(List<Ulid> mutes) => heard.Concat(sent).Where(line => !mutes.Contains(line.User));
}
