namespace Vesk.Server;

/// <summary>A page with news of the game, named without its language.</summary>
internal sealed record News(string Page, DateTime Date);
