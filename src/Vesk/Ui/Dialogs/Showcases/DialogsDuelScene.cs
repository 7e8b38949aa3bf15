/*
 * Lists the dialogs around a duel as samples, which DialogsScene opens in order, each on a Dialogs
 * of its own.
 */
namespace Vesk;

/// <summary>Before and after a duel.</summary>
public sealed class DialogsDuelScene : DialogsScene
{
    public override string Name => "DialogsDuel";

    /// <summary>
    /// The buttons get no action, so presses change nothing. "Hammerschlag &lt;3&gt;" tries a name
    /// with angle brackets.
    /// </summary>
    protected override IEnumerable<Action<Dialogs>> Samples =>
    [
        dialogs => dialogs.OpenChallenagerDialog(GameText.GetText("Revenge_Cancel"), GameText.GetText("10001"), 116, 106, Back, Yes),
        dialogs => dialogs.OpenDuelItemConfirmationMessageDialog(Candy, GameText.GetText("Word_DuelItemSelectCancel"), No, Yes),
        dialogs => dialogs.OpenDuelRetryMessageDialog(
            GameText.GetText("Label_Retry_Title"), GameText.GetText("Label_Common_Have"), 3, new(GameText.GetText("Label_Retry_GiveUp")), Yes),
        dialogs => dialogs.OpenTrainingConfirmationMessageDialog("Hammerschlag <3>", Back, Yes)
    ];
}
