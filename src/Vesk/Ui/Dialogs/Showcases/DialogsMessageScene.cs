/*
 * Lists plain messages, a question, an error and news as samples for DialogsScene.
 */
namespace Vesk;

/// <summary>Messages, questions, errors and news.</summary>
public sealed class DialogsMessageScene : DialogsScene
{
    public override string Name => "DialogsMessage";

    /// <summary>
    /// IsDanger makes Yes build a Danger button. The error opens on another layer than the
    /// messages, which works because DialogsScene looks for whichever is open.
    /// </summary>
    protected override IEnumerable<Action<Dialogs>> Samples =>
    [
        dialogs => dialogs.OpenOneButtonMessageDialog(GameText.GetText("MovingCandy_LostTime"), Ok),
        dialogs => dialogs.OpenTwoButtonMessageDialog(GameText.GetText("Word_LocalDataInit"), No, Yes with { IsDanger = true }, icon: Icons.Trash),
        dialogs => dialogs.OpenOneButtonErrorDialog(GameText.GetText("SendChatError"), Ok),
        dialogs => dialogs.OpenMessageNewsDialog(GameText.GetText("Label_Update_Text"), null)
    ];
}
