namespace Vesk.Server;

/// <summary>
/// What an access token stands for; the token is its key. It outlives a restart, since clients reconnect with it, and
/// ends when the same terminal connects with a newer one.
/// </summary>
sealed class Session
{
    public Ulid User { get; set; }
    public Ulid Terminal { get; set; }

    /// <summary>Gives a terminal a token for one of its users.</summary>
    public static Ulid Begin(Documents documents, Ulid terminal, Ulid user)
    {
        var token = Ulid.NewUlid();
        var session = documents.Edit<Session>(token);
        (session.User, session.Terminal) = (user, terminal);
        documents.Edit<Terminal>(terminal).Tokens.Add(token);
        return token;
    }

    /// <summary>
    /// Lets in whoever has the token, and tells who it is. The terminal's older sessions end now: before, the client might
    /// not have received the newer token.
    /// </summary>
    public static Ulid Enter(GameWorld world, Documents documents, Ulid token)
    {
        var session = documents.Read<Session>(token);
        var terminal = documents.Read<Terminal>(session.Terminal);
        if (terminal.Tokens.IndexOf(token) > 0) EndBefore(documents, documents.Edit<Terminal>(session.Terminal).Tokens, token);
        new GameCall(world, documents, session.User).Arrive(terminal.Language);
        return session.User;
    }

    static void EndBefore(Documents documents, List<Ulid> tokens, Ulid token)
    {
        var older = tokens.IndexOf(token);
        foreach (var old in tokens[..older])
        {
            documents.Remove<Session>(old);
            AnsweredRequests.HandOver(documents, old, token);
        }

        tokens.RemoveRange(0, older);
    }
}
