/*
 * Builds the screen of muted users and passes its parts to a MuteListController, which fills them.
 */
namespace Vesk.Social;

/// <summary>The users who are muted in the chat.</summary>
sealed class MuteListScene : SceneRecipe
{
    public override string Name => SceneNames.MuteList;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Options_Muted"));
        var count = menu.Frame.AddToHead(Ui.Chip("", "", 72));
        // Needed for the colour tag that the controller puts around the count.
        count.Label.ReadsTags = true;
        var nobody = Ui.Empty(GameText.GetText("Label_Items_EmptyTitle"), GameText.GetText("Label_Options_MutedEmpty")).On(menu.Frame.Sheet).Pin(Corner.Middle);
        // Hidden until Refresh knows that the list is empty, so the note does not show before
        // there is an answer.
        nobody.Actor.ActiveSelf = false;
        var stage = DialogStage.Build("Dialogs");
        scene.Add(menu.Canvas.Actor);
        scene.Add(stage.Actor);
        scene.Add(new Actor(nameof(MuteListController))).Add(new MuteListController { Menu = menu, CountText = count.Label, Nobody = nobody, MuteDialog = stage });
    }
}
