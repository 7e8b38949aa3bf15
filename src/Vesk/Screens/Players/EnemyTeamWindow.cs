namespace Vesk;

/// <summary>Another user's street team of three.</summary>
public sealed class EnemyTeamWindow : Component
{
    public required IReadOnlyList<PlayerIconWindow> Member { get; init; }

    /// <summary>If the user has no team yet, the three stay as they are.</summary>
    /// <param name="onPress">Called with whoever is pressed.</param>
    public void SetUp(UserDetail user, Action<Footballer>? onPress = null)
    {
        if (user.OtherUserState?.Deck?.Players is not { } players) return;
        for (var i = 0; i < Member.Count; i++)
        {
            var player = players.ElementAtOrDefault(i) is { } member ? Footballer.Of(member, user) : null;
            Member[i].Setup(player, onPress == null || player == null ? null : () => onPress(player));
        }
    }
}
