/*
 * Changes the language through the dialogs as a player would. The game boots in German, the
 * dialogs are put on a canvas in the title scene, and buttons are found by the text they show.
 * Declining must lead back to the list, and confirming must reboot the game into the new language.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Profile;

namespace Vesk.Tests;

public sealed class LanguageDialogTests : GameTest
{
    readonly TestPointer finger;

    public LanguageDialogTests() => finger = new(() => Step());

    [Fact]
    public void Choosing_and_confirming_a_language_begins_the_game_anew_in_it()
    {
        SystemSetting.SetSystemLangCodeForLangCode(LANG_CODE.DE);
        Boot();
        var dialogs = Open();
        Press("日本語");
        Assert.Equal("日本語", dialogs.ConfirmLanguageDialog.Title.Text);
        Press("Nein");
        Assert.True(dialogs.ConfirmLanguageDialog.Panel.IsClose());
        Assert.True(dialogs.SelectLanguageDialog.Panel.IsOpen());

        // The list is still open after the refusal, so the same button can be pressed again.
        Press("日本語");
        Press("Ja");
        AwaitTitle();
        Assert.Equal((Language.Type.Japanese, LANG_CODE.JA, 0), (Language.LanguageType, SystemSetting.GetLangCode(), Locks));
        Assert.Empty(Errors);
    }

    LanguageDialogs Open()
    {
        var canvas = Ui.Canvas("Canvas", CanvasOrder.Dialog);
        Scenes.Find(SceneNames.Title)!.Add(canvas.Actor);
        var dialogs = LanguageDialogs.Build().On(canvas);
        dialogs.OpenSelectLanguageDialog();
        Step(30);
        return dialogs;
    }

    void Press(string text)
    {
        finger.Click(Scenes.All<ButtonFace>().First(face => face.Label.Text == text));
        // Gives the dialogs time to open or close before the next press or check.
        Step(60);
    }
}
