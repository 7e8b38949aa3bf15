namespace Vesk.Profile;

/// <summary>Asks until the server has changed the team, or the user keeps the current one.</summary>
sealed class SupporterTeamChangeController : BaseSceneController
{
    public required SupporterTeamPicker Picker { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    protected override void OnMenuStart() => Errand.Begin(async () =>
    {
        while (await Own(Picker.Ask()) is { } team)
            if (await ChangeSupportTeam(team)) break;
        await Own(Picker.Close());
        RemoveScene();
    });

    /// <returns>False if the user thinks better of it or the server refuses; the list is still there then.</returns>
    async Task<bool> ChangeSupportTeam(MD_TeamMaster team)
    {
        var (dialogs, name) = (Dialogs.Instance!, team.Names.ToLString());
        if (!await Own(dialogs.Ask(GameText.GetText("SupporterTeam_Check", name), GameText.GetText("Word_ChangeButton"), GameText.GetText("Word_Return"), icon: Icons.Scarf, asker: this))) return false;
        if (await this.Accept(Server.ChangeSupportTeam(team.TeamId)) == null) return false;
        if (await Own(Server.GetUserDetail()) is { } user) WorldManager.Instance!.UserDetail = user;
        await Own(dialogs.Tell(GameText.GetText("SuppoterTeam_Finish", name), icon: Icons.Scarf, sound: UiSound.Back));
        return true;
    }
}
