namespace Vesk;

/// <summary>A developer scene with controls on a chalk page. Mouse, touch and keys work on all of them.</summary>
public abstract class ShowcasePage : Showcase
{
    public sealed override void Build(Scene scene)
    {
        GameContent.Open();
        // No boot has done it: LANG=de_DE.UTF-8 ./shots Controls
        Language.SetGameLanguage(SystemSetting.SystemLanguageToLangCode(DeviceLanguage.Tag));
        var page = Ui.Group("Page");
        page.Add(new Image { Picture = Draw.Flat(Palette.Chalk50) });
        Build(page);
        var canvas = Ui.Canvas("Canvas", CanvasOrder.FrontUi);
        page.SetParent(canvas.Actor);
        scene.Add(canvas.Actor);
    }

    protected abstract void Build(Actor page);

    /// <summary>Says below a control what it is.</summary>
    protected static void Label(Actor page, string text, float x, float y, float width, bool onDark = false) =>
        Ui.Text(TextStyles.Caption.Centered(), text, onDark ? Palette.TextOnDarkSecond : Palette.TextOnLightSecond).On(page).At(x, y, width, 40);
}
