/*
 * Builds the set-up screen as two pages on the sheet of one frame, one for the name and one for
 * the birthday. Page makes the shared part, a heading and an OK button, and Build adds the fields.
 * Nothing is hidden here: when the SetUpController starts, it leaves only the first page active.
 */
namespace Vesk.Start;

/// <summary>Name and birthday, each on a page of its own.</summary>
sealed class SetUpScene : SceneRecipe
{
    public override string Name => "SetUp";

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas("SetUp", CanvasOrder.Menu, fillsScreen: true);
        Ui.Picture(Draw.MenuFrame(), takesTouches: true).On(canvas).Fill();
        var frame = Ui.MenuFrame(GameText.GetText("Label_SetUp_Title")).On(canvas).Upright();

        var (namePage, nameOk) = Page("Label_Tutorial_NameTitle", frame.Sheet);
        var name = namePage.Add(new SetUpName
        {
            InputField = Ui.TextField(GameText.GetText("Label_Tutorial_NameHint"), maxLength: 12).On(namePage).Pin(Corner.Top, 0, -300, 828, 100)
        });

        var (birthdayPage, birthdayOk) = Page("Label_SetUp_Birthday", frame.Sheet);
        var birthday = birthdayPage.Add(new SetUpBirthday
        {
            DayField = Number("Label_SetUp_Day", 2).On(birthdayPage).Pin(Corner.Top, -289, -300, 250, 100),
            MonthField = Number("Label_SetUp_Month", 2).On(birthdayPage).Pin(Corner.Top, -15, -300, 250, 100),
            YearField = Number("Label_SetUp_Year", 4).On(birthdayPage).Pin(Corner.Top, 274, -300, 280, 100)
        });

        // OkButton must list the buttons in page order, since the controller counts through it:
        // index 0 is the name, 1 the birthday.
        canvas.Actor.Add(new SetUpController { SetupName = name, SetupBirthday = birthday, OkButton = [nameOk, birthdayOk], CloseButton = frame.Close });
        scene.Add(canvas.Actor);
    }

    static (Actor, SimplePressButtonPane) Page(string title, Actor sheet)
    {
        var page = Ui.Group(title);
        page.SetParent(sheet);
        Ui.Text(TextStyles.Heading.Centered(), GameText.GetText(title)).On(page).Across(140, 90);
        // The button has to sit directly on the page, because the controller shows and hides the
        // parent of each OK button.
        return (page, Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("OK")).On(page).Pin(Corner.Top, 0, -480, 828));
    }

    static TextField Number(string hint, int digits) => Ui.TextField(GameText.GetText(hint), digits, isNumeric: true);
}
