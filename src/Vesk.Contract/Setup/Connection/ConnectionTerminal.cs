namespace Vesk.Contract;

/// <summary>The device as it introduces itself; its key is empty until the server has given it one.</summary>
public partial class ConnectionTerminal
{
    [Key("term_key")] public Ulid TerminalKey { get; set; }
    [Key("client_type")] public CLIENT_TYPE ClientType { get; set; }
    [Key("client_lang")] public LANG_CODE ClientLang { get; set; }
    [Key("term_info")] public string? TerminalInfo { get; set; }
    [Key("client_ver")] public string? ClientVersion { get; set; }
}
