/*
 * Builds the full-screen pages that celebrate something won. The private WonPage method assembles
 * the layers from back to front and returns a component holding the parts that change. The public
 * methods choose the large word, and two of them add a component of their own to the page's actor.
 * Texts and pictures of the thing itself come later, through WonPage.Open.
 */
namespace Vesk;

public static partial class Ui
{
    /// <summary>Put it in front of a screen and set it up.</summary>
    public static TrainingAcquireWindow TrainingAcquireWindow()
    {
        var page = WonPage(GameText.GetText("Label_Training_NewSkill"));
        return page.Actor.Add(new TrainingAcquireWindow { Page = page });
    }

    public static GetAwardUi GetAwardUi()
    {
        var page = WonPage(GameText.GetText("Label_Awards_Won"));
        // The title's parent is the card, whose vertical layout then arranges the stars together
        // with the title and the sentence. That is why only a height is set here.
        var stars = Picture(null).On(page.Title.Actor.Parent!);
        stars.KeepsAspect = true;
        stars.Rect.Height = 64;
        return page.Actor.Add(new GetAwardUi { Page = page, Stars = stars });
    }

    /// <summary>The user has learned another position.</summary>
    public static WonPage NewPosition() => WonPage(GameText.GetText("Label_Training_NewPosition"));

    /// <summary>The name of what was won and a line about it stand on a card.</summary>
    static WonPage WonPage(string word)
    {
        var root = Group("WonPage");
        var panel = Panel(root, PanelMotion.Fade);
        var content = Group("Content");
        content.SetParent(root);
        // The whole background is a button as well, so the owner of the page can let a press
        // beside the card close it.
        var background = Picture(Draw.WinPage(), takesTouches: true).On(content).Fill().Actor.Add(new SimplePressButtonPane { SEName = "" });
        Moving("Rays", 1080, seconds => Draw.Burst(seconds, 0.5f, 0.41f)).On(content).Fill();
        Moving("Confetti", 1080, seconds => Draw.Confetti(seconds)).On(content).Fill();
        var column = Group("Column").Pin(Corner.Top, 0, 0, Kiln.Canvas.Reference.X, Kiln.Canvas.Reference.Y).On(content);
        var banner = Picture(Draw.Banner(word, size: 190)).On(column).Across(130, 240, 60);
        banner.KeepsAspect = true;
        // The disc has to stay the direct parent of the picture, because WonPage.Open scales that
        // parent to make both grow together. The margin of 20 leaves the picture 530 of the disc's
        // 570.
        var thing = Picture(null).On(Picture(Draw.Flat(Palette.Chalk0, 285)).On(column).Pin(Corner.Top, 0, -494, 570, 570)).Fill(20, 20, 20, 20);
        thing.KeepsAspect = true;

        var card = Picture(Draw.Card(48)).On(column).Across(1116, 268, 90);
        card.Actor.Add(new VerticalLayout { Padding = new(52, 36), Spacing = 10, StretchesChildren = true, FitsHeight = true });
        // The word only fills the label until WonPage.Open sets the real title; the same goes for
        // the sentence below.
        var title = Text(TextStyles.Heading with { Size = 84 }, word).On(card);
        // The sentence has an actor of its own under the card, because WonPage.Open switches off
        // the label's parent when there is no text. Directly on the card, that would hide the
        // title too.
        var text = Paragraph(Actor.WithRect("Sentence").On(card.Actor), TextStyles.BodyL, word).Label;
        text.ReadsTags = true;
        var close = Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Common_Close")).On(column).Across(1712, 124, 48);
        close.Actor.Add(new KeyRole(KeyMeaning.Leave));
        return root.Add(new WonPage
        {
            Panel = panel,
            Content = content,
            Word = banner,
            Thing = thing,
            Title = title,
            Text = text,
            BgButton = background,
            CloseButton = close
        });
    }
}
