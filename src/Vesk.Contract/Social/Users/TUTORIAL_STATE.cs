/*
 * Keeps tutorial progress in one int, with one bit for each step.
 */
namespace Vesk.Contract;

/// <summary>The steps of the tutorial that are done.</summary>
[Flags]
public enum TUTORIAL_STATE : int
{
    None = 0,
    /// <summary>
    /// Steps combine with a bitwise or: UserName and Avatar done give 1 | 4 = 5.
    /// </summary>
    UserName = 1 << 0,
    Gender = 1 << 1,
    Avatar = 1 << 2,
    Dominant = 1 << 3,
    Position = 1 << 4,
    SupportTeam = 1 << 5,
    HomeStadium = 1 << 6,
    ConstructHomeStadium = 1 << 7,
    FriendGame1 = 1 << 16,
    FriendGame2 = 1 << 17,
    FriendGame3 = 1 << 18,
    FirstCheckin = 1 << 24,
    GameStart = 1 << 25,
    FinishTutorial = 1 << 26,
}
