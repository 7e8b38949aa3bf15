namespace Vesk.Start;

/// <summary>Signs the user in. The connection waits for it, and closes the scene when it knows who plays.</summary>
sealed class SnsLinkController : Component
{
    public required Dialog Dialog { get; init; }
    public required IReadOnlyList<LoginUrlInfo> Ways { get; init; }

    /// <summary>One for each way.</summary>
    public required IReadOnlyList<SimplePressButtonPane> Buttons { get; init; }

    protected override void Start()
    {
        SystemSetting.ClearWebViewCookie();
        for (var i = 0; i < Ways.Count; i++)
        {
            var way = Ways[i];
            Buttons[i].OnReactionComplete = _ => SignIn(way);
        }
        Dialog.Open();
    }

    void SignIn(LoginUrlInfo way)
    {
        if (way.LoginType == LOGIN_TYPE.Email) Run(() => ZRConnectionManager.Instance!.DummySnsAuth(way.Url!));
        else LoginPage.Open(this, way);
    }
}
