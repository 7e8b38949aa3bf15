namespace Vesk;

/// <summary>
/// A footballer who has just joined the user. Opened with one, his page (<see cref="SceneNames.FriendDetail"/>) shows him and no
/// more; opened with just the key of a card, it lets the user do everything for him.
/// </summary>
/// <param name="WonHearts">Hearts won in the same duel; the page counts them up before the user's eyes.</param>
public sealed record NewFriend(FriendPlayer Card, int? WonHearts = null);
