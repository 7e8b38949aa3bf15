/*
 * Handles the two things that the user can change here. Both follow one path: a dialog asks, the
 * server gets the request, and the page is then loaded again from the server's data.
 * LoadNamingRight and ShowHome decide which buttons are offered, so they run again after a change.
 */
namespace Vesk.Stadium;

/// <content>What the user may change: the stadium's name, as last week's best fan, and the home stadium.</content>
public sealed partial class StadiumDetailsController
{
    async Task LoadNamingRight(bool isLock = true)
    {
        var right = await Own(Server.GetStadiumContributionReward(Stadium.StadiumKey, isLock));
        // A missing answer hides the button, just as a different reward does.
        StadiumInfoUI.RenameButton.Actor.ActiveSelf = right?.Reward == STADIUM_CONTRIBUTION_REWARD_TYPE.NamingRights;
    }

    async Task Rename()
    {
        var name = await Own(Stage.AskName(Icons.Stadium, GameText.GetText("Label_Info_NameTitle"), GameText.GetText("Label_Info_RenameRight"), "", GameText.GetText("OK"),
            TextLengths.StadiumName, async wanted => NameDialog.ReasonOf(await Server.CheckStadiumName(wanted)), GameText.GetText("Label_Info_NameHint"), UiSound.Confirm));
        // Without a name, neither the question nor the change follows, but the stage is closed
        // either way.
        if (name != null && await Own(IsSure(name))) await ChangeStadiumName(name);
        await Own(Stage.Close());
    }

    Task<bool> IsSure(string name) => Stage.Confirm(Icons.Stadium, GameText.GetText("Home_Rename", name), no: GameText.GetText("Word_Return"));

    async Task ChangeStadiumName(string name)
    {
        var answer = await Own(Server.ChangeStadiumNameByReward(Stadium.StadiumKey, name));
        // Reloaded before the message, which quotes Stadium.Name, and after a refusal too.
        await LoadStadium();
        await LoadNamingRight();
        await Own(Stage.Tell(answer is { Ok: true } ? GameText.GetText("Home_Renamed", Stadium.Name) : Refusal.Of(answer), icon: Icons.Stadium, sound: UiSound.Back));
    }

    async Task ChangeHome()
    {
        if (!await Own(Stage.ChangeHome(Stadium))) return;
        if (await Own(Server.GetUserDetail()) is { } user) World.UserDetail = user;
        ShowHome();
        await LoadContribution();
        StadiumInfoUI.HomeRegisterCount.RegisteredCount = await Own(Server.GetStadiumUserCount(Stadium.StadiumKey));
    }

    void ShowHome()
    {
        StadiumRankingUI.ShowHome(Stadium.IsHome);
        StadiumInfoUI.UseBonusPackButton.Face().SetEnabled(Stadium.IsHome);
        var home = StadiumInfoUI.HomeRegisterButton.Face();
        home.SetEnabled(!Stadium.IsHome && Stadium.CanSetHomeStadium);
        // Home is tested first, so the home stadium gets its own caption whatever
        // CanSetHomeStadium says. The last caption is left for a stadium that is not the home and
        // can't become it.
        home.Text = GameText.GetText(Stadium.IsHome ? "StadiumInformation_YourHome" : Stadium.CanSetHomeStadium ? "Label_Info_HomeButton" : "Label_Info_NotHome");
    }
}
