namespace Vesk.Economy;

sealed partial class ItemBoxDialogs
{
    /// <summary>Shows the coins that items were exchanged for. Completes when the user has read it.</summary>
    public async Task OpenReceiveCurrencyDialog(string itemName, int count, int value)
    {
        await Own(Stage.Ask(true, answer => Ui.Dialog(Icons.Present, "", TextTags.Literal(GameText.GetText("Word_ConvertedCount", itemName, count)),
            DialogParts.Price(paid: true, value, 72).Line, DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true)))));
        await Own(Stage.Close());
    }
}
