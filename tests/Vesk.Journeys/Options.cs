/*
 * Changes the language and signs out through the options, first from the title and then from the
 * map's menu, and waits for the title each time. The user's key is noted after joining and
 * compared later, so that neither way back may lead to another user.
 */
using Vesk.Api;

namespace Vesk.Journeys;

/// <summary>What the options change leads back to the title, wherever they were opened.</summary>
public sealed class Options : Journey
{
    [Fact]
    public void A_new_language_and_a_sign_out_lead_back_to_the_title()
    {
        Play(async () =>
        {
            await PressIcon("settings");
            await ChangeLanguage("Language", "Deutsch", "Yes");
            await See("Tippen zum Anpfiff");
            await PressIcon("settings");
            // The game speaks German by now, so the entry and the yes are German, while English
            // stands under its own name.
            await ChangeLanguage("Sprache", "English", "Ja");
            await JoinIn();
            var user = ZRConnectionManager.Instance!.GetUserKey();

            await Press("Menu");
            await See("Options");
            await Press("Options");
            await ChangeLanguage("Language", "日本語", "Yes");
            await See("タップでキックオフ");
            await PressIcon("settings");
            await ChangeLanguage("言語", "English", "はい");
            await KickOff();
            Assert.Equal(user, ZRConnectionManager.Instance.GetUserKey());

            await Press("Menu");
            await Press("Options");
            await SignOut();
            await Press("Tap to kick off");
            await SignIn("Go on as Player 10001");
            Assert.Equal(user, ZRConnectionManager.Instance!.GetUserKey());
        });
        Assert.Empty(TakeErrors());
    }

    /// <summary>
    /// The entry and the yes are given in the language shown before the change. Each label is
    /// awaited before it is pressed.
    /// </summary>
    async Task ChangeLanguage(string entry, string language, string yes)
    {
        await See(entry);
        await Press(entry);
        await See(language);
        await Press(language);
        await See(yes);
        await Press(yes);
    }
}
