namespace Vesk;

/// <summary>
/// A list of footballers, or of one footballer's cards, three to a row. The user can sort and filter it; each list remembers that
/// while its scene lives.
/// </summary>
sealed class CardList<T> : Component where T : Component
{
    /// <summary>Where the list begins, below the buttons that sort it.</summary>
    public const float Top = 146;

    IReadOnlyList<FriendDetailData> all = [];
    InfiniteScroll? list;

    public required SortController Panel { get; init; }
    public required SortRow Sorting { get; init; }
    public required Empty Nobody { get; init; }
    public required SimplePressButtonPane ResetButton { get; init; }

    /// <summary>Fills a cell, which may have shown somebody else before.</summary>
    public Action<FriendDetailData, T>? Fill { get; set; }

    /// <summary>The text for a list that is empty without a filter.</summary>
    public Func<string> WhyEmpty { get; set; } = static () => "Label_Friend_Empty";

    public InfiniteScroll List => list!;

    /// <summary>Lets the arrow keys choose somebody, and space press the card.</summary>
    public CellKeys Keys { get; private set; } = null!;

    /// <summary>The rows in their order on the screen.</summary>
    public IReadOnlyList<FriendDetailData> Shown { get; private set; } = [];

    /// <summary>How the list is sorted, and who is left out.</summary>
    public SortFiltering Order
    {
        get;
        set
        {
            field = value;
            Sorting.IsRising = value.Order == SortFiltering.SortOrder.Ascend;
            Show(all);
        }
    } = new();

    Errand Errand => field ??= new(this);

    /// <param name="cell">Builds one cell of the list.</param>
    /// <param name="more">Placed beside the sort buttons.</param>
    public static CardList<T> Build(SortController panel, Func<T> cell, SimplePressButtonPane? more = null)
    {
        var sorting = Ui.SortRow(more).Across(36, 98, 40);
        var nobody = Ui.Empty("", "").Pin(Corner.Middle);
        var reset = Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, GameText.GetText("Label_Sort_Reset")).On(nobody).Pin(Corner.Bottom, 0, -80);
        var cards = Ui.Group("CardList", sorting.Actor)
            .Add(new CardList<T> { Panel = panel, Sorting = sorting, Nobody = nobody, ResetButton = reset });
        cards.list = Ui.InfiniteList(cell, (index, copy) => cards.Fill?.Invoke(cards.Shown[index], copy), columns: 3, spacing: 24, padding: 24).On(cards).Fill(0, Top);
        cards.Keys = Ui.CellKeys(cards.List);
        // On top, so that the list doesn't cover its button.
        nobody.On(cards);
        return cards;
    }

    /// <summary>Shows new rows, from the first one.</summary>
    public void Show(IEnumerable<FriendDetailData> rows)
    {
        all = [.. rows];
        Sort();
        List.Init(Shown.Count);
    }

    /// <summary>Shows the same rows with changes; the list stays where it is.</summary>
    public void Refresh(IEnumerable<FriendDetailData> rows)
    {
        all = [.. rows];
        Sort();
        List.Refresh(Shown.Count);
    }

    protected override void Awake()
    {
        Sorting.Sort.OnReactionComplete = _ => Errand.Begin(async () => Order = await Own(Panel.Ask(Order)) ?? Order);
        Sorting.Order.OnReactionComplete = _ => Order = Order.Flipped();
        ResetButton.OnReactionComplete = _ => Order = Order.WithoutFilter();
    }

    void Sort()
    {
        Shown = Order.Apply(all);
        Sorting.Sort.Face().Text = Order.IsFiltering ? GameText.GetText("CurrentValue_Over_MaxValue", Shown.Count.Show(), all.Count.Show()) : GameText.GetText("Label_Sort_Button");
        Sorting.Sort.SetDot(Order.IsFiltering);
        Nobody.Actor.ActiveSelf = Shown.Count == 0;
        Nobody.Hint.Text = GameText.GetText(all.Count == 0 ? WhyEmpty() : "Label_Sort_NoneFound");
        ResetButton.Actor.ActiveSelf = all.Count > 0;
    }
}
