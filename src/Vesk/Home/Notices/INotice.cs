namespace Vesk.Home;

/// <summary>Something that the map has to tell the user. The task completes when they have read it, or at once if there is nothing to tell.</summary>
interface INotice
{
    Task Tell();
}
