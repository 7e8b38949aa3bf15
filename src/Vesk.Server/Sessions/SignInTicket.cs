using System.Security.Cryptography;

namespace Vesk.Server;

/// <summary>
/// Signs in the user of one terminal. Its text is its key, and the only way to it. It may be shown again until that user
/// has started, in case the answer got lost.
/// </summary>
sealed class SignInTicket
{
    public Ulid Terminal { get; set; }

    /// <summary>A new ticket for a terminal; its old one becomes worthless.</summary>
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

    /// <summary>The people who have played on this computer, the last one first.</summary>
    public static IEnumerable<Ulid> Players(Documents documents) => documents.Owners<Profile>()
        .Select(owner => Ulid.TryParse(owner, out var user) ? user : default)
        .Where(user => documents.Read<Profile>(user) is { IsComputer: false, Name: not "" })
        .OrderByDescending(user => documents.Read<Presence>(user).LastSeen);

    /// <summary>Lets the terminal choose among these people. Nobody for an unknown ticket.</summary>
    public static IReadOnlyList<Ulid> Offer(Documents documents, string ticket)
    {
        const int most = 20;
        if (!documents.Has<SignInTicket>(ticket)) return [];
        return documents.Edit<Terminal>(documents.Read<SignInTicket>(ticket).Terminal).Offered = [.. Players(documents).Take(most)];
    }

    /// <summary>The user to sign in with: a new one, or whoever began on this terminal and has no name yet. Null for an unknown ticket.</summary>
    /// <param name="player">The name of somebody who has played on this computer, to be him instead.</param>
    public static Ulid? Redeem(GameWorld world, Documents documents, string ticket, string? player)
    {
        if (!documents.Has<SignInTicket>(ticket)) return null;
        var terminal = documents.Edit<Terminal>(documents.Read<SignInTicket>(ticket).Terminal);
        if (player is not null)
        {
            terminal.Offered = [.. Players(documents).Where(user => documents.Read<Profile>(user).Name == player)];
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
