namespace Vesk;

/// <summary>Says that the game is too old for the server. Its button is the only way on.</summary>
public sealed class AppUpdateDialog : Component
{
    public required Dialog Dialog { get; init; }
    public required SimplePressButton OkButton { get; init; }

    public void OnOpen(Action? onOk)
    {
        Dialog.Title.Text = GameText.GetText("Label_Update_Title");
        Dialog.Text.Text = GameText.GetText("Label_Update_Text");
        OkButton.OnReactionComplete = _ => onOk?.Invoke();
        Dialog.Open();
    }
}
