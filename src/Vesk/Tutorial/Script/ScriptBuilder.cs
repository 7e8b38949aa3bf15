/*
 * Builds the two speech frames, the guide and the tap area on one canvas and hands them to a new
 * ScriptPlayer. The big frame holds the guide and the level; the small one has only a card. The
 * player writes each text to both, and one tap area serves whichever is open.
 */
namespace Vesk.Tutorial;

static class ScriptBuilder
{
    /// <summary>
    /// The guide's ground is worked out from this too, 20 below the card's upper edge, so that he
    /// stands behind it without a gap.
    /// </summary>
    const float BigHeight = 428;

    public static ScriptPlayer Build(Canvas canvas)
    {
        var name = GameText.GetText("Label_Guide_Name");
        var card = Ui.SpeechCard(name, BigHeight).Pin(Corner.Bottom, 0, SpeechFrame.Foot);
        // The name plate belongs to the card and not to the guide's group, so it needs a group of
        // its own to fade with him.
        var plate = card.NamePlate.Actor.Add(new CanvasGroup());
        var figure = Ui.Picture(null);
        var level = Ui.Chip("", "1 / 9", 72).Pin(Corner.TopRight, -40, -52, 132);
        level.Label.ReadsTags = true;
        level.Label.Style = level.Label.Style.Centered();
        var guide = Ui.Group("Corvin", figure.Actor);
        var group = guide.Add(new CanvasGroup());
        // The guide comes before the card, which therefore covers his lower edge.
        var big = Ui.Panel("ScenerioGroup", PanelMotion.Fade, guide, card.Actor, level.Actor).On(canvas).Pin(Corner.Middle, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);

        var smallCard = Ui.SpeechCard(name).Pin(Corner.Bottom, 0, SpeechFrame.Foot);
        var small = Ui.Panel("ScenarioGroupSmall", PanelMotion.Fade, smallCard.Actor).On(canvas).Pin(Corner.Middle, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);

        // Added after both panels, so that it lies over them and gets the taps.
        var next = Ui.Picture(null, takesTouches: true).On(canvas).Fill();
        var button = next.Actor.Add(new SimplePressButtonPane { SEName = "" });
        next.Actor.Add(new KeyRole(KeyMeaning.Confirm));
        // ScriptPlayer turns it on in Update, only while a frame is shown and the script isn't
        // held; otherwise it would block what lies beneath.
        next.Actor.ActiveSelf = false;
        return canvas.Actor.Add(new ScriptPlayer
        {
            Script = TutorialText.Read(),
            Big = big.Actor.Add(new SpeechFrame { Panel = big, Card = card, Level = level }),
            Small = small.Actor.Add(new SpeechFrame { Panel = small, Card = smallCard, FitsText = true }),
            Guide = guide.Add(new Guide { Picture = figure, Group = group, NamePlate = plate, Ground = SpeechFrame.Foot + BigHeight - 20 }),
            NextButton = button
        });
    }
}
