/*
 * Builds the dialog for one mission of the board, with its description, its reward and a button
 * that fits its status. It only builds: the caller puts it on a stage and passes in what a press
 * on the button does.
 */
namespace Vesk.Economy;

/// <summary>What a mission of the board asks for and brings.</summary>
static class PositionMissionDetail
{
    const float HeadSize = 264;

    public static Dialog Build(MissionProgressViewModel mission, Action receive)
    {
        var reward = Ui.ItemRow(null, "", mission.Reward.Name);
        mission.Reward.ShowOn(reward.Tile!);
        reward.Get<Image>()!.Picture = Draw.Strip();
        var (kind, text, icon) = mission.MissionStatus switch
        {
            MISSION_STATUS.Accomplish => (ButtonKind.Primary, "Label_Present_Receive", Icons.Present),
            MISSION_STATUS.Complete => (ButtonKind.Disabled, "Label_Mission_Received", Icons.Check),
            _ => (ButtonKind.Disabled, "Label_Mission_Running", null)
        };
        var button = DialogStage.Button(kind, GameText.GetText(text), receive, icon);
        // The description is taken literally, so characters in it aren't read as text tags.
        var dialog = Ui.Dialog(Icons.Trophy, "", TextTags.Literal(mission.Description), reward.Actor, button);
        dialog.AddClose();
        // A mission for a whole line has no position and keeps the trophy.
        if (MissionBoard.PositionOf(mission.MissionId) is not POSITION_ID.None and var position)
        {
            dialog.Head.Get<Image>()!.Picture = LocalPositionUtility.GetPositionIconBig(position);
            dialog.Head.Pin(Corner.Top, 0, HeadSize / 2, HeadSize, HeadSize);
            // The top padding of 172 is half the picture, 132, and 40 of space before the text.
            dialog.Card.Get<VerticalLayout>()!.Padding = new(56, HeadSize / 2 + 40, 56, 64);
        }
        return dialog;
    }
}
