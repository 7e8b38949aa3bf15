/*
 * Answers for a duel's scene with a simple dialog, chosen by the scene's name: the two questions
 * return the user's choice, while results are only told and return true.
 */
namespace Vesk.Duel;

/// <summary>Messages that stand in for screens that aren't built yet.</summary>
static class PlainAnswers
{
    public static async Task<bool> To(string sceneName, DuelInformation duel)
    {
        // Without dialogs nobody can be asked, so even the questions count as answered with true.
        if (Dialogs.Instance is not { } dialogs) return true;
        switch (sceneName)
        {
            case DuelScreenNames.Retry:
                return await dialogs.Ask(GameText.GetText("Label_Retry_Title"));
            case DuelScreenNames.Giveup:
                // Giving up is the no of this question, so it returns false.
                return await dialogs.Ask(GameText.GetText("Label_Retry_NextMatch"), no: GameText.GetText("Label_Retry_GiveUp"));
            case DuelScreenNames.Result or DuelScreenNames.SingleResult:
                // One line for each match, the user's points first, such as 3 : 1.
                var points = duel.MatchResults.Select(match => $"{match.Player.Point} : {match.Enemy.Point}");
                await dialogs.Tell(string.Join('\n', points), GameText.GetText(duel.IsWon ? "Label_Result_Win" : "Label_Result_Lose"));
                return true;
            case DuelScreenNames.TrainingResult:
                var gained = duel.Training?.Response?.EarnedPoint?.TotalPoint ?? 0;
                await dialogs.Tell($"{GameText.GetText("Label_Training_Gained")}: {gained}", GameText.GetText("Label_Training_Result"));
                return true;
            default:
                return true;
        }
    }
}
