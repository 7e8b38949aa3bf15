/*
 * Stores a device's language and push token, returning false for unknown terminals or unacceptable
 * values.
 */
namespace Vesk.Server;

sealed class TerminalCall(Documents documents) : ITerminal
{
    public async Task<bool> SetClientLang(LANG_CODE clientLang, Ulid terminalKey)
    {
        // Has comes first because Edit is also how ConnectionCall creates terminals.
        if (!documents.Has<Terminal>(terminalKey) || !Enum.IsDefined(clientLang)) return false;
        documents.Edit<Terminal>(terminalKey).Language = clientLang;
        return true;
    }

    public async Task<bool> SetFirebasePushToken(string token, Ulid terminalKey)
    {
        if (!documents.Has<Terminal>(terminalKey) || token.Length > 1000) return false;
        documents.Edit<Terminal>(terminalKey).PushToken = token;
        return true;
    }
}
