using Vesk.Contract;

namespace Vesk.Tests;

/// <summary>The language outlives a host. Tests that speak another one give it back before they dispose of theirs.</summary>
static class TestLanguage
{
    public static void Reset()
    {
        SystemSetting.SetSystemLangCodeForLangCode(LANG_CODE.EN);
        SystemSetting.LoadKeys();
        Language.SetGameLanguage(LANG_CODE.EN);
    }
}
