namespace Vesk.Api;

/// <summary>What the user sees when the game can't go on. Its one button leads back to the title.</summary>
static class ErrorWindow
{
    /// <summary>Built only when it is needed, in the language of that moment.</summary>
    public static void Open(Actor canvas)
    {
        var again = Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Error_Button"), Icons.Again);
        again.OnReactionComplete = _ => SystemBuilder.ForceReboot();
        var safe = Ui.Text(TextStyles.Body.Centered(), GameText.GetText("Label_Error_Saved"), Palette.TextOnLightSecond).At(0, 0, 828, 60);

        var window = Ui.PictureDialog(Draw.DialogPitch(), GameText.GetText("Label_Error_Title"), Reason(), safe.Actor, again);
        Ui.Picture(Draw.FlatBall()).On(window.Head).Pin(Corner.Top, 0, -42, 430, 326);
        again.Fill();
        window.On(canvas).Open();
    }

    static string Reason() =>
        Config.LacksRights ? GameText.GetText("Label_Error_Rights", DataFolder.Path)
        : GameText.GetText(DataFolder.IsDiskFull ? "Label_Error_DiskFull" : "Label_Error_Text");
}
