namespace Vesk.Social;

/// <summary>Who another user is, with buttons to like them and to mute them in the chat.</summary>
sealed class OtherUserPageScene : SceneRecipe
{
    public override string Name => SceneNames.OtherUserPage;

    public override void Build(Scene scene)
    {
        var page = Ui.UserScreen(Name, UserInfoKind.Other);
        var nice = Ui.NiceButton().On(page.Info.Facts);
        var mute = Ui.RoundButton(Icons.Sound, RoundButtonKind.Dark).On(page.Info.Page).Pin(Corner.TopRight, -44, -44);
        scene.Add(page.Back.Actor);
        scene.Add(page.Canvas.Actor);
        scene.Add(new Actor(nameof(OtherUserPageController))).Add(new OtherUserPageController
        {
            Page = page,
            Relation = page.Canvas.Actor.Add(new UserRelation { NiceButton = nice, MuteButton = mute, Canvas = page.Canvas })
        });
    }
}
