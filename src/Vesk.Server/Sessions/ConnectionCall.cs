/*
 * Takes a client from its first contact to an access token. Start records the device and then goes
 * one of two ways: without both keys it answers with sign-in links, and with both it lets Admit
 * check the user and begin a session. A new device therefore calls Start twice, fetching a user
 * key through one of the links in between. The Terminal document carries the state from one call
 * to the next: its ticket, its users and those offered to it.
 */
namespace Vesk.Server;

/// <summary>What a client asks before it has an access token.</summary>
sealed class ConnectionCall(GameWorld world, Operator operate, Documents documents) : IConnection
{
    const int LongestText = 200;

    public async Task<ConnectionSetupResponse?> Setup(string clientVersion, CLIENT_TYPE clientType) => new()
    {
        RestServerUrl = world.Address,
        WssrServerUrl = world.Address,
        VersionStatus = operate.Accepts(clientVersion) ? VERSION_STATUS.CurrentVersion : VERSION_STATUS.NeedUpdate,
    };

    public async Task<MaintenanceResponse?> CheckMaintenanceMode() => new() { Info = operate.Maintenance };

    public async Task<TermsUrlValue?> GetTermsUrl() => new() { WebServerUrl = world.Address + "/" };

    public async Task<OptionsUrlValue?> GetOptionsUrl(Ulid terminalKey)
    {
        // The language's name becomes part of the path, as in /web/EN/Help, and Pages.Show parses
        // it back.
        var language = documents.Read<Terminal>(terminalKey).Language;
        return new()
        {
            WebPageUrl = $"{world.Address}/web/{language}/Options/",
            HelpPageUrl = $"{world.Address}/web/{language}/Help",
        };
    }

    public async Task<ConnectionStartResponse?> Start(ConnectionTerminal terminal, Ulid userKey)
    {
        // A device without a key gets a new one, which has no users yet, so it is asked to sign in
        // even if it sent a user key.
        var key = terminal.TerminalKey == default ? Ulid.NewUlid() : terminal.TerminalKey;
        Remember(key, terminal);
        return terminal.TerminalKey == default || userKey == default ? AskToSignIn(key) : await Admit(key, userKey);
    }

    void Remember(Ulid key, ConnectionTerminal terminal)
    {
        var known = documents.Edit<Terminal>(key);
        known.ClientType = terminal.ClientType;
        known.ClientVersion = Cut(terminal.ClientVersion);
        known.Info = Cut(terminal.TerminalInfo);
        known.Language = Enum.IsDefined(terminal.ClientLang) ? terminal.ClientLang : LANG_CODE.EN;
    }

    /// <summary>
    /// Null passes through, because comparing a null length gives false.
    /// </summary>
    static string? Cut(string? text) => text?.Length > LongestText ? text[..LongestText] : text;

    /// <summary>The first link creates a new user. Earlier players are offered too, or they could never get back in without their keys.</summary>
    ConnectionStartResponse AskToSignIn(Ulid terminal)
    {
        var ticket = SignInTicket.Issue(documents, terminal);
        List<LoginUrlInfo> links = [SignIn("")];
        var users = documents.Read<Terminal>(terminal).Users;
        // Users of this terminal come first, the latest leading; the others have index -1 and keep
        // their order by last visit. With Users [A, B] and known users C, B, A, the order is B, A,
        // C. Two are enough to tell whether the list page is needed.
        var players = SignInTicket.KnownUsers(documents).OrderByDescending(users.IndexOf).Take(2).ToList();
        if (players.Count > 0) links.Add(SignIn("&player=" + Uri.EscapeDataString(documents.Read<Profile>(players[0]).Name)));
        if (players.Count > 1) links.Add(new() { LoginType = LOGIN_TYPE.None, Url = $"{world.Address}/web/Players?ticket={ticket}" });
        return new() { TerminalKey = terminal, IsNeedLogin = true, LoginUrlInfoList = [.. links] };

        LoginUrlInfo SignIn(string player) => new() { LoginType = LOGIN_TYPE.Email, Url = $"{world.Address}/web/SignIn?ticket={ticket}{player}" };
    }

    async Task<ConnectionStartResponse> Admit(Ulid terminal, Ulid user)
    {
        var device = documents.Edit<Terminal>(terminal);
        var users = device.Users;
        // Removing and adding again moves the user to the end, since the latest comes last:
        // signing in A turns [A, B] into [B, A]. Somebody who was only offered joins the list
        // here.
        if (users.Remove(user) || device.Offered.Contains(user)) users.Add(user);
        device.Offered = [];
        var call = new GameCall(world, documents, user);
        var isKnown = call.UserExists(user);

        // The device still has both keys, but the server has lost its data: there is nobody to sign in as.
        if (!isKnown && users.Count == 0 && !SignInTicket.KnownUsers(documents).Any()) users.Add(user);
        // A user who is neither listed, offered nor covered by the case of lost data is refused
        // before anything is set up for them.
        if (!users.Contains(user)) throw new CallFailure(ERROR_CODE.AuthenticationError);
        if (!isKnown)
        {
            call.SetUp();
            if (world.Store.LastLoss != 0) call.Notify(new Notice { Type = NOTIFICATION_TYPE.FreeMessage, TextId = "Notice_BeginAnew" });
        }

        // Arriving with a user key shows that the sign-in answer got through, so the ticket is no
        // longer needed for a repeat.
        SignInTicket.Cancel(documents, terminal);
        call.EndOpenGame();
        if (call.NeedsTutorial && !world.Options.Tutorial) call.SkipTutorial(device.Language);

        // Read after SkipTutorial, which may have changed it. A user who still needs the tutorial
        // gets no session, just a default token.
        var needsTutorial = call.NeedsTutorial;
        return new()
        {
            TerminalKey = terminal,
            IsNeedSetup = needsTutorial,
            UserDetail = await call.GetUserDetail(default),
            AccessToken = needsTutorial ? default : Session.Begin(documents, terminal, user),
        };
    }
}
