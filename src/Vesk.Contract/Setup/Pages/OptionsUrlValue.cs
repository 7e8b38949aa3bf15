/*
 * Builds four page addresses by appending a fixed name to WebPageUrl, while help has a complete
 * address of its own. A path has to end in a slash: "web/" gives "web/Staffroll", but "web" gives
 * "webStaffroll".
 */
namespace Vesk.Contract;

/// <summary>The pages that the options screen opens.</summary>
public partial class OptionsUrlValue : APIResponse
{
    [Key("web_url")] public string? WebPageUrl { get; set; }
    [Key("help_url")] public string? HelpPageUrl { get; set; }

    /// <summary>
    /// Throws when WebPageUrl is null, as do the other built addresses; GetHelpUrl returns its null
    /// instead.
    /// </summary>
    public string GetStaffRollUrl() => PageUrl.Append(WebPageUrl, "Staffroll");

    public string GetLicenceUrl() => PageUrl.Append(WebPageUrl, "Licence");

    public string GetCommercialTransactionsUrl() => PageUrl.Append(WebPageUrl, "CommercialTransactions");

    public string GetFundsUrl() => PageUrl.Append(WebPageUrl, "Funds");

    public string? GetHelpUrl() => HelpPageUrl;
}
