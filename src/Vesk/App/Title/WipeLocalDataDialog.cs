/*
 * Asks a yes/no question and carries out the answer. Build wires the buttons and returns the
 * component, whose Open then shows the dialog. No and a press on the background only close it,
 * while Yes goes through Wipe, which also deletes the saved data and renews the user info in
 * memory.
 */
using Kiln;
using Vesk.Content;

namespace Vesk.App;

/// <summary>Asks whether this device shall forget everything, also who plays, and does it.</summary>
sealed class WipeLocalDataDialog : Component
{
    public required Dialog Dialog { get; init; }

    public static WipeLocalDataDialog Build()
    {
        var no = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, SystemText.GetText("No"));
        var yes = Ui.Button(ButtonKind.Danger, ButtonSize.Large, SystemText.GetText("Yes"));
        var dialog = Ui.Dialog("trash", "", GameText.GetText("Word_LocalDataInit"), null, no, yes);
        dialog.Title.Actor.Parent!.ActiveSelf = false;
        var wipe = dialog.Actor.Add(new WipeLocalDataDialog { Dialog = dialog });
        foreach (var way in new[] { no, dialog.Background.Actor.Add(new SimplePressButtonPane()) })
        {
            way.SEName = "05";
            way.OnReactionComplete = _ => wipe.Run(dialog.Close);
        }
        yes.OnReactionComplete = _ => wipe.Run(wipe.Wipe);
        return wipe;
    }

    public void Open() => Dialog.Open();

    async Task Wipe()
    {
        await Dialog.Close();
        LocalSaveDataManager.DeleteAll();
        // Without a live world manager the saved data is gone all the same, but nothing in memory
        // is renewed.
        if (WorldManager.Instance is not { } world) return;
        world.CreateUserInfo();
        // The settings say whether sound is on, the manager takes whether it is muted: Music =
        // true gives mute = false.
        SoundManager.Instance?.SetMuteBgm(!world.UserInfomation.Settings.Music);
        SoundManager.Instance?.SetMuteSe(!world.UserInfomation.Settings.SoundEffect);
    }
}
