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

    Ulid PressPlayHere()
    {
        StepUntil(() => Scenes.IsLoaded("SnsLink") && Locks == 0);
        Step(30);
        Press("Label_SignIn_Here");
        AwaitMap();
        return UserConfig.UserKey;
    }
}
