namespace Vesk.Stadium;

/// <summary>Somebody's points in short, for places that have no room for a <see cref="RankingUserSheet"/>. Holding it opens more.</summary>
public sealed class ContributionRankingUI : Component
{
    public required Image CharaImage { get; init; }
    public required Label AvatarName { get; init; }
    public required Label TeamName { get; init; }
    public required Label PointText { get; init; }
    public required SimpleLongPressButtonPane LongPressButton { get; init; }

    public static ContributionRankingUI Build()
    {
        var row = Ui.Row(Draw.Face(null), " ", " ");
        var points = Ui.Text(TextStyles.Chip.Right() with { Size = 50, Wraps = false }, "").On(row.End).Pin(Corner.Right, 0, 0, 240, 70);
        row.EndWidth = 250;
        row.Actor.Get<Image>()!.TakesTouches = true;
        return row.Actor.Add(new ContributionRankingUI
        {
            CharaImage = row.Picture,
            AvatarName = row.Name,
            TeamName = row.Second,
            PointText = points,
            LongPressButton = row.Actor.Add(new SimpleLongPressButtonPane())
        });
    }

    /// <param name="id">Of the text shown for both the user and the team.</param>
    /// <param name="onMenuStart">A finger rests on it.</param>
    /// <param name="onMenuFinish">The finger has lifted.</param>
    public void SetUp(string id, int point, Action? onMenuStart, Action? onMenuFinish)
    {
        AvatarName.Text = TeamName.Text = GameText.GetText(id);
        PointText.Text = point.Show() + "Pt";
        LongPressButton.OnLongPress = onMenuStart;
        LongPressButton.OnReactionComplete = _ => onMenuFinish?.Invoke();
    }

    public void SetImage(Picture? sprite) => CharaImage.Picture = Draw.Face(sprite);
}
