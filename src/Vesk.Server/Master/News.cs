namespace Vesk.Server;

/// <summary>A page with news of the game, named without its language.</summary>
sealed record News(string Page, DateTime Date);
