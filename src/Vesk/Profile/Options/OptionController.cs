/*
 * Gives the rows, the rules window and the closing gestures their actions once the base class
 * finds the game ready and calls OnMenuStart. Pages get their address from a function that runs at
 * the press, because GetOptionsUrl fills the addresses only after the menu has opened. Until then,
 * and whenever the title scene is loaded, that function yields null and OpenPage does nothing.
 */
namespace Vesk.Profile;

/// <summary>The options. Before signing in, the addresses of the server's pages are unknown, so the title screen greys out their entries.</summary>
sealed class OptionController : MenuController
{
    OptionsUrlValue? addresses;

    public required DraggableScrollView List { get; init; }
    public required OptionSwitches Switches { get; init; }
    public required OptionEntries Entries { get; init; }
    public required LanguageDialogs Languages { get; init; }
    public required RuleWindow Rules { get; init; }

    /// <summary>Where pages open.</summary>
    public required Canvas ParentCanvas { get; init; }

    /// <summary>
    /// On the title no connection is up, so with the inherited value the base class would go on
    /// waiting and OnMenuStart would not run.
    /// </summary>
    protected override bool NeedsConnection => false;

    static bool IsFromTitle => Scenes.Find(SceneNames.Title) != null;

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.SEName = UiSound.Back;
        Menu.Frame.Close.OnReactionComplete = _ => Run(Finish);
        Ui.PullClose(List, () => Run(Finish));
        BindEntries();
        BindRules();
        Menu.Window.Open();
        // Comes last and isn't awaited, so the menu is usable while the addresses are on their
        // way. From the title the request is skipped, as it needs the connection.
        if (!IsFromTitle) Run(GetOptionsUrl);
    }

    void BindEntries()
    {
        Bind(Entries.Language, Languages.OpenSelectLanguageDialog);
        Bind(Entries.Rules, Rules.Window.Open);
        Bind(Entries.MuteList, () => Doors.Open(SceneNames.MuteList));
        // The pattern also fails when there is no connection manager at all, so the row is hidden
        // then too.
        Entries.MuteList.Actor.ActiveSelf = ZRConnectionManager.Instance is { IsInitialized: true };
        Bind(Entries.CheckSNS, SnsSignoutDialog.Open);
        Entries.CheckSNS.SetEnabled(SystemSetting.AuthorizedSns != LOGIN_TYPE.None);
        BindPage(Entries.Help, () => addresses?.GetHelpUrl());
        BindPage(Entries.Credit, () => addresses?.GetStaffRollUrl());
        BindPage(Entries.License, () => addresses?.GetLicenceUrl());
    }

    void BindPage(OptionRow row, Func<string?> address)
    {
        Bind(row, () => OpenPage(address(), row.Label.Text));
        row.SetEnabled(!IsFromTitle);
    }

    static void Bind(OptionRow row, Action action) => row.Button!.OnReactionComplete = _ => action();

    void BindRules()
    {
        Bind(Rules.TermsOfUseButton, () => OfLanguage("Use"));
        Bind(Rules.PrivacyPolicyButton, () => OfLanguage("Privacy"));
        // Both buttons are null unless the language is Japanese, hence the null checks here and in
        // Bind.
        foreach (var button in new[] { Rules.SpecialCommercialLawButton, Rules.FundSettlementActButton }) button?.Face().SetEnabled(!IsFromTitle);
        Bind(Rules.SpecialCommercialLawButton, () => addresses?.GetCommercialTransactionsUrl());
        Bind(Rules.FundSettlementActButton, () => addresses?.GetFundsUrl());

        // Built from the configuration instead of the fetched addresses, so these two pages also
        // open from the title.
        static string OfLanguage(string page) => $"{Config.RestServer}/web/api/Terms/{page}?lang={SystemSetting.GetLangCode()}";
    }

    void Bind(SimplePressButtonPane? button, Func<string?> address)
    {
        if (button != null) button.OnReactionComplete = _ => OpenPage(address(), button.Face().Text);
    }

    /// <summary>A page whose address has not arrived yet doesn't open.</summary>
    void OpenPage(string? address, string title)
    {
        if (!string.IsNullOrEmpty(address)) CommonWebViewDialog.Open(ParentCanvas, address, title);
    }

    async Task GetOptionsUrl() => addresses = await Own(ZRConnectionManager.Instance!.GetOptionsUrl());
}
