namespace Vesk.Team;

/// <summary>A page on which a team is changed and saved. Nothing is lost without a question.</summary>
abstract class DraftPage : TeamPage
{
    public required SimplePressButtonPane SaveButton { get; init; }

    /// <summary>Going back first puts down a member who is being dragged.</summary>
    public required DragAndDropCtr Board { get; init; }

    public TeamDraft Draft { get; private set; } = null!;

    /// <summary>Completes when the user has left. By then the team is saved or discarded.</summary>
    public Task Edit(TeamDraft draft)
    {
        Take(draft);
        return Open();
    }

    protected override void Awake()
    {
        base.Awake();
        SaveButton.SEName = UiSound.Confirm;
        SaveButton.OnReactionComplete = _ => Errand.Begin(Save);
    }

    protected void Take(TeamDraft draft)
    {
        Draft = draft;
        Begin();
        Show();
    }

    /// <summary>Begins with another team.</summary>
    protected abstract void Begin();

    /// <summary>Shows the draft as it is now.</summary>
    protected virtual void Show() => SaveButton.Face().SetEnabled(Draft.IsComplete);

    protected override async Task Back()
    {
        if (!Board.PutBack() && await Own(MayLoseChanges())) Leave();
    }

    protected async Task<bool> MayLoseChanges() =>
        !Draft.IsChanged || await IsSure(GameText.GetText("MyTeamEdit_Editing"), GameText.GetText("MyTeamEdit_EditingYes"), GameText.GetText("Cancel"));

    async Task Save()
    {
        var isKept = await Own(Settle(Server.UpdateGameDeck(Draft.DeckType, Draft.ToDeck())));
        Draft.GoOn(WorldManager.Instance!.Squad!, isKept);
        Show();
        await Tell(GameText.GetText(isKept ? "MyTeamEdit_NewTeam" : "TeamEdit_SaveError"), isKept ? Icons.Check : Icons.Info);
    }
}
