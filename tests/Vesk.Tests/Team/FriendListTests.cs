/*
 * Tests the list of teammates: marking cards and letting them go, moving by keys, and opening a
 * card. Each test wins its cards first and loads the scene afterwards, then waits until the
 * controller is idle and the cells are there. CellOf leads from a won card to the cell that shows
 * it, and gives null while a filter hides it.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Team;

namespace Vesk.Tests.Team;

public sealed class FriendListTests : TeammateTest
{
    [Fact]
    public void Who_was_marked_and_is_hidden_stays()
    {
        var players = MasterDataManager.Instance!.PlayerMasterList;
        var (keeper, striker) = (Win(players.First(player => player is { Position: POSITION_ID.GK, Ability: ABILITY_ID.A })), Win(players.First(player => player is { Position: POSITION_ID.ST, Ability: ABILITY_ID.A })));
        KilnSceneManager.Instance.LoadScene(SceneNames.MyFriends);
        // Waits for more than one entry, as both players are needed below.
        StepUntil(() => Scenes.First<FriendController>() is { Errand.IsBusy: false } screen && screen.Players.Cards.List.Max > 1);
        var list = Scenes.First<FriendController>()!.Players;
        list.IsLettingGo = true;
        Press(CellOf(keeper)!.SelectButton);
        Press(CellOf(striker)!.SelectButton);
        // Compares the two sets whatever their order, since the order of marking doesn't matter.
        Assert.Equivalent(new[] { keeper.FriendKey, striker.FriendKey }, list.Marked.Select(card => card.FriendKey), strict: true);

        // Hides the striker, who remains marked. Letting go must then take the keeper, who is
        // marked and visible, and spare him.
        list.Cards.Order = list.Cards.Order.With(SortFiltering.FilterType.Gk, isOn: true);
        Step(5);
        Assert.Null(CellOf(striker));
        Assert.True(CellOf(keeper)!.IsSelect);
        Press(list.DeleteRunButton);
        Answer("Delete");
        StepUntil(() => Says("Label_Friend_Released"));
        Answer("Close");
        StepUntil(() => Scenes.First<FriendController>()!.Errand is { IsBusy: false });
        var left = Await(Connection.GetFriendList())!.FriendList!.Select(friend => friend.FriendKey).ToArray();
        Assert.Equal((false, true), (left.Contains(keeper.FriendKey), left.Contains(striker.FriendKey)));

        // Nobody is a favourite, so this filter empties the list. Reset must bring back the
        // striker, who was hidden by the first filter too.
        list.Cards.Order = list.Cards.Order.With(SortFiltering.FilterType.Favorite, isOn: true);
        Assert.True(list.Cards.Nobody.Actor.ActiveSelf);
        Press(list.Cards.ResetButton);
        StepUntil(() => CellOf(striker) != null);
    }

    [Fact]
    public void Arrow_keys_lead_to_a_card_and_mark_who_goes()
    {
        var striker = Win(MasterDataManager.Instance!.PlayerMasterList.First(player => player is { Position: POSITION_ID.ST, Ability: ABILITY_ID.SSS }));
        KilnSceneManager.Instance.LoadScene(SceneNames.MyFriends);
        StepUntil(() => Scenes.First<FriendController>() is { Errand.IsBusy: false } screen && CellOf(striker) != null);
        var screen = Scenes.First<FriendController>()!;
        screen.Players.IsLettingGo = true;
        // He is the strongest, and so the first.
        Press(Key.Down);
        Press(Key.Enter);
        Assert.Equal([striker.FriendKey], screen.Players.Marked.Select(card => card.FriendKey));
        // A second press on the same card takes the mark away again.
        Press(Key.Space);
        Assert.Empty(screen.Players.Marked.Select(card => card.FriendKey));

        screen.Players.IsLettingGo = false;
        // The key that has just marked a card opens it once nobody is being let go.
        Press(Key.Space);
        Assert.Equal(striker.BaseMasterId, screen.Cards.Player!.BasePlayer.BaseId);
    }

    /// <summary>
    /// Closing a card and opening the page of its details must not both happen. The click on the
    /// second button follows the close directly.
    /// </summary>
    [Fact]
    public void Who_closes_a_card_and_looks_at_it_in_the_same_moment_only_closes_it()
    {
        var striker = Win(MasterDataManager.Instance!.PlayerMasterList.First(player => player is { Position: POSITION_ID.ST, Ability: ABILITY_ID.SSS }));
        KilnSceneManager.Instance.LoadScene(SceneNames.MyFriends);
        StepUntil(() => Scenes.First<FriendController>() is { Errand.IsBusy: false } && CellOf(striker) != null);
        var screen = Scenes.First<FriendController>()!;
        Press(CellOf(striker)!.LongPressButton);
        StepUntil(() => screen.Cards.Window.IsOpen());
        Press(screen.Cards.Frame.Close);
        Click(screen.Cards.LookButton);
        // Gives a page that was opened by mistake the time to load. Without these steps the check
        // could pass too early.
        Step(60);
        Assert.Equal((null, false), (screen.Cards.Player, Scenes.IsLoaded(SceneNames.FriendDetail)));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// A cell stands for a footballer with all his cards, so it's found by any one of them. Two
    /// cards of the same man give the same cell.
    /// </summary>
    static FriendCell? CellOf(FriendPlayerDetail card) =>
        Scenes.All<FriendCell>().FirstOrDefault(cell => cell.DetailData!.PlayerDetailList.Any(other => other.FriendKey == card.FriendKey));
}
