using System.Numerics;

namespace Vesk;

/// <summary>A developer scene with controls on a chalk page. Mouse, touch and keys work on all of them.</summary>
public abstract class ShowcasePage : Showcase
{
    public sealed override void Build(Scene scene)
    {
        GameContent.Open();
        // There was no boot to do this. Try LANG=de_DE.UTF-8 ./shots Controls
        Language.SetGameLanguage(SystemSetting.SystemLanguageToLangCode(DeviceLanguage.Tag));
        var page = Ui.Group("Page");
        page.Add(new Image { Picture = Draw.Flat(Palette.Chalk50) });
        Build(page);
        var canvas = Ui.Canvas("Canvas", CanvasOrder.FrontUi);
        page.SetParent(canvas.Actor);
        scene.Add(canvas.Actor);
    }

    protected abstract void Build(Actor page);

    /// <summary>Shows something made for a whole screen in one quarter of the page, at half its size.</summary>
    internal static void PutInQuarter(Actor page, Component thing, int place)
    {
        var screen = Ui.Group("Screen", thing.Fill().Actor).On(page).At(0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        screen.Rect.LocalScale = new Vector3(0.5f);
        screen.Rect.AnchoredPosition = new(Canvas.Reference.X * (0.25f + place % 2 * 0.5f), -Canvas.Reference.Y * (0.25f + place / 2 * 0.5f));
    }

    /// <summary>Says below a control what it is.</summary>
    protected static void Label(Actor page, string text, float x, float y, float width, bool onDark = false) =>
        Ui.Text(TextStyles.Caption.Centered(), text, onDark ? Palette.TextOnDarkSecond : Palette.TextOnLightSecond).On(page).At(x, y, width, 40);
}
