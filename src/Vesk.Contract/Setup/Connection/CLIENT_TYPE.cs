/*
 * Names the kind of client; MAX repeats the highest value, iOS, and has to follow any addition.
 */
namespace Vesk.Contract;

public enum CLIENT_TYPE : short
{
    None = 0,
    Test = 1,
    Android = 2,
    iOS = 3,
    MAX = iOS,
}
