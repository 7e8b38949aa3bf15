namespace Vesk.Contract;

/// <summary>The character shown with a login bonus.</summary>
public enum LOGIN_BONUS_AVATOR : short
{
    None = 0,
    BrannicVelt = 1,
}
