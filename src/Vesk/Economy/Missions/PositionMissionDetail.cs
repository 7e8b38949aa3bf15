namespace Vesk.Economy;

/// <summary>What a mission of the board asks for and brings.</summary>
static class PositionMissionDetail
{
    const float HeadSize = 264;

    public static Dialog Build(MissionProgressViewModel mission, Action receive)
    {
        var reward = Ui.ItemRow(mission.LoadRewardIcon(), mission.RewardCount, mission.RewardName);
        reward.Get<Image>()!.Picture = Draw.Strip();
        var button = mission.Received
            ? DialogStage.Button(ButtonKind.Disabled, GameText.GetText("Label_Mission_Received"), receive, Icons.Check)
            : DialogStage.Button(mission.IsAccomplished ? ButtonKind.Primary : ButtonKind.Disabled, GameText.GetText(mission.IsAccomplished ? "Label_Present_Receive" : "Label_Mission_Running"), receive, Icons.Present);
        var dialog = Ui.Dialog(Icons.Trophy, "", TextTags.Literal(mission.Description), reward.Actor, button);
        dialog.AddClose();
        if (MissionBoard.PositionOf(mission.MissionId) is not POSITION_ID.None and var position)
        {
            dialog.Head.Get<Image>()!.Picture = LocalPositionUtility.GetPositionIconBig(position);
            dialog.Head.Pin(Corner.Top, 0, HeadSize / 2, HeadSize, HeadSize);
            dialog.Card.Get<VerticalLayout>()!.Padding = new(56, HeadSize / 2 + 40, 56, 64);
        }
        return dialog;
    }
}
