/*
 * Stacks the title in layers: the movie, the controls, the dim, the dialogs, and the web pages
 * above them. The movie's picture fills the screen and carries the start button, so a tap that no
 * control takes begins the game. Build only makes and places the parts; TitleController receives
 * them and gives the buttons their actions.
 */
namespace Vesk.Start;

/// <summary>The title: a movie that fills the screen and is its start button, two small buttons, and the terms.</summary>
sealed class TitleScene : SceneRecipe
{
    public override string Name => SceneNames.Title;

    public override void Build(Scene scene)
    {
        var screen = Ui.Canvas("Title", CanvasOrder.FrontUi, fillsScreen: true);
        Ui.Picture(Draw.MenuFrame()).On(screen).Fill();
        var movie = Ui.Picture(null, takesTouches: true).On(screen).Fill();
        var start = movie.Actor.Add(new SimplePressButtonPane());
        movie.Actor.Add(new KeyRole(KeyMeaning.Confirm));

        Ui.Picture(Draw.Shade(fromTop: false)).On(screen).Pin(Corner.Bottom, 0, 0, 4800, 420);

        var canvas = Ui.Canvas("Controls", CanvasOrder.FrontUi + 1);
        var message = Ui.Text(TextStyles.Heading, GameText.GetText("Label_Title_Touch"), Palette.TextOnDark).On(canvas).Pin(Corner.Bottom, 0, 160, 960, 110);
        // TitleController blinks the message through this group and relies on finding it.
        message.Actor.Add(new CanvasGroup());
        Ui.Text(TextStyles.Caption.Centered(), GameText.GetText("Label_Title_Version", Config.ClientVersion), Palette.TextOnDark).On(canvas).Pin(Corner.Bottom, 0, 64, 960, 50);
        var settings = Ui.RoundButton(Icons.Settings, RoundButtonKind.Dark).On(canvas).Pin(Corner.TopRight, -172, -44);
        var wipe = Ui.RoundButton(Icons.Trash, RoundButtonKind.Dark).On(canvas).Pin(Corner.TopRight, -40, -44);
        wipe.SEName = "";

        var shade = Ui.Canvas("Dim", CanvasOrder.FrontUi + 2, fillsScreen: true);
        var dim = Ui.Picture(Draw.Dim(), takesTouches: true).On(shade).Fill();
        // Gives the dim a second opacity: the controller fades in the picture itself, and lowers
        // the group's alpha while a call's overlay darkens the screen too.
        dim.Actor.Add(new CanvasGroup());
        // Must start inactive: Darken takes an active dim as already shown and returns without
        // fading it in.
        dim.Actor.ActiveSelf = false;

        var dialogs = Ui.Canvas("Dialogs", CanvasOrder.Dialog, fillsScreen: true);
        var pages = Ui.Canvas("Pages", CanvasOrder.Dialog + 1, fillsScreen: true);
        scene.Add(screen.Actor);
        scene.Add(canvas.Actor);
        scene.Add(shade.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(pages.Actor);
        scene.Add(new Actor(nameof(TitleController))).Add(new TitleController
        {
            StartButton = start,
            Message = message,
            Dim = dim,
            SettingButton = settings,
            LocalDataInitButton = wipe,
            TitleMovie = movie.Actor.Add(new MoviePlayer { Screen = movie }),
            Terms = TermsOfUseUI.Build(pages).On(dialogs)
        });
    }
}
