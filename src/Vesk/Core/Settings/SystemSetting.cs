using System.Net;

namespace Vesk;

/// <summary>What this device remembers besides the user's own data. Each change is saved at once.</summary>
public static class SystemSetting
{
    const string LangCodeKey = "SystemLangCode", SnsKey = "autholized_sns", TutorialKey = "hasFinishedTutorial";

    /// <summary>The language of this run. A new one takes effect with the next <see cref="LoadKeys"/>, which the boot calls.</summary>
    public static LANG_CODE SystemLangCode { get; private set; }

    /// <summary>The account that the user is linked with, if any.</summary>
    public static LOGIN_TYPE AuthorizedSns => (LOGIN_TYPE)Preferences.GetInt(SnsKey);

    public static bool HasFinishedTutorial => Preferences.GetText(TutorialKey) == "true";

    /// <summary>Whether screens may offer what only a developer's server supports.</summary>
    public static bool IsDeveloper { get; set; }

    /// <summary>For developers: answers come from files instead of the server.</summary>
    public static bool IsLocalProcessMode { get; set; }

    /// <summary>For developers: with <see cref="IsLocalProcessMode"/>, doesn't connect at all.</summary>
    public static bool IsForceStreamingAssetData { get; set; }

    /// <summary>For developers: keeps the server's answers as files.</summary>
    public static bool IsLocalSaveMode { get; set; }

    /// <summary>For developers: another way into the map; unused.</summary>
    public static bool IsForceDornwellMode { get; set; }

    public static LANG_CODE GetLangCode() => SystemLangCode;

    /// <summary>Loads the stored language or, on the first start, the device's.</summary>
    public static void LoadKeys()
    {
        if (!Preferences.Has(LangCodeKey)) SetSystemLangCode(DeviceLanguage.Tag);
        SystemLangCode = (LANG_CODE)Preferences.GetInt(LangCodeKey);
    }

    /// <summary>Stores the language for the next start of the game.</summary>
    public static void SetSystemLangCodeForLangCode(LANG_CODE code) => Set(LangCodeKey, (int)code);

    /// <summary>The same, for a language tag such as "pt-BR".</summary>
    public static void SetSystemLangCode(string tag) => SetSystemLangCodeForLangCode(SystemLanguageToLangCode(tag));

    public static void SetAutholizedSns(LOGIN_TYPE type) => Set(SnsKey, (int)type);

    public static void SetHasFinishedTutorial(bool finished)
    {
        Preferences.SetText(TutorialKey, finished ? "true" : "false");
        Preferences.Flush();
    }

    /// <summary>Signs the user out. This device keeps its own key, so the server will recognise it.</summary>
    public static void ResetUser()
    {
        UserConfig.UserKey = default;
        SetAutholizedSns(LOGIN_TYPE.None);
        SetHasFinishedTutorial(false);
        Preferences.Delete("Moving_EndTime");
        ClearWebViewCookie();
        LocalSaveDataManager.ForgetUser();
    }

    /// <summary>What web pages remember about the user.</summary>
    internal static CookieContainer WebCookies { get; } = new();

    /// <summary>Makes sign-in pages ask again who the user is.</summary>
    public static void ClearWebViewCookie()
    {
        foreach (var cookie in WebCookies.GetAllCookies().Cast<Cookie>()) cookie.Expired = true;
    }

    /// <summary>For developers: makes this device a new one to the server. Settings other than the language stay as they are.</summary>
    public static void ResetUserKey()
    {
        foreach (var key in new[] { "user_key", "term_key", "client_lang", SnsKey, TutorialKey, LangCodeKey }) Preferences.Delete(key);
        Preferences.Flush();
        Log.Info("Reset local SimpleConfigKey");
    }

    /// <param name="tag">Such as "pt-BR" or "zh-Hant-TW".</param>
    public static LANG_CODE SystemLanguageToLangCode(string tag) => tag.Split('-') switch
    {
        ["fr", ..] => LANG_CODE.FR,
        ["de", ..] => LANG_CODE.DE,
        ["it", ..] => LANG_CODE.IT,
        ["ja", ..] => LANG_CODE.JA,
        ["pt", ..] => LANG_CODE.PT_BR,
        ["es", ..] => LANG_CODE.ES,
        ["zh", "Hant" or "TW" or "HK" or "MO", ..] => LANG_CODE.ZH_TW,
        _ => LANG_CODE.EN
    };

    static void Set(string key, int value)
    {
        Preferences.SetInt(key, value);
        Preferences.Flush();
    }
}
