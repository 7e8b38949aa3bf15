/*
 * Lays out the screen about a followed user and hands its parts to FollowerDetail, which fetches
 * the data and fills them. The scrolling list holds the team, the tabs and both tab pages;
 * FollowerDetail.ShowTab makes one of the pages visible. The buttons for removing and for a
 * practice game stand in a bar below the list, and the dialogs have a stage of their own.
 */
namespace Vesk.Social;

/// <summary>Somebody whom the user follows: their team, what is new about them, and the practice games between the two.</summary>
sealed class FollowerDetailScene : SceneRecipe
{
    public override string Name => SceneNames.FollowerDetail;

    public override void Build(Scene scene)
    {
        var page = Ui.UserScreen(Name, UserInfoKind.OverList);
        var nice = Ui.SmallNiceButton().On(page.Info.Page).Pin(Corner.TopRight, -176, -51, 210, 98);
        var mute = Ui.RoundButton(Icons.Sound, RoundButtonKind.Dark).On(page.Info.Page).Pin(Corner.TopRight, -44, -44);

        var list = page.Info.ScrollRect.Content.Actor;
        var team = FollowerTeam.Build().On(list);
        var tabs = Ui.TabBar([Ui.Tab(GameText.GetText("Label_Follower_Latest"), Icons.News), Ui.Tab(GameText.GetText("Label_Follower_Games"), Icons.Ball)]).On(list);
        tabs.IsOpenSilent = true;
        var topic = FollowerTopic.Build().On(list);
        var games = PracticeGameResult.Build().On(list);

        var remove = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Follower_Remove"), Icons.Trash);
        var game = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Word_PracticeGame"), Icons.Ball);
        var foot = Ui.FootBar(remove, game).On(page.Info.Page.Sheet);
        // Ends the list above the foot bar, which would otherwise cover its last rows.
        page.Info.ScrollRect.Fill(0, 0, 0, foot.Rect.Height);
        var stage = DialogStage.Build("Dialogs");

        scene.Add(page.Back.Actor);
        scene.Add(page.Canvas.Actor);
        scene.Add(stage.Actor);
        // The controller comes last, so that the canvases and dialogs it drives are already in the
        // scene.
        scene.Add(new Actor(nameof(FollowerDetail))).Add(new FollowerDetail
        {
            Page = page,
            Relation = page.Canvas.Actor.Add(new UserRelation { NiceButton = nice, MuteButton = mute, Canvas = page.Canvas }),
            Team = team,
            Tabs = tabs,
            Topic = topic,
            GameResult = games,
            RemoveButton = remove,
            GameButton = game,
            Dialog = stage
        });
    }
}
