namespace Vesk;

sealed class VuiUIRecipe : ManagerRecipe<VuiUIManager>
{
    protected override VuiUIManager Build()
    {
        var guard = FlickeringGuard();
        var (connecting, waitingCanvas) = Connecting();
        var (loading, loadingCanvas) = Loading();
        var (dialog, dialogCanvas) = AppUpdate();
        var (movie, movieCanvas) = StartUpMovie();
        var actor = new Actor(nameof(VuiUIManager)).With(guard.Actor, loadingCanvas, waitingCanvas, movieCanvas, dialogCanvas);
        actor.Add(new FocusMark());
        return actor.Add(new VuiUIManager
        {
            ConnectingUI = connecting,
            LoadingUI = loading,
            FlickeringGuard = guard,
            LoadingVideo = movie,
            AppUpdateDialog = dialog
        });
    }

    /// <summary>Hides everything while scenes change. It is always there, only transparent, and never takes a touch.</summary>
    static CanvasGroup FlickeringGuard()
    {
        var canvas = Ui.Canvas("FlickeringGuard", CanvasOrder.FlickerGuard, fillsScreen: true);
        Ui.Picture(Draw.MenuFrame()).On(canvas).Fill();
        return canvas.Actor.Add(new CanvasGroup { Alpha = 0, BlocksTouches = false });
    }

    static (ConnectingUI, Actor) Connecting()
    {
        var canvas = Ui.Canvas("Connecting", CanvasOrder.Waiting, fillsScreen: true).Actor;
        var cover = Ui.Group("Cover");
        Ui.Picture(Draw.Dim()).On(cover).Fill();
        Ui.Connecting().On(cover).Pin(Corner.Middle, 0, 40);
        var text = Ui.Text(TextStyles.Section.Centered(), "", Palette.TextOnDark).On(cover).Pin(Corner.Middle, 0, -130, 800, 70);
        cover.Add(new CanvasGroup { BlocksTouches = false });
        cover.Add(new LateCover());
        var ball = Ui.WaitingBall().Pin(Corner.Top, 0, -40).Actor;
        cover.ActiveSelf = ball.ActiveSelf = false;
        return (canvas.With(cover, ball).Add(new ConnectingUI { Cover = cover, CommentText = text, Ball = ball }), canvas);
    }

    static (LoadingUI, Actor) Loading()
    {
        var root = Ui.Canvas("Loading", CanvasOrder.Waiting - 1, fillsScreen: true);
        var canvas = root.Actor;
        var cover = Ui.Group("Cover");
        root.Hides = () => cover.ActiveSelf;
        Ui.Picture(Draw.MenuFrame()).On(cover).Fill();
        Ui.Connecting().On(cover).Pin(Corner.Middle, 0, 60, 320, 320);
        var text = Ui.Text(TextStyles.Heading, "", Palette.TextOnDark).On(cover).Pin(Corner.Middle, 0, -190, 900, 90);
        cover.ActiveSelf = false;
        return (canvas.With(cover).Add(new LoadingUI { Cover = cover, LoadingText = text }), canvas);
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
        var canvas = Ui.Canvas("StartUpMovie", CanvasOrder.Waiting + 1, fillsScreen: true).Actor;
        var screen = Ui.Picture(null).On(canvas).Fill();
        return (canvas.Add(new MoviePlayer { Screen = screen, Clip = new StartUpMovie() }), canvas);
    }
}
