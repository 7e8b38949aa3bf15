/*
 * Asks for the better foot, with the player's figure above and a card for each boot below. Show
 * puts the avatar on the stage and turns the view to the boots. Choose keeps the pressed side and
 * marks its card, and the OK button then answers with it, so a choice can be changed until OK is
 * pressed.
 */
namespace Vesk.Tutorial;

/// <summary>The player's own boots, seen from behind so that left is left: which of them is the better one?</summary>
sealed class FootPage : PersonQuestion<DOMINANT_ID>
{
    const float Top = 1230;

    /// <summary>
    /// Takes Top as well, so that the view follows if the edge of the sheet is moved.
    /// </summary>
    static readonly FigureView boots = new(0.3f, 0.82f, Top, 180);

    /// <summary>
    /// Holds the default of its type until Choose runs, which is no real choice; the disabled OK
    /// button keeps it from being sent.
    /// </summary>
    DOMINANT_ID chosen;

    public required SimplePressButtonPane OkButton { get; init; }

    public static FootPage Build()
    {
        var root = Ui.Group(nameof(FootPage));
        var (window, page) = Frame(root, Draw.PersonPage());
        var stage = FigureStage.Build().On(page).Pin(Corner.Top);
        var sheet = Ui.Picture(Draw.Sheet(), takesTouches: true).On(page).At(0, Top, Canvas.Reference.X, 750);
        Ui.Text(TextStyles.Title.Centered() with { Size = 72, MinSize = 44, MaxLines = 1 }, GameText.GetText("Label_Tutorial_FootTitle")).On(sheet).At(56, 32, 968, 100);
        // The cards are 486 wide: 44 + 486 = 530, which leaves 20 before the right one at 550.
        var left = Button("Word_Left", isLeft: true).On(sheet).At(44, 148);
        var right = Button("Word_Right", isLeft: false).On(sheet).At(550, 148);
        var ok = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("OK"), Icons.Check).On(sheet).At(120, 516, 840);
        ok.SEName = UiSound.Confirm;
        return root.Add(new FootPage { Window = window, Stage = stage, Buttons = [(DOMINANT_ID.Left, left), (DOMINANT_ID.Right, right)], OkButton = ok });
    }

    public override void Show(AvatarValue avatar)
    {
        Stage.Chosen = Stage.Add(avatar);
        Stage.Look(AvatarParts.Whole);
        Stage.LookTo(boots, 1.1);
    }

    protected override void Awake()
    {
        base.Awake();
        OkButton.OnReactionComplete = _ => Answer(chosen);
        OkButton.Face().SetEnabled(false);
    }

    protected override void Choose(DOMINANT_ID choice)
    {
        chosen = choice;
        // Draws both cards anew, so that the one chosen before loses its mark.
        foreach (var (foot, button) in Buttons) button.Get<Image>()!.Picture = Draw.Card(30, foot == chosen);
        OkButton.Face().SetEnabled(true);
    }

    static SimplePressButtonPane Button(string text, bool isLeft)
    {
        var card = Ui.Card(486, 340);
        var boot = Ui.Icon(Icons.Boot, 170).On(card).Pin(Corner.Top, 0, -44);
        // There is one boot icon; a scale of -1 across mirrors it for the left foot.
        if (isLeft) boot.Rect.LocalScale = new(-1, 1, 1);
        // The boot ends at 44 + 170 = 214, so the word starts 12 below it.
        Ui.Text(TextStyles.Heading.Centered().InOneLine() with { Size = 58 }, GameText.GetText(text)).On(card).Fill(24, 226, 24, 24);
        card.Actor.Add(new CardFace { Card = card });
        return card.Actor.Add(new SimplePressButtonPane { Motion = { IsPunch = true, ClickScale = 1.05f } });
    }
}
