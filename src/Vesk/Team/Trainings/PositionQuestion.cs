namespace Vesk.Team;

static class PositionQuestion
{
    /// <summary>Says what the training of a position takes and asks whether it shall begin, or, where a note is missing, whether to buy one.</summary>
    /// <param name="limit">The most candies that the user can add.</param>
    /// <returns>How many candies he adds; null if he goes back.</returns>
    public static Task<int?> AskForTraining(this DialogStage stage, PositionTrainingStatusValue training, int limit) => stage.Ask<int?>(null, answer =>
    {
        var letters = LocalPositionUtility.GetPositionName(training.Position);
        var gauge = Ui.Gauge(training.TrainingPoint, training.NeedTrainingPoint, GameText.GetText("Label_Training_Points"));
        var ticket = SpecialSkillTrainingItem.Build(MasterDataManager.Instance!.GetItemMaster(training.TicketId)?.Names.ToLString() ?? "", training.TicketId, training.TicketNumber, DialogParts.Width, 212);
        var candies = AssistTrainingItem.Build(limit);
        var begin = ticket.IsEnough
            ? DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Training_Start"), () => answer(candies.Count.Value), Icons.Cone)
            : DialogStage.Button(ButtonKind.Primary, GameText.GetText("Word_Buy"), () => answer(0), Icons.Shop);
        var dialog = Ui.Dialog(Icons.Cone, GameText.GetText("Label_Position_Training", letters), "", DialogParts.Stack(24, gauge.Actor, ticket.Actor, candies.Actor), begin);
        Ui.Picture(Draw.PositionDisc(training.Position, letters)).On(dialog.Head).Pin(Corner.Middle, 0, 0, 190, 190);
        dialog.AddClose();
        return dialog;
    });
}
