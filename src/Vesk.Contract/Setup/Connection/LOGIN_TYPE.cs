/*
 * Names the ways to sign in, with 0 for none.
 */
namespace Vesk.Contract;

public enum LOGIN_TYPE : short
{
    None = 0,
    Email = 1,
    Google = 2,
    Apple = 3,
    Facebook = 4,
    Twitter = 5,
    Line = 6,
}
