using Vesk.Api.Rest;

namespace Vesk.Api;

/// <content>Who plays: the server knows them, or they sign in, or they go through the tutorial first.</content>
public sealed partial class ZRConnectionManager
{
    public const string SignInScene = "SnsLink";
    public const string TutorialScene = "Tutorial";

    /// <summary>The user has to sign in, which needs the master data.</summary>
    public bool IsSNSAuthWaiting { get; private set; }

    /// <summary>The ways to sign in that the server offers.</summary>
    public IReadOnlyList<LoginUrlInfo> LoginUrlInfoList { get; private set; } = [];

    /// <summary>The user as the server described them at the start.</summary>
    public UserDetail? UserData { get; private set; }

    /// <summary>Ends a sign-in.</summary>
    public void FinishAuth(Ulid userKey, LOGIN_TYPE loginType)
    {
        SystemSetting.SetAutholizedSns(loginType);
        UserConfig.UserKey = userKey;
        SetStatus(API_CONNECTION_STATUS.NeedAuth);
    }

    /// <summary>Signs in by a link that needs no page.</summary>
    public async Task DummySnsAuth(string url)
    {
        using var overlay = CallOverlay.Open();
        var patience = new Patience(isNeeded: true);
        FinishAuth(await CallUntilAnswered(() => SignInLink.Follow(url, patience.End), patience), LOGIN_TYPE.Email);
    }

    /// <summary>Ends the tutorial; the user then enters like any other.</summary>
    public async Task<TutorialFinishResponse?> FinishTutorial()
    {
        var answer = await AskTutorial((server, terminal, user) => server.FinishTutorial(terminal, user));
        SetStatus(API_CONNECTION_STATUS.NeedAuth);
        return answer;
    }

    /// <summary>False if the server is in maintenance.</summary>
    async Task<bool> Authenticate()
    {
        while (true)
        {
            SetStatus(API_CONNECTION_STATUS.NeedAuth);
            SetStatus(API_CONNECTION_STATUS._AuthStart);
            if (await FindMaintenance()) return false;

            var start = await Introduce();
            UserData = start.UserDetail;
            if (start.IsNeedLogin) await SignIn(start);
            else if (start.IsNeedSetup) await GoThroughTutorial();
            else
            {
                accessToken = start.AccessToken;
                if (UserData != null) GlobalUserLoginEvent?.Invoke(UserData);
                SetStatus(API_CONNECTION_STATUS.Authorized);
                return true;
            }
        }
    }

    async Task<ConnectionStartResponse> Introduce()
    {
        var start = await Own(StartAsUser());
        if (PushMessages.Token is { Length: > 0 } token) await Own(Terminal.SetFirebasePushToken(token));
        await Own(Terminal.SetClientLang(SystemSetting.GetLangCode()));
        return start;
    }

    /// <summary>If the server doesn't know the user, or not on this device, every start would fail. So this lets them sign in again.</summary>
    static async Task<ConnectionStartResponse> StartAsUser()
    {
        var user = UserConfig.UserKey;
        try
        {
            return await Connection.Start(user);
        }
        catch (ZRAPIAuthenticationException e) when (user != default)
        {
            Log.Warn($"The server doesn't let the user in: {e.Message}");
            return await Connection.Start(default);
        }
    }

    async Task SignIn(ConnectionStartResponse start)
    {
        LoginUrlInfoList = start.LoginUrlInfoList ?? [];
        SystemSetting.SetHasFinishedTutorial(false);
        GlobalNeedUserLoginEvent?.Invoke();

        IsSNSAuthWaiting = true;
        await Until(() => HasMasterData);
        await Own(KilnSceneManager.Instance.LoadSceneWithSpindle(SignInScene));
        VuiUIManager.Instance?.ConnectionClose(true);
        await Until(() => status != API_CONNECTION_STATUS._AuthStart);
        IsSNSAuthWaiting = false;
        VuiUIManager.Instance?.ConnectionOpen(true);
        await Own(KilnSceneManager.Instance.UnloadScene(SignInScene));
    }

    async Task GoThroughTutorial()
    {
        if (UserData != null) GlobalNeedUserSetupEvent?.Invoke(UserData);
        SetStatus(API_CONNECTION_STATUS.NeedTutorial);
        SetStatus(API_CONNECTION_STATUS._TutorialStart);

        VuiUIManager.Instance?.OpenFlickeringPrevention(VuiUIManager.CoverTime, true);
        await Own(KilnSceneManager.Instance.LoadSceneWithSpindle(TutorialScene, isAdditive: false));
        VuiUIManager.Instance?.ConnectionClose(true);
        await Until(() => status != API_CONNECTION_STATUS._TutorialStart);
        VuiUIManager.Instance?.ConnectionOpen(true);
    }
}
