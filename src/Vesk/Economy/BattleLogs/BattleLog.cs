/*
 * Lists battle records under three tabs, with their totals above. Show keeps the two lists of the
 * server's answer, and ShowTab, run then and on each change of tab, picks from them, sorts the
 * rows and refreshes the counts, the empty notice and the list. The list calls Fill with an index
 * into the rows shown. What a tap on a stadium or a user does is up to whoever sets StadiumChosen
 * and UserChosen.
 */
namespace Vesk.Economy;

/// <summary>All battles, those that the user started, or those that others did: their number, and a row for each, the latest first.</summary>
sealed class BattleLog : Component
{
    /// <summary>
    /// After Show, index 0 holds the battles against the user and index 1 those the user started.
    /// ShowTab slices by these positions.
    /// </summary>
    GameBattleRecordListValue[] directions = [];
    /// <summary>
    /// Replaced before the list is refreshed, as Fill reads its rows from here.
    /// </summary>
    GameBattleRecordValue[] shown = [];

    public required BattleCounts Counts { get; init; }
    public required TabBar Tabs { get; init; }
    public required InfiniteScroll List { get; init; }
    public required Empty NoRecord { get; init; }

    public Action<StadiumMapInfo>? StadiumChosen { get; set; }
    public Action<UserBasicInfo>? UserChosen { get; set; }

    public static BattleLog Build(MenuFrame frame)
    {
        const float top = 466;
        var counts = BattleCounts.Build().On(frame).At(52, 212);
        frame.Sheet.Fill(0, top);
        var tabs = Ui.TabBar(GameText.GetText("Label_Common_All"), GameText.GetText("Label_Log_Challenges"), GameText.GetText("Label_Log_Defences"));
        tabs.IsOpenSilent = true;
        // The list's callback needs the log and the log needs the list, so the variable comes
        // first and is set after both exist. No row may be filled before that.
        BattleLog? log = null;
        var list = Ui.InfiniteList(BattleRecordSheet.Build, (i, sheet) => log!.Fill(i, sheet), spacing: 18, padding: 26).On(frame.Sheet).Fill(0, 140);
        frame.Rows = list.View;
        var none = Ui.Empty(GameText.GetText("Label_Log_EmptyTitle"), GameText.GetText("Label_Log_EmptyText")).On(frame.Sheet).Pin(Corner.Middle);
        none.Actor.ActiveSelf = false;
        tabs.On(frame.Sheet).Across(36);
        log = frame.Actor.Add(new BattleLog { Counts = counts, Tabs = tabs, List = list, NoRecord = none });
        tabs.Changed = _ => log.ShowTab();
        return log;
    }

    public void Show(ChallengerGameBattleRecordsResponse records)
    {
        // Of two battles at the same moment the one against the user's team comes first.
        directions = [records.ChallengedRecords ?? new(), records.ChallengeRecords ?? new()];
        ShowTab();
    }

    void ShowTab()
    {
        var chosen = Tabs.Chosen switch
        {
            1 => directions[1..],
            2 => directions[..1],
            _ => directions
        };
        // OrderByDescending is stable, so battles with equal times keep the order of the
        // directions.
        shown = [.. chosen.SelectMany(records => records.BattleList ?? []).OrderByDescending(battle => battle.GameTime)];
        // The totals are the server's own and aren't counted from the rows, so they can be higher
        // than the number of rows.
        Counts.Show(chosen.Sum(records => records.TotalWin), chosen.Sum(records => records.TotalLose));
        NoRecord.Actor.ActiveSelf = shown.Length == 0;
        List.Refresh(shown.Length);
    }

    void Fill(int index, BattleRecordSheet sheet)
    {
        var record = shown[index];
        sheet.Setup(record);
        // Set at each fill, so that a sheet used again opens its present record. The user and
        // stadium can be taken as present because Setup disables the one button and hides the
        // other without them.
        sheet.StadiumDetailsButton.OnReactionComplete = _ => StadiumChosen?.Invoke(record.UserInfo!.HomeStadium!);
        sheet.UserDetailsButton.OnReactionComplete = _ => UserChosen?.Invoke(record.UserInfo!);
    }
}
