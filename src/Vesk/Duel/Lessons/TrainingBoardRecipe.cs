/*
 * Builds the pictures and labels of a TrainingBoard on the given canvas and hands them over. The
 * word and the plate start hidden, because the board switches them on when it needs them.
 */
namespace Vesk.Duel;

static class TrainingBoardRecipe
{
    public static TrainingBoard Build(Canvas canvas)
    {
        // Above the footballer's head.
        var rules = Ui.Panel("Rules").On(canvas);
        var card = Ui.Picture(Draw.Dialog()).On(rules).Pin(Corner.Top, 0, -60, 860, 420);
        var mark = Ui.Picture(null).On(card).Pin(Corner.Top, 0, -50, 170, 170);
        // Gets no margins here, since Explain sets them depending on whether a card is shown. It
        // must stay a direct child of the dialog, whose height Explain changes through the text's
        // parent.
        var text = Ui.Text(TextStyles.Heading, "").On(card);
        // Outlined, since a white cloud may be behind it.
        var word = Ui.Picture(null).On(canvas).Pin(Corner.Top, 0, -190, 1000, 220);
        word.KeepsAspect = true;
        word.Actor.ActiveSelf = false;
        var plate = Ui.Picture(Draw.Plate(Palette.Chalk0)).On(canvas).Pin(Corner.Top, 0, -186, 640, 96);
        plate.Actor.ActiveSelf = false;
        var plateMark = Ui.Picture(null).On(plate).Pin(Corner.Left, 20, 0, 72, 72);
        var plateText = Ui.Text(TextStyles.ButtonM.InOneLine(), "").On(plate);
        return canvas.Actor.Add(new TrainingBoard
        {
            Rules = rules,
            Text = text,
            Mark = mark,
            Word = word,
            Plate = plate.Actor,
            PlateText = plateText,
            PlateMark = plateMark
        });
    }
}
