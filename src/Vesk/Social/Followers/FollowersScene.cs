/*
 * Builds the follower screen and hands its pieces to one FollowersController, which loads the data
 * and reacts to taps. The dialog stage is shared between that controller and AddFollower.
 */
namespace Vesk.Social;

/// <summary>Whom the user follows, and who has sent a follow request.</summary>
sealed class FollowersScene : SceneRecipe
{
    public override string Name => SceneNames.Followers;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Title_FollowerList"));
        var count = menu.Frame.AddToHead(Ui.Chip("", "", 72));
        // The controller writes the count with a colour tag, which the label has to interpret
        // rather than print.
        count.Label.ReadsTags = true;
        var plus = menu.Frame.AddToHead(Ui.RoundButton(Icons.Follow, RoundButtonKind.Turf));
        var followers = PeoplePage.Build("Followers", "Label_Follower_Empty");
        // Sits on the empty note, so PeoplePage.Show reveals and hides it together with that note.
        var add = Ui.Button(ButtonKind.Primary, ButtonSize.Medium, GameText.GetText("Label_Follower_AddTitle"), Icons.Follow).On(followers.Nobody).Pin(Corner.Bottom, 0, -110);
        var requests = PeoplePage.Build("Requests", "Label_Follower_RequestEmpty");
        var bar = Ui.TabBar([Ui.Tab(GameText.GetText("Title_FollowerList"), Icons.People), Ui.Tab(GameText.GetText("Title_FollowerRequest"), Icons.Follow)]);
        bar.IsOpenSilent = true;
        // Pages must come in the order of the tabs above, because the controller takes tab 1 for
        // the requests.
        var tabs = Ui.TabPages(bar, followers.Actor, requests.Actor).On(menu.Frame.Sheet);
        var stage = DialogStage.Build("Dialogs");
        var adding = AddFollower.Build(stage, menu.Canvas);
        scene.Add(menu.Canvas.Actor);
        scene.Add(stage.Actor);
        scene.Add(new Actor(nameof(FollowersController))).Add(new FollowersController
        {
            Menu = menu,
            FollowerCount = count.Label,
            FollowerPlusButton = plus,
            NonFollowerButton = add,
            TabController = tabs,
            FollowerDisp = followers,
            RequestDisp = requests,
            AddFollower = adding,
            Stage = stage
        });
    }
}
