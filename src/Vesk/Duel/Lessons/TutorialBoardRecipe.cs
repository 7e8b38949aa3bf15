/*
 * Builds a TutorialBoard: the dimmed backdrop goes on a canvas of its own, added to the scene, and
 * the arrow, finger and halo go on the given one, hidden until PointAt or Mark.
 */
namespace Vesk.Duel;

static class TutorialBoardRecipe
{
    public static TutorialBoard Build(Scene scene, Canvas canvas)
    {
        var behind = Ui.Canvas("Behind", CanvasOrder.BackUi, fillsScreen: true);
        var backdrop = Ui.Panel("Backdrop", PanelMotion.Fade).On(behind);
        Ui.Picture(Draw.Dim()).On(backdrop).Fill();
        scene.Add(behind.Actor);
        var arrow = Ui.Icon(Icons.Down, 130, Palette.Chalk0, Palette.Turf400).On(canvas);
        var finger = Ui.Icon(Icons.Tap, 170, Palette.Ink900, Palette.Chalk0).On(canvas);
        // Needs no size, as the board fits it to the marked thing.
        var halo = Ui.Picture(Draw.Halo()).On(canvas).Pin(Corner.Middle);
        arrow.Actor.ActiveSelf = finger.Actor.ActiveSelf = halo.Actor.ActiveSelf = false;
        return canvas.Actor.Add(new TutorialBoard { Backdrop = backdrop, Arrow = arrow, Finger = finger, Halo = halo });
    }
}
