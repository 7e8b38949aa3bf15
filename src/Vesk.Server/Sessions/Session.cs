namespace Vesk.Server;

/// <summary>
/// What an access token stands for; the token is its key. It outlives a restart, since clients reconnect with it, and
/// ends when the same terminal connects with a newer one.
/// </summary>
internal sealed class Session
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

    /// <summary>Ends the terminal's older sessions: whoever connects with a token has received it.</summary>
    public static Session Enter(Documents documents, Ulid token)
    {
        var session = documents.Read<Session>(token);
        var tokens = documents.Read<Terminal>(session.Terminal).Tokens;
        if (tokens.IndexOf(token) > 0)
            EndBefore(documents, documents.Edit<Terminal>(session.Terminal).Tokens, token);
        return session;
    }

    private static void EndBefore(Documents documents, List<Ulid> tokens, Ulid token)
    {
        var older = tokens.IndexOf(token);
        foreach (var old in tokens[..older])
        {
            documents.Remove<Session>(old);
            AnsweredRequests.Forget(documents, old);
        }

        tokens.RemoveRange(0, older);
    }
}
