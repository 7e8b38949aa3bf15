namespace Vesk.Team;

static class PositionQuestion
{
    /// <summary>Says what the training of a position takes and asks whether it shall begin.</summary>
    /// <param name="limit">The most candies that the user can add.</param>
    /// <returns>How many candies the user adds; null if they go back.</returns>
    public static Task<int?> AskForTraining(this DialogStage stage, PositionTrainingStatusValue training, int limit) => stage.Ask<int?>(null, answer =>
    {
        var letters = LocalPositionUtility.GetPositionName(training.Position);
        var gauge = Ui.Gauge(training.TrainingPoint, training.NeedTrainingPoint, GameText.GetText("Label_Training_Points"));
        var note = MasterDataManager.Instance!.GetItemMaster(training.TicketId)?.Names.ToLString() ?? "";
        var ticket = SpecialSkillTrainingItem.Build(note, training.TicketId, training.TicketNumber, DialogParts.Width);
        var candies = AssistTrainingItem.Build(limit);
        var start = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Training_Start"), () => answer(candies.Count.Value), Icons.Cone);
        start.Face().SetEnabled(ticket.IsEnough);
        var dialog = Ui.Dialog(Icons.Cone, GameText.GetText("Label_Position_Training", letters), "", DialogParts.Stack(24, gauge.Actor, ticket.Actor, candies.Actor), start);
        Ui.Picture(Draw.PositionDisc(training.Position, letters)).On(dialog.Head).Pin(Corner.Middle, 0, 0, 190, 190);
        dialog.AddClose();
        return dialog;
    });
}
