/*
 * Adds the character to show to the common item resource of a login bonus.
 */
namespace Vesk.Contract;

public partial class LoginBonusResourceValue : ItemResourceValue
{
    [Key("avator")] public LOGIN_BONUS_AVATOR Avator { get; set; }
}
