using System.Globalization;

namespace Vesk;

/// <summary>The keys of this device and its user, in the preferences. The server trusts whoever has the terminal key: never show or log it.</summary>
public static class UserConfig
{
    const string ClientLangKey = "client_lang";

    public static Ulid TerminalKey
    {
        get => GetKey("term_key");
        set => SetText("term_key", value.ToString());
    }

    public static Ulid UserKey
    {
        get => GetKey("user_key");
        set => SetText("user_key", value.ToString());
    }

    /// <summary>The language in which the server writes to this device; null until one has been chosen.</summary>
    public static LANG_CODE? ClientLang
    {
        get => short.TryParse(Preferences.GetText(ClientLangKey), CultureInfo.InvariantCulture, out var code)
            ? Enum.IsDefined((LANG_CODE)code) ? (LANG_CODE)code : LANG_CODE.EN
            : null;
        set => SetText(ClientLangKey, value is { } code ? ((short)code).ToString(CultureInfo.InvariantCulture) : "");
    }

    static Ulid GetKey(string name) => UlidText.TryParse(Preferences.GetText(name), out var key) ? key : default;

    static void SetText(string name, string text)
    {
        Preferences.SetText(name, text);
        Preferences.Flush();
    }
}
