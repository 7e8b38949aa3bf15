using Kiln;
using Vesk.Contract;

namespace Vesk.Tests;

public sealed class AccountTests : TitleTest
{
    [Fact]
    public void Who_signs_out_can_sign_in_again_as_the_same_user()
    {
        AcceptTerms();
        var user = PressPlayHere();
        Boot();
        Assert.Equal(LOGIN_TYPE.Email, SystemSetting.AuthorizedSns);

        SnsSignoutDialog.Open();
        Step(30);
        Press("Label_Options_SignOut");
        Press("Word_Return");
        Press("Label_Options_SignOut");
        Press("Label_Options_SignOut");
        AwaitTitle();
        Assert.Equal((LOGIN_TYPE.None, default(Ulid), 0), (SystemSetting.AuthorizedSns, UserConfig.UserKey, Locks));

        Press("Label_Title_Touch");
        Assert.Equal(user, PressPlayHere());
    }

    [Fact]
    public void Who_has_lost_the_settings_finds_the_player_on_this_computer()
    {
        AcceptTerms();
        var user = PressPlayHere();
        (UserConfig.UserKey, UserConfig.TerminalKey) = (default, default);
        Boot();
        Press("Label_Title_Touch");
        StepUntil(() => Scenes.IsLoaded("SnsLink") && Locks == 0);
        Step(30);

        Press("Label_SignIn_Again");
        Label? link = null;
        StepUntil(() => (link = Scenes.All<Label>().FirstOrDefault(label => label.ShownText.StartsWith("Player 1"))) != null);
        Step(30);
        PressAt(link!.Rect.ToScreen(link.Letters[0].Place.Center));
        AwaitMap();

        Assert.Equal((user, LOGIN_TYPE.Email), (UserConfig.UserKey, SystemSetting.AuthorizedSns));
    }

    Ulid PressPlayHere()
    {
        StepUntil(() => Scenes.IsLoaded("SnsLink") && Locks == 0);
        Step(30);
        Press("Label_SignIn_Here");
        AwaitMap();
        return UserConfig.UserKey;
    }
}
