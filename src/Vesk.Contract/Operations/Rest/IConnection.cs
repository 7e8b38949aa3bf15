/*
 * Leads a client up to the realtime connection. Setup tells whether its version may connect and to
 * which servers; Start then tells who uses the terminal and, for a user who is set up, gives the
 * access token.
 */
namespace Vesk.Contract;

/// <summary>What a client asks before it has an access token.</summary>
[OperationGroup("connection")]
public interface IConnection
{
    [Operation("setup")]
    Task<ConnectionSetupResponse?> Setup(string clientVersion, CLIENT_TYPE clientType);

    [Operation("start")]
    Task<ConnectionStartResponse?> Start(ConnectionTerminal terminal, Ulid userKey);

    [Operation("check_maintenance_mode")]
    Task<MaintenanceResponse?> CheckMaintenanceMode();

    [Operation("get_terms_url")]
    Task<TermsUrlValue?> GetTermsUrl();

    [Operation("get_options_url")]
    Task<OptionsUrlValue?> GetOptionsUrl(Ulid terminalKey);
}
