namespace Vesk.Stadium;

/// <summary>What a week at a stadium brings: a name to give, a home to choose, rewards and the last ranking.</summary>
sealed class StadiumDialogsShowcase() : GameShowcase("StadiumDialogs")
{
    protected override void Fill(Actor page)
    {
        var stadium = new StadiumInfomation { Name = "港の見える丘公園サッカースタジアム" };
        StadiumContributionBonusItemValue[] tier = [new() { StadiumPoint = 400, ItemId = 50001, Number = 1 }, new() { StadiumPoint = 400, ItemId = 2, Number = 50 }];
        Quarter(page, 0).AskName(Icons.Stadium, GameText.GetText("Label_Info_NameTitle"), GameText.GetText("Label_Info_RenameRight"), "Tram Depot Park", GameText.GetText("OK"),
            TextLengths.StadiumName, _ => Task.FromResult<string?>(null)).Forget();
        Quarter(page, 1).ChangeHome(stadium).Forget();
        Quarter(page, 2).OpenAchieveDialog(tier, kept: 1).Forget();
        WeeklyResultDialog.Show(Quarter(page, 3), stadium.Name, new() { MyRanking = 1, MyPoint = 1460, AggregatingEndTime = Time.UtcNow }, mayName: true).Forget();
    }
}
