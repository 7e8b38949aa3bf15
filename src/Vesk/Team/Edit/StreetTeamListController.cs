/*
 * Lists the street teams and returns the one to edit. Choose clears the last answer, builds the
 * rows and waits until the page is left; Take sets the answer and leaves. Renaming and deleting
 * stay on the page: each asks first, sends its call through Change, and has the rows built anew
 * from the squad.
 */
namespace Vesk.Team;

/// <summary>All street teams of the user: to choose one to edit, and to rename or delete others.</summary>
sealed class StreetTeamListController : TeamPage
{
    /// <summary>
    /// With this many teams the button for a new one is left out.
    /// </summary>
    const int MostTeams = 10;

    DeckValue? chosen;

    public required DraggableScrollView List { get; init; }
    public required DialogStage Stage { get; init; }

    /// <summary>
    /// Read anew at each use, so that the rows follow the squad that is current after a change.
    /// </summary>
    static Squad Squad => WorldManager.Instance!.Squad!;

    public static StreetTeamListController Build(DialogStage stage)
    {
        var page = Ui.MenuPage(nameof(StreetTeamListController), GameText.GetText("Label_Team_Street"));
        var list = Ui.List(24).On(page.Frame.Sheet);
        page.Frame.Rows = list;
        return page.Window.Actor.Add(new StreetTeamListController { Page = page, List = list, Stage = stage });
    }

    /// <returns>An empty one for a new team; null if the user goes back.</returns>
    public async Task<DeckValue?> Choose()
    {
        chosen = null;
        Show();
        await Open();
        return chosen;
    }

    /// <summary>
    /// Rows are destroyed and rebuilt, not updated, because their handlers hold the team they were
    /// built for.
    /// </summary>
    void Show()
    {
        var rows = List.Content.Actor;
        foreach (var last in rows.Children.ToArray()) last.Destroy();
        foreach (var team in Squad.Street)
        {
            var stored = new TeamDraft(Squad, team);
            var row = StreetTeamRow.Build(stored).On(rows);
            // Names are saved with the whole team.
            row.NameButton.RoundButtonFace().SetEnabled(stored.IsComplete);
            row.Button.OnReactionComplete = _ => Take(team);
            row.NameButton.OnReactionComplete = _ => Errand.Begin(() => Rename(team));
            row.DeleteButton.OnReactionComplete = _ => Errand.Begin(() => Delete(team));
            // Others may challenge the last one at any time.
            if (Squad.Street.Count > 1) continue;
            // With a single team left the delete button is hidden, and the name button moves from
            // -130 to the edge in its place.
            row.DeleteButton.Actor.ActiveSelf = false;
            row.NameButton.Pin(Corner.Right, -24);
        }
        // The new team is an empty deck, which the caller can tell from null, the answer for going
        // back.
        if (Squad.Street.Count < MostTeams) Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Team_New"), Icons.Plus).On(rows).OnReactionComplete = _ => Take(new());
    }

    void Take(DeckValue team)
    {
        chosen = team;
        Leave();
    }

    async Task Rename(DeckValue team)
    {
        var name = await Own(Stage.AskName(Icons.Edit, GameText.GetText("Label_Team_Rename"), "", team.DeckName ?? "", GameText.GetText("Word_ChangeButton"),
            TextLengths.TeamName, ReasonAgainst, GameText.GetText("Label_Team_NameHint")));
        await Own(Stage.Close());
        // A null name ends it without a message. The name dialog is closed before the question
        // whether the user is sure.
        if (name == null || !await IsSure(GameText.GetText("MyTeamEdit_NameChange", name), GameText.GetText("Word_ChangeButton"), GameText.GetText("Word_Return"))) return;
        // The server takes a whole deck, so the stored team is sent again with the name replaced.
        var renamed = new TeamDraft(Squad, team) { Name = name };
        await Own(Change(Server.UpdateGameDeck(DECK_TYPE.Challenger, renamed.ToDeck()), "MyTeamEdit_NameChanged", name, "Label_MyPage_NameRefused"));
    }

    /// <summary>Teams are checked like users, but may share the name of one.</summary>
    static async Task<string?> ReasonAgainst(string name)
    {
        // The code for a name that exists already counts as no objection; other answers are left
        // to NameDialog.
        var answer = await Server.CheckUserName(name);
        return answer?.ErrorCode == ERROR_CODE.SameUserNameExists ? null : NameDialog.ReasonOf(answer);
    }

    async Task Delete(DeckValue team)
    {
        var name = team.DeckName ?? "";
        if (await IsSure(GameText.GetText("MyTeamEdit_Delete", name), GameText.GetText("Delete"), GameText.GetText("Word_Return"), isDanger: true))
            await Own(Change(Server.DeleteChallengerDeck(team.DeckKey), "MyTeamEdit_Deleted", name, "Label_Common_Failed"));
    }

    /// <summary>
    /// The call is already under way when it is passed in. The rows are rebuilt after a failure
    /// too, and the user is told last, over the current list.
    /// </summary>
    async Task Change(Task<APIResponse?> call, string doneID, string teamName, string refusedID)
    {
        var isDone = await Own(Settle(call));
        Show();
        await Tell(isDone ? GameText.GetText(doneID, teamName) : GameText.GetText(refusedID));
    }
}
