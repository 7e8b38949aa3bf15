/*
 * Repeats picking, confirming and storing a team on the same picker until all three succeed, and
 * only then changes the local profile.
 */
namespace Vesk.Tutorial;

/// <content>The choice of a team to support.</content>
public sealed partial class ProfileCreation
{
    public async Task CreateSupporterTeam()
    {
        var picker = SupporterTeamPicker.Build(canLeave: false, GameText.GetText("Label_Tutorial_SupporterTitle")).On(this);
        // At the back, so that the questions appear in front of it.
        picker.Actor.SiblingIndex = 0;
        while (true)
        {
            if (await Own(picker.Ask()) is not { } team) continue;
            if (!await IsSure(Icons.Scarf, GameText.GetText("ApplyPosition", team.Names.ToLString()))) continue;
            if (await Send(() => Server.SelectSupportTeam(team.TeamId)) == null) continue;
            User?.SupportTeamId = team.TeamId;
            break;
        }
        // Not awaited: the step completes while the picker is still closing, and Leave destroys it
        // afterwards.
        Run(() => Leave(picker, picker.Close));
    }
}
