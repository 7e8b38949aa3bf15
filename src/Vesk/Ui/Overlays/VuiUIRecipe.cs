/*
 * Builds the canvases of the overlays and hangs them under one actor, which also gets the focus
 * mark and the manager. The helpers here return a component together with its canvas's actor,
 * because the manager needs the one and the parent actor the other. Nothing is opened here; that
 * is left to VuiUIManager.
 */
namespace Vesk;

sealed class VuiUIRecipe : ManagerRecipe<VuiUIManager>
{
    protected override VuiUIManager Build()
    {
        var guard = Curtain.Build();
        var (connecting, waitingCanvas) = Connecting();
        var (dialog, dialogCanvas) = AppUpdate();
        var (movie, movieCanvas) = StartUpMovie();
        var actor = new Actor(nameof(VuiUIManager)).With(waitingCanvas, guard.Actor, movieCanvas, dialogCanvas);
        actor.Add(new FocusMark());
        return actor.Add(new VuiUIManager
        {
            ConnectingUI = connecting,
            FlickeringGuard = guard,
            LoadingVideo = movie,
            AppUpdateDialog = dialog
        });
    }

    static (ConnectingUI, Actor) Connecting()
    {
        var canvas = Ui.Canvas("Connecting", CanvasOrder.Waiting, fillsScreen: true).Actor;
        var cover = Ui.LateCover("Cover");
        Ui.Picture(Draw.Dim()).On(cover).Fill();
        Ui.Connecting().On(cover).Pin(Corner.Middle, 0, 40);
        // Empty for now, since ConnectingUI.Open sets the text each time.
        var text = Ui.Text(TextStyles.Section.Centered(), "", Palette.TextOnDark).On(cover).Pin(Corner.Middle, 0, -130, 800, 70);
        var ball = Ui.LateCover("Ball");
        var small = Ui.WaitingBall().On(ball).Pin(Corner.Top, 0, -40);
        // Cover and ball are siblings with a LateCover each, so both can be open at once;
        // ConnectingUI then hides the picture passed here.
        return (canvas.With(cover.Actor, ball.Actor).Add(new ConnectingUI { Cover = cover, CommentText = text, Ball = ball, BallPicture = small.Picture }), canvas);
    }

    static (AppUpdateDialog, Actor) AppUpdate()
    {
        var canvas = Ui.Canvas("AppUpdateDialog", CanvasOrder.CommonDialog).Actor;
        var ok = Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("OK"));
        var dialog = Ui.Dialog(Icons.Update, GameText.GetText("Label_Update_Title"), GameText.GetText("Label_Update_Text"), null, ok).On(canvas);
        return (dialog.Actor.Add(new AppUpdateDialog { Dialog = dialog, OkButton = ok }), canvas);
    }

    static (MoviePlayer, Actor) StartUpMovie()
    {
        var canvas = Ui.Canvas("StartUpMovie", CanvasOrder.FlickerGuard + 1, fillsScreen: true).Actor;
        var screen = Ui.Picture(null).On(canvas).Fill();
        // The player sits on the canvas itself, so destroying its actor after the movie removes
        // the canvas and the picture too.
        return (canvas.Add(new MoviePlayer { Screen = screen, Clip = new StartUpMovie() }), canvas);
    }
}
