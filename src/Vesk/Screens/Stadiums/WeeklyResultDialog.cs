/*
 * Reports a finished week in up to two dialogs: first place and points, then the bonus items. Tell
 * decides whether there is something to report, requests the reward and passes on to Show whether
 * it includes naming rights. Show only presents the ranking it is given, so calling it directly
 * requests no reward.
 */
namespace Vesk;

/// <summary>How the week at the home stadium ended for the user, and what it brought.</summary>
public static class WeeklyResultDialog
{
    const int LastPlace = 100;

    /// <summary>Tells the user, if they haven't been told yet. This makes the server pay, unless it did so when they moved.</summary>
    public static async Task Tell(DialogStage stage, Ulid stadium, string name, StadiumContributionRankingResponse? ranking)
    {
        // Stops before any request if there is no ranking, the week is still being counted, or
        // there is no bonus list.
        if (ranking is not { Aggregating: false, HasBonusList: true }) return;
        var reward = await stage.Own(ZRConnectionManager.Instance!.GetStadiumContributionReward(stadium));
        // If no reward comes back, the result is still shown, without the line about naming
        // rights.
        await Show(stage, name, ranking, reward?.Reward == STADIUM_CONTRIBUTION_REWARD_TYPE.NamingRights);
    }

    public static async Task Show(DialogStage stage, string name, StadiumContributionRankingResponse ranking, bool mayName)
    {
        WeeklyRewards.Forget();
        var time = GameText.GetText("StadiumInformation_RankingPeriod", ranking.AggregatingEndTime.AfterLastSecond().Moment());
        // Places 1 to 100 are shown as numbers; 0 and 101 both read as out of range.
        var place = ranking.MyRanking is < 1 or > LastPlace ? GameText.GetText("Word_RankingOutOfRange") : GameText.GetText("Word_RankUnit", ranking.MyRanking);
        // The name is made literal, so that characters in it aren't read as text tags.
        var text = $"{TextTags.Literal(name)}\n{time}" + (mayName ? "\n" + GameText.GetText("Label_Ranking_NamingRight") : "");
        await stage.Ask(true, answer => Ui.Dialog(Icons.Podium, GameText.GetText("Label_Ranking_Result"), text,
            DialogParts.Strip(Draw.Disc(Icons.Trophy, Palette.Gold400, Palette.TextOnLight), WorldManager.Instance?.UserDetail?.Name ?? "", place, value: $"{ranking.MyPoint.Show()} {GameText.GetText("Label_Common_Sp")}"), Close(answer)));
        if (ranking.BonusItemList is not { Length: > 0 } items) return;
        var lines = items.Select(Line).OfType<Actor>().ToArray();
        await stage.Ask(true, answer => Ui.Dialog(Icons.Present, GameText.GetText("Label_Ranking_Result"), "", DialogParts.Stack(12, lines), Close(answer)));
    }

    static SimplePressButton Close(Action<bool> answer) => DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true), sound: UiSound.Back);

    /// <summary>
    /// Gives null for an item that the tables lack, and OfType in Show then drops that line.
    /// </summary>
    static Actor? Line(ItemNumberValue item) => MasterDataManager.Instance?.GetItemMaster(item.ItemId) is { } master
        ? DialogParts.Strip(LoadAssetUtility.LoadItemIcon(item.ItemId), master.Names.ToLString(), value: GameText.GetText("Word_MultiplyValue", item.Number.Show()))
        : null;
}
