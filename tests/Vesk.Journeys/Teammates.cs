using Kiln;
using Vesk.Team;

namespace Vesk.Journeys;

/// <summary>Through the footballers of a new user: to one of them, to his card, and what he can be given.</summary>
public sealed class Teammates : Journey
{
    static FriendController Screen => Scenes.First<FriendController>()!;

    protected override bool IsDeveloper => true;

    [Fact]
    public void A_teammate_gets_hearts_and_is_protected()
    {
        Play(async () =>
        {
            await JoinIn();
            await Press("Menu");
            await Press("Teammates");
            await See("Sort and filter");
            var player = Screen.Players.List.ItemList.First().Get<FriendCell>()!.DetailData!;
            var server = ZRConnectionManager.Instance!;
            await server.TestSetFriendHeart(server.GetUserKey(), player.PlayerDetailList[0].FriendKey, 500);
            await PressIcon("close");
            await Press("Teammates");
            await Press(Footballer.Of(player.PlayerDetailList[0]).Name);
            await Visitor.Rests(1);
            Keep("Cards");
            await PressIcon("trash");
            await Visitor.Rests(1);
            Keep("Letting go");
            await PressIcon("close");
            Screen.Cards.Grid.Chosen!(Screen.Cards.Player!);
            await See("Friendship");
            await PressIcon("star");
            Assert.True(await Visitor.Waits(() => Screen.Detail.Card is { Locked: true }), "He is not protected.");
            await Press("Level up");
            await See("Give hearts");
            await Press("Level up");
            await Visitor.Rests(3);
            Keep("Level up");
            await Press("Close");
            await Visitor.Rests(1);
            Keep("Afterwards");
            Assert.Equal(499, Screen.Cards.Player!.BasePlayer.Heart);
        });
        Assert.Empty(TakeErrors());
    }
}
