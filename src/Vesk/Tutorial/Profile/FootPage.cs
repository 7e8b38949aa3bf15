namespace Vesk.Tutorial;

/// <summary>The player's own boots, seen from behind so that left is left: which of them is the better one?</summary>
sealed class FootPage : PersonQuestion<DOMINANT_ID>
{
    const float Top = 1330;

    static readonly FigureView boots = new(0.3f, 0.86f, Top, 180);

    public static FootPage Build()
    {
        var root = Ui.Group(nameof(FootPage));
        var (window, page) = Frame(root, Draw.PersonPage());
        var stage = FigureStage.Build().On(page).Pin(Corner.Top);
        var sheet = Ui.Picture(Draw.Sheet(), takesTouches: true).On(page).At(0, Top, Canvas.Reference.X, 650);
        Ui.Text(TextStyles.Title.Centered() with { Size = 72, MinSize = 44, MaxLines = 1 }, GameText.GetText("Label_Tutorial_FootTitle")).On(sheet).At(56, 44, 968, 100);
        var left = Button("Word_Left", isLeft: true).On(sheet).At(44, 176);
        var right = Button("Word_Right", isLeft: false).On(sheet).At(550, 176);
        return root.Add(new FootPage { Window = window, Stage = stage, Buttons = [(DOMINANT_ID.Left, left), (DOMINANT_ID.Right, right)] });
    }

    public override void Show(AvatarValue avatar)
    {
        Stage.Chosen = Stage.Add(avatar);
        Stage.Look(AvatarParts.Whole);
        Stage.LookTo(boots, 1.1);
    }

    static SimplePressButtonPane Button(string text, bool isLeft)
    {
        var card = Ui.Card(486, 340);
        var boot = Ui.Icon(Icons.Boot, 170).On(card).Pin(Corner.Top, 0, -44);
        if (isLeft) boot.Rect.LocalScale = new(-1, 1, 1);
        Ui.Text(TextStyles.Heading.Centered().InOneLine() with { Size = 58 }, GameText.GetText(text)).On(card).Fill(24, 226, 24, 24);
        card.Actor.Add(new CardFace { Card = card });
        return card.Actor.Add(new SimplePressButtonPane { Motion = { IsPunch = true, ClickScale = 1.05f } });
    }
}
