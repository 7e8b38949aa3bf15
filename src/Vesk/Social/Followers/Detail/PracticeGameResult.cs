/*
 * Shows the record of practice games on two cards: the sums of both directions, and the counts and
 * latest games of one direction. SetUp keeps the response, because DetailSetUp reads it again
 * whenever the Direction tab changes, without another request. The rows are built once and are
 * filled or hidden as needed.
 */
namespace Vesk.Social;

/// <summary>The practice games between the user and somebody else: all together, then those that one or the other started.</summary>
sealed class PracticeGameResult : Component
{
    /// <summary>The latest games of each direction.</summary>
    public const int Shown = 6;

    FollowUserGameResultsResponse results = new();

    public required Label HeaderText { get; init; }
    public required GameCounts Total { get; init; }

    /// <summary>Started by the user, or by the other one.</summary>
    public required TabBar Direction { get; init; }

    public required GameCounts Detail { get; init; }
    public required PracticeGameResultChild[] ResultChildren { get; init; }

    public static PracticeGameResult Build()
    {
        var title = Ui.Text(TextStyles.Row.InOneLine() with { Size = 44 }, " ");
        title.Rect.SizeDelta = new(932, 56);
        var total = GameCounts.Build(76);
        var all = Card(title, total);
        var direction = Ui.TabBar(GameText.GetText("Label_Log_Challenges"), GameText.GetText("Label_Log_Defences"));
        var counts = GameCounts.Build(56);
        var rows = Enumerable.Range(0, Shown).Select(_ => PracticeGameResultChild.Build()).ToArray();
        // The order of the parts is their order on the card, from top to bottom.
        var detail = Card([direction, counts, .. rows]);

        var stack = Actor.WithRect("PracticeGames").With(all, detail);
        stack.Add(new VerticalLayout { Spacing = 20, StretchesChildren = true, FitsHeight = true });
        return stack.Add(new PracticeGameResult { HeaderText = title, Total = total, Direction = direction, Detail = counts, ResultChildren = rows });
    }

    public void SetUp(UserDetail user, FollowUserGameResultsResponse games)
    {
        // Stored before DetailSetUp runs, which reads it from the field.
        results = games;
        HeaderText.SetStringID("Follower_GameTitle", user.Name);
        // With 4 and 2 won and 1 and 3 lost, this shows 10 games, 6 won and 4 lost.
        Total.Show(games.TotalWin + games.PartnerTotalWin, games.TotalLose + games.PartnerTotalLose);
        Direction.Changed = _ => DetailSetUp();
        DetailSetUp();
    }

    void DetailSetUp()
    {
        // The first tab stands for the games the user started; any other choice shows the
        // partner's.
        var isChallenge = Direction.Chosen == 0;
        var list = (isChallenge ? results.GameResultList : results.PartnerGameResultList) ?? [];
        // The counts come from the totals of the response, not from the list, so they can be
        // higher than the number of rows.
        Detail.Show(isChallenge ? results.TotalWin : results.PartnerTotalWin, isChallenge ? results.TotalLose : results.PartnerTotalLose);
        for (var i = 0; i < Shown; i++)
        {
            ResultChildren[i].Actor.ActiveSelf = i < list.Length;
            if (i < list.Length) ResultChildren[i].SetUp(list[i]);
        }
    }

    /// <summary>
    /// Stacks the parts on a card that takes its height from them. The side padding of 34 leaves
    /// 932 of the width of 1000, which is the width of the title and the game rows.
    /// </summary>
    static Actor Card(params ReadOnlySpan<Component> parts)
    {
        var card = Ui.Card(1000).Actor;
        card.Add(new VerticalLayout { Padding = new(34, 24), Spacing = 8, StretchesChildren = true, FitsHeight = true });
        foreach (var part in parts) part.On(card);
        return card;
    }
}
