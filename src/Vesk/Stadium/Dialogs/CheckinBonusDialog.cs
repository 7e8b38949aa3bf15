/*
 * Builds one dialog about a check-in and completes when the user closes it. The text holds the
 * bonus count and, where they apply, lines for the boost rate and for kept items. Below it come
 * strips: one for each bonus that Line can show, then the running booster, then thanks to its
 * presenter. Missing data leaves out its line or strip instead of stopping the dialog.
 */
namespace Vesk.Stadium;

/// <summary>Shows what a check-in has brought, and whom to thank for the booster.</summary>
static class CheckinBonusDialog
{
    public static Task Tell(DialogStage stage, StadiumInfomation stadium, StadiumCheckin checkin, StadiumContributionRankingResponse? ranking) => stage.Ask(true, answer =>
    {
        // The rate comes in hundredths: 200 is shown as 2.
        var rate = stadium.GetCheckinBoostRate() / 100;
        var text = GameText.GetText("CurrentValue_Over_MaxValue", checkin.CheckinBonusCount, checkin.CheckinBonusMax);
        if (stadium.GetCheckinBoostEnable()) text += "\n" + GameText.GetText("Word_CheckinBoostDisplayRate", rate);
        // Without an item list the sum is null, and with nothing kept it is 0; neither matches, so
        // the line is left out. Items with 2 and 3 give 5.
        if (checkin.CheckinBonusItems?.Sum(item => item.Present) is > 0 and var kept) text += "\n" + Ui.KeptText(kept);
        // OfType drops the nulls that Line returns.
        var parts = (checkin.CheckinBonusItems ?? []).Select(Line).OfType<Actor>().ToList();
        if (MasterDataManager.Instance?.GetItemMaster(stadium.GetCheckinBoostItemID()) is { } booster)
            parts.Add(DialogParts.Strip(LoadAssetUtility.LoadItemIcon(booster.ItemId), booster.Names.ToLString(), GameText.GetText("Label_Booster_Running")));
        if (stadium.GetCheckinBoostPresenter() is { } presenter) parts.Add(Thanks(presenter, ranking));
        return Ui.Dialog(Icons.Present, GameText.GetText("Label_Checkin_Title"), text, DialogParts.Stack(12, [.. parts]),
            DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true), sound: UiSound.Back));
    });

    /// <summary>
    /// An item that is missing from the master data fails its guard and falls through to null, like
    /// a type that has no strip here.
    /// </summary>
    static Actor? Line(BonusItemValue item) => item.Type switch
    {
        PRESENT_TYPE.FreeCoin => DialogParts.Strip(Draw.Coin(paid: false), GameText.GetText("Word_ZantorGold"), value: GameText.GetText("Word_MultiplyValue", item.Number.Show())),
        PRESENT_TYPE.Item when MasterDataManager.Instance?.GetItemMaster((int)item.Id) is { } master =>
            DialogParts.Strip(LoadAssetUtility.LoadItemIcon(master.ItemId), master.Names.ToLString(), value: GameText.GetText("Word_MultiplyValue", item.Number.Show())),
        _ => null
    };

    static Actor Thanks(CheckinBonusPresenterInfo presenter, StadiumContributionRankingResponse? ranking)
    {
        // A missing ranking, an empty one and one without the presenter all end in the
        // out-of-range text.
        var place = ranking?.RankingList?.FirstOrDefault(entry => entry.Key == presenter.Key) is { } entry ? GameText.GetText("Word_RankingNumber", entry.Ranking) : GameText.GetText("Word_RankingOutOfRange");
        var strip = DialogParts.Strip(Draw.Face(CaptureManager.Instance?.GetCash256x256(presenter.Key)), $"{GameText.GetText("Label_Checkin_From")} {presenter.Name}", place, $"{GameText.GetText("Label_Info_Total")} {presenter.StadiumPoint.Show()} {GameText.GetText("Label_Common_Sp")}");
        // Label and name share one line of text, and the name can be long.
        strip.Get<Row>()!.Wraps = true;
        return strip;
    }
}
