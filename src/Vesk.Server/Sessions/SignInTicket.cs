using System.Security.Cryptography;

namespace Vesk.Server;

/// <summary>
/// Signs in a user on one terminal. The ticket's text is its key and the only way to find it. It can be used again until the
/// user has started, in case the answer got lost.
/// </summary>
sealed class SignInTicket
{
    public Ulid Terminal { get; set; }

    /// <summary>Issues a new ticket for a terminal; the old one becomes invalid.</summary>
    public static string Issue(Documents documents, Ulid terminal)
    {
        Cancel(documents, terminal);
        var ticket = RandomNumberGenerator.GetHexString(32, lowercase: true);
        documents.Edit<SignInTicket>(ticket).Terminal = terminal;
        documents.Edit<Terminal>(terminal).Ticket = ticket;
        return ticket;
    }

    public static void Cancel(Documents documents, Ulid terminal)
    {
        if (documents.Read<Terminal>(terminal).Ticket is not { } ticket) return;
        documents.Remove<SignInTicket>(ticket);
        documents.Edit<Terminal>(terminal).Ticket = null;
    }

    /// <summary>The people who have played on this computer, most recent first.</summary>
    public static IEnumerable<Ulid> KnownUsers(Documents documents) => documents.Owners<Profile>()
        .Select(owner => Ulid.TryParse(owner, out var user) ? user : default)
        .Where(user => documents.Read<Profile>(user) is { IsComputer: false, Name: not "" })
        .OrderByDescending(user => documents.Read<Presence>(user).LastSeen);

    /// <summary>Lets the terminal sign in as any of these players. Empty for an unknown ticket.</summary>
    public static IReadOnlyList<Ulid> Offer(Documents documents, string ticket)
    {
        const int most = 20;
        if (!documents.Has<SignInTicket>(ticket)) return [];
        return documents.Edit<Terminal>(documents.Read<SignInTicket>(ticket).Terminal).Offered = [.. KnownUsers(documents).Take(most)];
    }

    /// <summary>Returns the user to sign in as: a new one, or one begun on this terminal who has no name yet. Null for an unknown ticket.</summary>
    /// <param name="player">Name of an earlier player on this computer, to sign in as them instead.</param>
    public static Ulid? Redeem(GameWorld world, Documents documents, string ticket, string? player)
    {
        if (!documents.Has<SignInTicket>(ticket)) return null;
        var terminal = documents.Edit<Terminal>(documents.Read<SignInTicket>(ticket).Terminal);
        if (player is not null)
        {
            terminal.Offered = [.. KnownUsers(documents).Where(user => documents.Read<Profile>(user).Name == player)];
            return terminal.Offered is [var known, ..] ? known : null;
        }

        var user = terminal.Users.Find(user => documents.Read<Profile>(user).Name == "");
        if (user == default)
        {
            user = Ulid.NewUlid();
            new GameCall(world, documents, user).SetUp();
            terminal.Users.Add(user);
        }

        return user;
    }
}
