/*
 * Answers with a list of login bonuses, since several campaigns can be sent together.
 */
namespace Vesk.Contract;

public partial class LoginBonusResponse : APIResponse
{
    [Key("list")] public LoginBonusInfo[]? BonusList { get; set; }
}
