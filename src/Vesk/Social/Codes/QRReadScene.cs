/*
 * Builds the screen for scanning a QR code: a camera view under a rounded mask, a square marking
 * the searched area, and a page where the path of a picture file can be entered instead. Build
 * only lays these out and hands them to one QRRead component, which starts the camera, decides
 * whether the square and the file page are seen, and reports the result. The canvas joins the
 * scene last, when its parts are in place.
 */
using System.Numerics;

namespace Vesk.Social;

/// <summary>The reader of other users' codes.</summary>
public sealed class QRReadScene : Showcase
{
    const float Line = 10;
    const float SheetRadius = 52;

    public override string Name => SceneNames.QRRead;

    public override void Build(Scene scene)
    {
        var frame = Ui.MenuFrame(GameText.GetText("Label_Follower_ReadQr"));
        var window = Ui.Group("Window");
        window.SetParent(frame.Sheet);
        // Round at the top, as the sheet is; its lower corners lie below the screen.
        window.Add(new Mask { Radius = SheetRadius }).Fill(0, 0, 0, -SheetRadius);
        var view = Actor.WithRect("View").Add(new RawImage()).On(window);
        var fitter = view.Actor.Add(new AspectFitter { Mode = AspectMode.AroundParent });
        var camera = view.Actor.Add(new WebcamTextureAdjuster { CameraImage = view, AspectRatioFitter = fitter });
        var square = Square();
        square.SetParent(window);
        // Hidden until QRRead.Update has a camera picture by which to size it.
        square.ActiveSelf = false;

        var page = Ui.Group("FilePage");
        page.SetParent(frame.Sheet);
        page.ActiveSelf = false;
        Ui.Empty(GameText.GetText("Label_Qr_NoCamera"), GameText.GetText("Label_Qr_NoCameraHint")).On(page).Pin(Corner.Top, 0, -260);
        var field = Ui.TextField(GameText.GetText("Label_Qr_File")).On(page).Pin(Corner.Top, 0, -700, 900, 100);
        var read = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Qr_Read")).On(page).Pin(Corner.Top, 0, -880);

        var canvas = Ui.Canvas("QRRead", CanvasOrder.Menu, fillsScreen: true);
        Ui.Picture(Draw.MenuFrame(), takesTouches: true).On(canvas).Fill();
        frame.On(canvas).Upright();
        canvas.Actor.Add(new QRRead
        {
            WebCam = camera,
            Frame = square,
            FilePage = page,
            FileField = field,
            FileButton = read,
            CloseButton = frame.Close
        });
        scene.Add(canvas.Actor);
    }

    /// <summary>Four lines round its rectangle.</summary>
    static Actor Square()
    {
        var square = Actor.WithRect("Square");
        // Each side is the midpoint of an edge. For (0.5, 1) the anchors become (0, 1) and (1, 1),
        // so the line stretches along when QRRead resizes the square. The pivot (0.5, 0) puts it
        // just outside the edge, and the size delta (20, 10) makes it 10 thick and 10 longer at
        // both ends, which closes the corners.
        foreach (var side in new Vector2[] { new(0.5f, 1), new(0.5f, 0), new(0, 0.5f), new(1, 0.5f) })
        {
            var along = side.X == 0.5f ? Vector2.UnitX : Vector2.UnitY;
            var rect = Ui.Picture(Draw.Flat(Palette.Turf400)).On(square).Rect;
            (rect.AnchorMin, rect.AnchorMax) = (side - along / 2, side + along / 2);
            (rect.Pivot, rect.AnchoredPosition, rect.SizeDelta) = (Vector2.One - side, Vector2.Zero, new Vector2(Line) + along * Line);
        }
        return square;
    }
}
