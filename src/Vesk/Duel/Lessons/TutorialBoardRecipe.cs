namespace Vesk.Duel;

static class TutorialBoardRecipe
{
    public static TutorialBoard Build(Canvas canvas)
    {
        var arrow = Ui.Icon(Icons.Down, 130, Palette.Chalk0, Palette.Turf400).On(canvas);
        var finger = Ui.Icon(Icons.Tap, 170, Palette.Ink900, Palette.Chalk0).On(canvas);
        var halo = Ui.Picture(Draw.Halo()).On(canvas).Pin(Corner.Middle);
        arrow.Actor.ActiveSelf = finger.Actor.ActiveSelf = halo.Actor.ActiveSelf = false;
        return canvas.Actor.Add(new TutorialBoard { Arrow = arrow, Finger = finger, Halo = halo });
    }
}
