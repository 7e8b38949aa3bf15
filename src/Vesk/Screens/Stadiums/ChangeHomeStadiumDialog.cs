namespace Vesk;

/// <summary>Asks whether to make a stadium the user's home, and does so.</summary>
public static class ChangeHomeStadiumDialog
{
    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <param name="move">Makes the move, if asking the server isn't enough.</param>
    /// <returns>Whether the user has moved. They have been told by then, also about last week's result at their old home.</returns>
    public static async Task<bool> ChangeHome(this DialogStage stage, StadiumInfomation stadium, Func<Task<bool>>? move = null)
    {
        var question = $"{GameText.GetText("Home_ChangeConfirm", stadium.Name)}\n\n<size=34>{GameText.GetText("Label_Info_HomeCaution")}</size>";
        var isChanged = await stage.Confirm(Icons.Home, question, GameText.GetText("Label_Info_HomeButton"), GameText.GetText("Word_Return")) && await Move();
        await stage.Close();
        return isChanged;

        async Task<bool> Move()
        {
            // Asked before the move, because the server then pays for last week and has nothing more to report.
            var old = WorldManager.Instance!.UserDetail?.HomeStadium;
            var result = old == null ? null : await stage.Own(Server.GetStadiumContributionRanking(old.StadiumKey));
            if (!await stage.Own(move?.Invoke() ?? Server.ChangeHomeStadium(stadium.StadiumKey)))
            {
                await stage.Tell(GameText.GetText("Label_Common_Failed"), icon: Icons.Home, sound: UiSound.Back);
                return false;
            }
            WeeklyRewards.Forget();
            await stage.Tell(GameText.GetText("ChangeHomeStadium", stadium.Name), icon: Icons.Home, sound: UiSound.Back);
            if (old != null) await WeeklyResultDialog.Tell(stage, old.StadiumKey, old.Name ?? "", result);
            return true;
        }
    }
}
