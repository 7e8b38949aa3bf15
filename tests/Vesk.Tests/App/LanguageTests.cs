/*
 * Checks what depends on the language in dates and chat names, and that portraits don't depend on
 * it. The tests set the game language directly, without a boot.
 */
using Vesk.Content;
using Vesk.Content.People;
using Vesk.Contract;
using Vesk.Social;

namespace Vesk.Tests;

public sealed class LanguageTests : UiTest
{
    [Theory]
    [InlineData(LANG_CODE.EN, "Mon 28 Dec, 15:00")]
    [InlineData(LANG_CODE.FR, "lun. 28 déc., 15:00")]
    [InlineData(LANG_CODE.DE, "Mo, 28. Dez., 15:00")]
    [InlineData(LANG_CODE.JA, "12月28日(月) 15:00")]
    public void Days_are_written_as_usual_in_each_language(LANG_CODE code, string moment)
    {
        Language.SetGameLanguage(code);
        Assert.Equal(moment, new DateTime(2026, 12, 28, 15, 0, 0, DateTimeKind.Local).Moment());
    }

    /// <summary>
    /// French puts a space before the colon, here one at which the line can't break.
    /// </summary>
    [Theory]
    [InlineData(LANG_CODE.EN, "Mika:")]
    [InlineData(LANG_CODE.FR, "Mika\u00A0:")]
    public void A_colon_follows_the_name_of_who_speaks(LANG_CODE code, string name)
    {
        Language.SetGameLanguage(code);
        var bar = ChatBar.Build().On(Canvas);
        bar.Show(new(Ulid.NewUlid(), new UserSimpleInfo { Name = "Mika" }, "Salut"), Icons.Home);
        Assert.Equal(name, bar.RecentUserNameText.Text);
    }
    [Fact]
    public void A_portrait_is_made_once_for_all_languages()
    {
        var folder = Directory.CreateTempSubdirectory("vesk-cache-").FullName;
        // A new, empty folder keeps files of other tests out of the count.
        Assets.Cache = new(folder);
        // Counts the files after each language. If the language were part of what a portrait is
        // stored under, the numbers would grow and differ. ToArray makes the portraits now, before
        // the folder is deleted.
        var files = ((LANG_CODE[])[LANG_CODE.EN, LANG_CODE.DE, LANG_CODE.FR]).Select(code =>
        {
            Language.SetGameLanguage(code);
            Portraits.BustPng(FootballerLook.Of((AvatarValue?)null), 16, 16);
            return Directory.GetFiles(folder).Length;
        }).ToArray();
        Directory.Delete(folder, true);
        Assert.Single(files.Distinct());
    }
}
