/*
 * Sets the language and the push token of a device, which is named by its terminal key alone.
 */
namespace Vesk.Contract;

[OperationGroup("terminal")]
public interface ITerminal
{
    [Operation("set_client_lang")]
    Task<bool> SetClientLang(LANG_CODE clientLang, Ulid terminalKey);

    [Operation("set_firebase_push_token")]
    Task<bool> SetFirebasePushToken(string token, Ulid terminalKey);
}
