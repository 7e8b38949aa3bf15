namespace Vesk;

/// <summary>One of the user's own street teams.</summary>
public sealed class PlayerTeamWindow : Component
{
    public required IReadOnlyList<PlayerIconWindow> Member { get; init; }

    /// <param name="onPress">Called with the key of whoever was pressed. Without it nobody can be pressed.</param>
    public void SetUp(DeckValue deck, Squad squad, Action<Ulid>? onPress = null)
    {
        for (var i = 0; i < Member.Count; i++)
        {
            var member = deck.Players?.ElementAtOrDefault(i);
            var key = member?.PlayerType == DUEL_PLAYER_TYPE.User ? squad.User.Key : member?.PlayerKey ?? default;
            var player = squad.Member(key);
            Member[i].Ring = player is { IsUser: true } ? Palette.Turf400 : null;
            Member[i].Setup(player, onPress == null || player == null ? null : () => onPress(key));
        }
    }
}
