/*
 * Builds the page on which QRRead works: a masked camera view with a mark over it, and a page for
 * naming a picture file when the camera is missing. The parts are only laid out here; QRRead gets
 * them through its properties, then shows, sizes and wires them.
 */
using Kiln;
using Vesk.Content;

namespace Vesk.App;

/// <summary>The reader of other users' codes.</summary>
public sealed class QRReadScene : Showcase
{
    public override string Name => "QRRead";

    public override void Build(Scene scene)
    {
        var frame = Ui.MenuFrame(GameText.GetText("Label_Follower_ReadQr"));
        var window = Ui.Group("Window");
        window.SetParent(frame.Sheet);
        window.Add(new Mask());
        var view = Actor.WithRect("View").Add(new RawImage()).On(window);
        var fitter = view.Actor.Add(new AspectFitter { Mode = AspectMode.AroundParent });
        var mark = Ui.Picture(Draw.Plate(Color.Clear, ring: 8, shadow: false)).On(window).Pin(Corner.Middle);
        // Hidden until QRRead.Update has a camera texture wider and higher than 16 pixels, from
        // which it works out the mark's size.
        mark.Actor.ActiveSelf = false;

        var page = Ui.Group("FilePage");
        page.SetParent(frame.Sheet);
        page.ActiveSelf = false;
        Ui.Empty(GameText.GetText("Label_Qr_NoCamera"), GameText.GetText("Label_Qr_NoCameraHint")).On(page).Pin(Corner.Top, 0, -260);
        var field = Ui.TextField(GameText.GetText("Label_Qr_File")).On(page).Pin(Corner.Top, 0, -700, 900, 100);
        var read = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Qr_Read")).On(page).Pin(Corner.Top, 0, -880);

        var canvas = Ui.Canvas("QRRead", CanvasOrder.Menu + 500, fillsScreen: true);
        Ui.Picture(Draw.MenuFrame(), takesTouches: true).On(canvas).Fill();
        frame.On(canvas).Pin(Corner.Middle, 0, 0, 1080, 1920);
        // The initializer runs before the outer Add, so the DeviceCamera is already on the actor
        // when QRRead's Awake opens it.
        canvas.Actor.Add(new QRRead
        {
            Camera = canvas.Actor.Add(new DeviceCamera()),
            ViewTexture = view,
            AspectRatioFitter = fitter,
            Frame = mark.Actor,
            FilePage = page,
            FileField = field,
            FileButton = read,
            CloseButton = frame.Close
        });
        scene.Add(canvas.Actor);
    }
}
