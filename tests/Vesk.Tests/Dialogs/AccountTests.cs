/*
 * Signs in and out through the screens as a user would, and compares UserConfig.UserKey before and
 * after. SignInBy waits for the sign-in screen, presses the button with the wanted words and
 * returns the key once the map is there.
 */
using Kiln;
using Vesk.Contract;

namespace Vesk.Tests;

public sealed class AccountTests : TitleTest
{
    [Fact]
    public void Who_signs_out_can_sign_in_again_as_the_same_user()
    {
        AcceptTerms();
        var user = SignInBy("Label_SignIn_Here");
        Boot();
        Assert.Equal(LOGIN_TYPE.Email, SystemSetting.AuthorizedSns);

        SnsSignoutDialog.Open();
        Step(30);
        Press("Label_Options_SignOut");
        Press("Word_Return");
        // Return has left the question unanswered. The first press asks it again, the second
        // confirms it with a button of the same words.
        Press("Label_Options_SignOut");
        Press("Label_Options_SignOut");
        AwaitTitle();
        Assert.Equal((LOGIN_TYPE.None, default(Ulid), 0), (SystemSetting.AuthorizedSns, UserConfig.UserKey, Locks));

        Press("Label_Title_Touch");
        Assert.Equal(user, SignInBy("Label_SignIn_As", "Player 10001"));
    }

    [Fact]
    public void Who_has_lost_the_settings_finds_the_players_of_this_computer()
    {
        AcceptTerms();
        var first = SignInBy("Label_SignIn_Here");
        LoseSettings();
        Assert.NotEqual(first, SignInBy("Label_SignIn_New"));
        LoseSettings();

        AwaitSignIn();
        Press("Label_SignIn_Again");
        Label? link = null;
        StepUntil(() => (link = Scenes.All<Label>().FirstOrDefault(label => label.ShownText.StartsWith("Player 10001"))) != null);
        // The card may still be moving when its label first appears, and the place to press is
        // worked out only once.
        Step(30);
        // Beside the name: the whole card is a button.
        PressAt(link!.Rect.ToScreen(new(link.Rect.Bounds.Right - 20, link.Letters[0].Place.Center.Y)));
        AwaitMap();

        Assert.Equal((first, LOGIN_TYPE.Email), (UserConfig.UserKey, SystemSetting.AuthorizedSns));

        void LoseSettings()
        {
            (UserConfig.UserKey, UserConfig.TerminalKey) = (default, default);
            // The keys are emptied before the start, so that the game comes up without knowing its
            // user.
            Boot();
            Press("Label_Title_Touch");
        }
    }

    /// <param name="id">Of the button, with the name on it.</param>
    Ulid SignInBy(string id, string name = "")
    {
        AwaitSignIn();
        // The name is filled into the text, so Label_SignIn_As finds only the button that bears
        // this player's name.
        Press(Scenes.All<Label>().First(label => label.Text == GameText.GetText(id, name)));
        AwaitMap();
        return UserConfig.UserKey;
    }

    void AwaitSignIn()
    {
        StepUntil(() => Scenes.IsLoaded("SnsLink") && Locks == 0);
        Step(30);
    }
}
