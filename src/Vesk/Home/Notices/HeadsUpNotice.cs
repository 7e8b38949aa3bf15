namespace Vesk.Home;

/// <summary>Whoever walks with the game has to look where he goes.</summary>
sealed class HeadsUpNotice : Component, INotice
{
    public required DialogStage Stage { get; init; }

    public Task Tell() => Stage.Ask(true, answer =>
    {
        var close = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Common_Continue"), () => answer(true));
        close.SEName = "04";
        return Ui.Dialog(Icons.Eye, "", GameText.GetText("Label_Map_HeadsUp"), null, close);
    });
}
