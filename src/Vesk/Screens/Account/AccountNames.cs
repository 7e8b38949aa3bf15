namespace Vesk;

static class AccountNames
{
    /// <summary>Where the user is signed in; empty if nowhere.</summary>
    public static string NameOf(LOGIN_TYPE type) => type switch
    {
        LOGIN_TYPE.Email => GameText.GetText("Label_SignIn_ThisComputer"),
        LOGIN_TYPE.Line => GameText.GetText("LINE"),
        LOGIN_TYPE.None => "",
        _ => GameText.GetText(Enum.IsDefined(type) ? type.ToString() : "Label_Options_LinkedAccount")
    };
}
