namespace Vesk.Home;

/// <summary>Something that the map has to say. It ends when the user has read it, at once if there is nothing to say.</summary>
interface INotice
{
    Task Tell();
}
