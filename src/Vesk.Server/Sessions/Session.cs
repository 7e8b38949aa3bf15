namespace Vesk.Server;

/// <summary>
/// The user and terminal behind an access token, which is the key. A session survives restarts, since clients reconnect with
/// the token, and ends when the terminal connects with a newer one.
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
    /// Admits the holder of a token and returns their user. The terminal's older sessions end only now, since the client
    /// might not have received the newer token before.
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
