/*
 * Shows the user's contribution to the stadium: points and rank of the week, the period they count
 * for, and the rewards to be earned. Build creates the parts on the sheet with placeholders. Two
 * overloads of Show then fill them, one from the ranking and one from the log; they write to
 * different parts, so either may come first. ShowHome decides separately whether figures and
 * rewards are visible at all, while the buttons for ranking and history stay.
 */
using System.Globalization;

namespace Vesk.Stadium;

/// <summary>The lower part of the page: what the user does for the stadium and, at the home stadium, what that brings.</summary>
public sealed class StadiumRankingUI : Component
{
    /// <summary>
    /// Stands for a rank, date or total that isn't known yet. Show also falls back to it if there
    /// is no provisional ranking.
    /// </summary>
    const string None = "---";

    public required Actor YourStadiumPoint { get; init; }
    public required StringNumberUI WeekPoint { get; init; }
    public required Label WeekRank { get; init; }
    public required Label RankingCoveragePeriod { get; init; }
    public required Stat NextProvisionalCoveragePeriod { get; init; }
    public required Stat TotalPoint { get; init; }
    public required SimplePressButtonPane RankingButton { get; init; }
    public required SimplePressButtonPane PointLogButton { get; init; }
    public required Label ToNextReward { get; init; }

    /// <summary>Heading, rewards and a button that shows them all, one below the other.</summary>
    public required Actor Rewards { get; init; }

    public required Actor RewardContent { get; init; }
    public required SimplePressButtonPane RewardsListButton { get; init; }

    public static StadiumRankingUI Build(Actor sheet)
    {
        var sp = GameText.GetText("Label_Common_Sp");
        Ui.Section(GameText.GetText("Label_Contribution_Title")).On(sheet);
        var card = Ui.Card().Actor.On(sheet);
        card.Add(new VerticalLayout { Padding = new(36, 30), Spacing = 28, StretchesChildren = true, FitsHeight = true });

        // The figures have an actor of their own within the card, so that ShowHome can hide them
        // without the two buttons below.
        var own = Actor.WithRect("YourStadiumPoint", rect => rect.SizeDelta = new(936, 400)).On(card);
        Ui.Text(TextStyles.Body.InOneLine(), GameText.GetText("Label_Info_Week"), Palette.TextOnLightSecond).On(own).At(0, 0, 460, 48);
        var points = Ui.StringNumber("", 0, sp, TextStyles.NumberL with { Size = 124 }, Palette.TextOnLightAccent).On(own).At(0, 44, 560, 140);
        Ui.Text(TextStyles.Body.Right().InOneLine(), GameText.GetText("Label_Contribution_Rank"), Palette.TextOnLightSecond).On(own).At(480, 0, 456, 48);
        var rank = Ui.Text(TextStyles.NumberM.Right() with { Size = 76, MinSize = 48, Wraps = false }, None).On(own).At(560, 84, 376, 92);
        var period = Ui.Text(TextStyles.Body.InOneLine(), " ", Palette.TextOnLightSecond).On(own).At(0, 192, 936, 48);
        Ui.Picture(Draw.Flat(Palette.Chalk100)).On(own).At(0, 262, 936, 3);
        var next = Ui.Stat(GameText.GetText("Label_Contribution_Next"), None, size: 48);
        var total = Ui.Stat(GameText.GetText("Label_Contribution_Total"), None, size: 48);
        Ui.Stats(next, total).On(own).At(0, 290, 936, 100);

        var ranking = Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, GameText.GetText("Label_Stadium_Ranking"), Icons.Podium);
        var history = Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, GameText.GetText("Label_Contribution_History"), Icons.Log);
        var buttons = Actor.WithRect("Buttons", rect => rect.SizeDelta = new(936, 98)).On(card);
        Ui.SpreadOut(buttons, [ranking, history], 20);

        // Holds heading, reward rows and button together, so that ShowHome can switch them all
        // with one actor.
        var rewards = DialogParts.Stack(18).On(sheet);
        var head = Ui.Section(GameText.GetText("Label_Contribution_Rewards")).On(rewards);
        var toNext = Ui.Text(TextStyles.Body.Right().InOneLine(), "", Palette.TextOnLightSecond, readsTags: true).On(head).Fill(440, 0, 12);
        // A separate stack for the rows alone. Show empties it completely, which would otherwise
        // take the heading and the button along.
        var content = DialogParts.Stack(18).On(rewards);
        var all = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Contribution_AllRewards"), Icons.Present).On(rewards);
        return sheet.Add(new StadiumRankingUI
        {
            YourStadiumPoint = own,
            WeekPoint = points,
            WeekRank = rank,
            RankingCoveragePeriod = period,
            NextProvisionalCoveragePeriod = next,
            TotalPoint = total,
            RankingButton = ranking,
            PointLogButton = history,
            ToNextReward = toNext,
            Rewards = rewards,
            RewardContent = content,
            RewardsListButton = all
        });
    }

    public void Show(StadiumContributionRanking2Response ranking)
    {
        var now = ranking.ProvisionalRanking;
        // A missing ranking and a rank of 0 or less both count as having no rank.
        WeekRank.Text = now is { MyRanking: > 0 } ? now.MyRanking.ToString() : None;
        // Converted to local time before formatting, so the day depends on the user's time zone:
        // 15:00 UTC already falls on the next day at UTC+9. The invariant culture keeps the
        // slashes, which other cultures may replace with their own date separator.
        NextProvisionalCoveragePeriod.Text = now?.AggregatingEndTime.AfterLastSecond().ToLocalTime().ToString("yyyy/MM/dd", CultureInfo.InvariantCulture) ?? None;
        TotalPoint.Text = $"{ranking.HomeStadiumContributionTotalPoint.Show()} {GameText.GetText("Label_Common_Sp")}";
    }

    public void Show(StadiumContributionLogResponse log)
    {
        WeekPoint.Number = log.WeeklyPoint;
        RankingCoveragePeriod.Text = log.AggregatingStartTime.Until(log.AggregatingEndTime.AfterLastSecond());
        // Clears the rows of an earlier call, which would otherwise pile up. The loop runs over a
        // copy because destroying a child may change the collection.
        foreach (var old in RewardContent.Children.ToArray()) old.Destroy();
        var tiers = WeeklyRewards.TiersOf(log);
        foreach (var tier in tiers) RewardItemObject.Build(tier, log.WeeklyPoint).On(RewardContent);
        // Takes the first tier that needs more than the user has, which is the nearest one as long
        // as the tiers come in ascending order. With tiers at 100, 300 and 500 and 120 points,
        // next is 300 and 180 are missing; at exactly 300 points, next is 500. If all are reached,
        // FirstOrDefault gives 0, which fails the pattern and leaves the text empty.
        ToNextReward.Text = tiers.Select(tier => tier[0].StadiumPoint).FirstOrDefault(need => need > log.WeeklyPoint) is > 0 and var next
            ? GameText.GetText("Label_Contribution_ToNext", (next - log.WeeklyPoint).Show(), next.Show())
            : "";
    }

    /// <summary>Only the home stadium rewards the user.</summary>
    public void ShowHome(bool isHome) => YourStadiumPoint.ActiveSelf = Rewards.ActiveSelf = isHome;
}
