namespace Vesk.Home;

/// <summary>Whoever walks with the game has to look where he goes. He says once that he has read it; back from a stadium he only sees it.</summary>
sealed class HeadsUpNotice : Component, INotice
{
    static readonly RunScoped<bool> isRead = new();

    public required DialogStage Stage { get; init; }

    public async Task Tell()
    {
        var text = GameText.GetText("Label_Map_HeadsUp");
        if (isRead.Value) Dialogs.Instance!.Mention(text, Icons.Eye);
        else await Stage.Ask(true, answer =>
            Ui.Dialog(Icons.Eye, "", text, null, DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Common_Continue"), () => answer(true))));
        isRead.Value = true;
    }
}
