/*
 * Builds the dialog that offers the pages with rules, two of them only when the language is
 * Japanese. The buttons get their pages from OptionController, which also opens the window;
 * closing by the background or a flick is set up here.
 */
namespace Vesk.Profile;

/// <summary>The choice between the pages with rules. Two of them are for Japan only.</summary>
sealed class RuleWindow : Component
{
    public required Dialog Window { get; init; }
    public required SimplePressButtonPane TermsOfUseButton { get; init; }
    public required SimplePressButtonPane PrivacyPolicyButton { get; init; }
    /// <summary>
    /// Null unless the language was Japanese when Build ran. The same check decides the next
    /// button, so either both exist or neither does.
    /// </summary>
    public required SimplePressButtonPane? SpecialCommercialLawButton { get; init; }
    public required SimplePressButtonPane? FundSettlementActButton { get; init; }

    public static RuleWindow Build()
    {
        var isJapanese = SystemSetting.GetLangCode() == LANG_CODE.JA;
        var (use, privacy) = (Choice("Label_Terms_Use"), Choice("Label_Terms_Privacy"));
        var trade = isJapanese ? Choice("Label_Options_Trade") : null;
        var funds = isJapanese ? Choice("Label_Options_Funds") : null;
        // OfType drops the nulls, so the dialog gets four choices in Japanese and two otherwise.
        var choices = new[] { use, privacy, trade, funds }.OfType<Component>().ToArray();
        var window = Ui.ChoiceDialog(Icons.Page, OptionScene.Text("Rules"), choices);
        window.Background.Actor.Add(new SimplePressButtonPane { SEName = UiSound.Back, OnReactionComplete = _ => window.Run(window.Close) });
        window.CloseOnFlick();
        return window.Actor.Add(new RuleWindow
        {
            Window = window,
            TermsOfUseButton = use,
            PrivacyPolicyButton = privacy,
            SpecialCommercialLawButton = trade,
            FundSettlementActButton = funds
        });
    }

    static SimplePressButtonPane Choice(string text) => Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText(text));
}
