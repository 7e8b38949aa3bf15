namespace Vesk.Stadium;

/// <summary>Asks whether a stadium is to be the user's home, and makes it that.</summary>
static class ChangeHomeStadiumDialog
{
    /// <returns>Whether he has moved. He has been told.</returns>
    public static async Task<bool> ChangeHome(this DialogStage stage, StadiumInfomation stadium)
    {
        var question = $"{GameText.GetText("Home_ChangeConfirm", stadium.Name)}\n\n<size=34>{GameText.GetText("Label_Info_HomeCaution")}</size>";
        var isSure = await stage.Confirm(Icons.Home, question, GameText.GetText("Label_Info_HomeButton"), GameText.GetText("Word_Return"));
        var isChanged = isSure && await stage.Own(ZRConnectionManager.Instance!.ChangeHomeStadium(stadium.StadiumKey));
        if (isChanged) WeeklyRewards.Forget();
        if (isSure) await stage.Tell(isChanged ? GameText.GetText("ChangeHomeStadium", stadium.Name) : GameText.GetText("Label_Common_Failed"), icon: Icons.Home);
        await stage.Close();
        return isChanged;
    }
}
