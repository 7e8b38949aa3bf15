/*
 * Checks what the local store gives back: lists, records, the first-run mark and the language
 * settings. Damaged or missing data must lead to an empty or new value, not to an exception. Each
 * test gets a host of its own, and Dispose resets the language as well, because tests here change
 * it.
 */
using Kiln;
using Vesk.Contract;

namespace Vesk.Tests;

public sealed class StoredValueTests : IDisposable
{
    readonly KilnHost host = new();

    /// <summary>
    /// The first case passes no numbers, so an empty list is saved and must come back empty.
    /// </summary>
    [Theory]
    [InlineData()]
    [InlineData(3, -1, int.MaxValue)]
    public void Lists_come_back_as_they_were(params int[] numbers)
    {
        LocalSaveDataManager.SaveList("WeeklyStadiumReward", numbers);
        Assert.Equal(numbers, LocalSaveDataManager.LoadList("WeeklyStadiumReward"));
    }

    /// <summary>
    /// The first text holds a whole list, the second is only its beginning, and the third isn't in
    /// the format at all. The last two give no numbers, so an empty list is expected.
    /// </summary>
    [Theory]
    [InlineData("AAEAAAD/////AQAAAAAAAAAEAQAAAH5TeXN0ZW0uQ29sbGVjdGlvbnMuR2VuZXJpYy5MaXN0YDFbW1N5c3RlbS5JbnQzMiwgbXNjb3JsaWIsIFZlcnNpb249NC4wLjAuMCwgQ3VsdHVyZT1uZXV0cmFsLCBQdWJsaWNLZXlUb2tlbj1iNzdhNWM1NjE5MzRlMDg5XV0DAAAABl9pdGVtcwVfc2l6ZQhfdmVyc2lvbgcAAAgICAkCAAAAAwAAAAMAAAAPAgAAAAQAAAAIAQAAAAIAAAADAAAAAAAAAAsAAAAA", 1, 2, 3)]
    [InlineData("AAEAAAD/////AQAAAAAAAAAEAQAAAH5TeXN0ZW0u")]
    [InlineData("no list at all")]
    public void Lists_in_the_common_format_are_read_and_damaged_ones_count_as_empty(string stored, params int[] numbers)
    {
        LocalSaveDataManager.SaveValue("list", stored);
        Assert.Equal(numbers, LocalSaveDataManager.LoadList("list"));
    }

    [Fact]
    public void Records_come_back_and_damaged_ones_count_as_new()
    {
        LocalDataManager.Save(new PlayerData { UserKey = "mine" });
        Assert.Equal("mine", LocalDataManager.Load<PlayerData>("PlayerData").UserKey);
        // Writes over the record under the same key with text that can't be parsed. Load then
        // returns a new PlayerData, whose UserKey is empty.
        LocalSaveDataManager.SaveValue("PlayerData", "{");
        Assert.Equal("", LocalDataManager.Load<PlayerData>("PlayerData").UserKey);
    }

    [Fact]
    public void The_first_run_clears_the_store_and_later_ones_keep_it()
    {
        LocalSaveDataManager.SaveValue("old", true);
        // The store is cleared before the callback runs: "old" is gone, while "new", saved inside
        // the callback, stays.
        LocalSaveDataManager.Initialize(() => LocalSaveDataManager.SaveValue("new", 1));
        LocalSaveDataManager.Initialize(() => Assert.Fail("This was no first run."));
        // The stored number 1 reads as true, and the missing value as false.
        Assert.Equal((false, true), (LocalSaveDataManager.LoadBool("old"), LocalSaveDataManager.LoadBool("new")));
    }

    /// <summary>
    /// A region or script can decide, as with zh-TW against zh-CN. A device language that isn't
    /// taken over gives English, even Arabic, though LANG_CODE has a value for it.
    /// </summary>
    [Theory]
    [InlineData("pt-BR", LANG_CODE.PT_BR)]
    [InlineData("zh-Hant-TW", LANG_CODE.ZH_TW)]
    [InlineData("zh-TW", LANG_CODE.ZH_TW)]
    [InlineData("zh-CN", LANG_CODE.EN)]
    [InlineData("ar", LANG_CODE.EN)]
    [InlineData("ja", LANG_CODE.JA)]
    public void The_device_decides_the_first_language(string device, LANG_CODE expected) =>
        Assert.Equal(expected, SystemSetting.SystemLanguageToLangCode(device));

    [Fact]
    public void Texts_of_the_server_know_a_language_that_the_game_does_not()
    {
        SystemSetting.SetSystemLangCodeForLangCode(LANG_CODE.AR);
        SystemSetting.LoadKeys();
        Language.SetGameLanguage(SystemSetting.GetLangCode());
        Assert.Equal("كرة", new LanguageStringValue { AR = "كرة", EN = "Ball" }.ToLString());
        // The name has no Arabic form, so the English one is taken and not the Japanese.
        Assert.Equal("Mika", new PlayerNameValue { JA = "ミカ", EN = "Mika" }.ToLString());
        // The game's own texts fall back to English, while the server's text above is shown in
        // Arabic.
        Assert.Equal("Yes", SystemText.GetText("Yes"));
    }

    public void Dispose()
    {
        TestLanguage.Reset();
        host.Dispose();
    }
}
