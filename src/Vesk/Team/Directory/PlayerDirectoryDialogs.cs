/*
 * Builds the album's filter dialog and turns two exclusive choices into one nullable status. The
 * choices start from the status in force, and only the apply button passes a value to the stage's
 * answer callback.
 */
namespace Vesk.Team;

static class PlayerDirectoryDialogs
{
    /// <summary>Asks which pages of the album are shown.</summary>
    /// <returns>None for all; null if nothing was applied.</returns>
    public static Task<PLAYER_DIRECTORY_STATUS?> AskForFilter(this DialogStage stage, PLAYER_DIRECTORY_STATUS now) => stage.Ask<PLAYER_DIRECTORY_STATUS?>(null, answer =>
    {
        var achieved = Ui.Choice(GameText.GetText("Label_Album_Done"), now == PLAYER_DIRECTORY_STATUS.Complete);
        var unAchieved = Ui.Choice(GameText.GetText("Label_Album_Open"), now == PLAYER_DIRECTORY_STATUS.Start);
        // Switching one choice on clears the other, while switching it off leaves the other alone.
        // So both can be off, but a press never leaves both on.
        achieved.Changed = isOn => unAchieved.IsChosen &= !isOn;
        unAchieved.Changed = isOn => achieved.IsChosen &= !isOn;
        var choices = Ui.Grid((DialogParts.Width - 20) / 2, 104, 20, 2, achieved, unAchieved);
        // Only clears the choices. The list changes once apply then answers None.
        var reset = DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Label_Sort_Reset"), () => achieved.IsChosen = unAchieved.IsChosen = false);
        var apply = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Sort_Apply"),
            () => answer(achieved.IsChosen ? PLAYER_DIRECTORY_STATUS.Complete : unAchieved.IsChosen ? PLAYER_DIRECTORY_STATUS.Start : PLAYER_DIRECTORY_STATUS.None), Icons.Check);
        var dialog = Ui.Dialog(Icons.Filter, GameText.GetText("Label_Album_Title"), "", choices, reset, apply);
        dialog.AddClose();
        return dialog;
    });
}
