/*
 * Sets three places side by side on a card and fills them from the user's deck.
 */
namespace Vesk.Social;

/// <summary>The three of somebody's street team.</summary>
sealed class FollowerTeam : Component
{
    const int Places = 3;

    public required FollowerTeamMember[] TeamMember { get; init; }

    public static FollowerTeam Build()
    {
        var card = Ui.Card(1000, 176);
        var members = new FollowerTeamMember[Places];
        // The places start at 26, 350 and 674; each is 304 wide, which leaves gaps of 20.
        for (var i = 0; i < Places; i++) members[i] = FollowerTeamMember.Build().On(card).At(26 + i * 324, 26);
        return card.Actor.Add(new FollowerTeam { TeamMember = members });
    }

    public void SetUp(UserDetail user)
    {
        // A missing deck counts as empty. Places without a player get null, and players after the
        // third aren't shown.
        var players = user.OtherUserState?.Deck?.Players ?? [];
        for (var i = 0; i < Places; i++) TeamMember[i].Show(i < players.Length ? Footballer.Of(players[i], user) : null);
    }
}
