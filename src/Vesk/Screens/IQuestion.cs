namespace Vesk;

/// <summary>
/// A screen that asks the user something while the game below it waits. Only the first answer counts: the screen closes its
/// panel, then the task completes. Put it on an actor of the screen's scene.
/// </summary>
public interface IQuestion<TAnswer>
{
    Task<TAnswer> Ask();
}
