namespace Vesk;

/// <summary>
/// Somebody who has just joined the user. His page (<see cref="SceneNames.FriendDetail"/>) shows him and no more; opened about the key
/// of a card alone, it lets the user do everything for him.
/// </summary>
/// <param name="WonHearts">What a duel has brought besides: the page counts it before the user's eyes.</param>
public sealed record NewFriend(FriendPlayer Card, int? WonHearts = null);
