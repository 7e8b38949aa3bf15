/*
 * Fills a battle log with made-up records, without a controller or a request to the server. Names
 * and stadiums in several scripts and lengths, one of them with tags, try out the layout of the
 * rows.
 */
namespace Vesk.Economy;

/// <summary>The battle log of somebody who has played, with long names.</summary>
sealed class BattleLogShowcase() : GameShowcase("BattleLogFilled")
{
    protected override void Fill(Actor page)
    {
        page.Add(new Image { Picture = Draw.MenuFrame() });
        string[] names = ["Tomo", "Adaeze N.", "Lasse", "Marta Quillero", "小宇", "KeeperOfTheNorthernLights", "ゆいぴ", "<b>Bo</b>"];
        string[] stadiums = ["北浜ガーデン", "Canal Road", "Fjordkante Park", "Mirador del Faro", "河岸公園球場", "Old Gasworks Stadium by the River", "港の見える丘", "X"];
        var user = WorldManager.Instance!.UserDetail!;
        var frame = Ui.MenuFrame(GameText.GetText("Label_Log_Title")).On(page);
        // The totals are independent of the four rows on each side: the first tab shows 1095 won
        // and 47 lost.
        BattleLog.Build(frame).Show(new() { ChallengeRecords = Records(1, 95, 40), ChallengedRecords = Records(0, 1000, 7) });

        // Takes every second name, from the even or the odd indexes. Wins go 0, 1, 2 against one
        // loss, so the first three rows are a defeat, a draw and a victory. Each index lies nine
        // hours further back, so the first tab keeps the order of the names and alternates between
        // the two sides.
        GameBattleRecordListValue Records(int first, long won, long lost) => new()
        {
            TotalWin = won,
            TotalLose = lost,
            BattleList = [.. Enumerable.Range(0, names.Length).Where(i => i % 2 == first).Select(i => new GameBattleRecordValue
            {
                UserInfo = new() { Key = Ulid.NewUlid(), Name = names[i], Avatar = user.Avatar, HomeStadium = new() { Name = stadiums[i] } },
                WinCount = i % 3, LoseCount = 1, GameTime = new DateTime(2026, 12, 25, 20, 41, 0, DateTimeKind.Utc).AddHours(-9 * i)
            })]
        };
    }
}
