namespace Vesk;

/// <summary>
/// A screen that is opened to be answered, over a game that waits meanwhile. The first answer counts: the screen closes its panel,
/// then the task ends. Put it on an actor of the screen's scene.
/// </summary>
public interface IQuestion<TAnswer>
{
    Task<TAnswer> Ask();
}
