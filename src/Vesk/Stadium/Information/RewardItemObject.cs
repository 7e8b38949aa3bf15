/*
 * Shows the rewards for one number of points as a card that unfolds. Build draws the head with
 * mark and gauge, and puts a cell for each item into a hidden grid. A press on the card goes
 * through the handler set in Awake to OpenDetail, which shows or hides the grid and turns the
 * arrow. The points are compared once, while building, so new points need a new card.
 */
namespace Vesk.Stadium;

/// <summary>One reward of the week: the points needed and reached. A press shows what it brings.</summary>
public sealed class RewardItemObject : Component
{
    const float Width = 1008, HeadHeight = 132, CellHeight = 116, Gap = 16, Margin = 24;

    public required SimplePressButtonPane DetailButton { get; init; }
    public required Image Arrow { get; init; }
    public required Actor Content { get; init; }
    public bool IsOpen { get; private set; }

    /// <param name="items">All for the same number of points.</param>
    /// <param name="points">Points of this week.</param>
    public static RewardItemObject Build(IReadOnlyList<StadiumContributionBonusItemValue> items, int points)
    {
        // The first item speaks for all, so the list must not be empty.
        var target = items[0].StadiumPoint;
        var isReached = points >= target;
        var card = Ui.Card(Width, HeadHeight);
        // The card takes its height from its children, which is why showing or hiding the grid
        // unfolds or folds it.
        card.Actor.Add(new VerticalLayout { StretchesChildren = true, FitsHeight = true });
        card.Actor.Add(new CardFace { Card = card });

        var head = Actor.WithRect("Head", rect => rect.SizeDelta = new(Width, HeadHeight)).On(card);
        var mark = isReached ? Draw.Disc(Icons.Check, Palette.Turf500, Palette.TextOnTurf, 0) : Draw.Disc(Icons.Present, Palette.Chalk100, Palette.TextOnLightSecond, 0);
        Ui.Picture(mark).On(head).Pin(Corner.Left, 28, 0, 84, 84);
        // Capped at the target: 700 points for a target of 500 count as 500 and just fill the
        // gauge.
        var gauge = Ui.Gauge(Math.Min(points, target), target, $"{target.Show()} {GameText.GetText("Label_Common_Sp")}").On(head).Fill(134, 22, 100, 30);
        gauge.Caption.Style = TextStyles.Row.InOneLine();
        var arrow = Ui.Icon(Icons.Down, 52).On(head).Pin(Corner.Right, -26);

        var content = Actor.WithRect("Content", rect => rect.SizeDelta = new(Width, 0)).On(card);
        // Two columns fill the width between the margins: (1008 - 48 - 16) / 2 = 472 for a cell.
        content.Add(new GridLayout { CellSize = new((Width - 2 * Margin - Gap) / 2, CellHeight), Spacing = new(Gap), Columns = 2, Padding = new(Margin, 0, Margin, Margin), FitsHeight = true });
        foreach (var item in items) Cell(item).On(content);
        content.ActiveSelf = false;
        return card.Actor.Add(new RewardItemObject { DetailButton = card.Actor.Add(new SimplePressButtonPane()), Arrow = arrow, Content = content });
    }

    public void OpenDetail(bool flag)
    {
        IsOpen = Content.ActiveSelf = flag;
        Arrow.Picture = Draw.Icon(flag ? Icons.Up : Icons.Down);
    }

    protected override void Awake() => DetailButton.OnReactionComplete = _ => OpenDetail(!IsOpen);

    static Image Cell(ItemNumberValue item)
    {
        var strip = Ui.Picture(Draw.Strip());
        var tile = Ui.Picture(LoadAssetUtility.LoadItemIcon(item.ItemId)).On(strip).Pin(Corner.Left, 16, 0, 84, 84);
        tile.KeepsAspect = true;
        var count = Ui.Text(TextStyles.Chip.Right() with { Size = 38, Wraps = false }, GameText.GetText("Word_MultiplyValue", item.Number.Show()), Palette.TextOnLightAccent).On(strip).Pin(Corner.Right, -22);
        var name = MasterDataManager.Instance?.GetItemMaster(item.ItemId)?.Names.ToLString() ?? "";
        // The right inset follows the width of the count, so a long number narrows the name
        // instead of running into it.
        Ui.Text(TextStyles.Row with { Size = 36, MinSize = 28, Wraps = true, ShrinksFirst = true, MaxLines = 2 }, name).On(strip).Fill(116, 8, count.Rect.Width + 34, 8);
        return strip;
    }
}
