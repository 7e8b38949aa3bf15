namespace Vesk;

/// <summary>Footballers, or the cards of one, three in a line. The user sorts and filters them; each list keeps his choice while its scene lives.</summary>
sealed class CardList<T> : Component where T : Component
{
    IReadOnlyList<FriendDetailData> all = [];
    SortFiltering order = new();
    InfiniteScroll? list;

    public required SortController Panel { get; init; }
    public required SortRow Sorting { get; init; }
    public required Empty Nobody { get; init; }
    public required SimplePressButtonPane ResetButton { get; init; }

    /// <summary>Shows somebody in a cell that may have shown another one before.</summary>
    public Action<FriendDetailData, T>? Fill { get; set; }

    public InfiniteScroll List => list!;

    /// <summary>Arrow keys choose somebody, and space presses him.</summary>
    public CellKeys Keys { get; private set; } = null!;

    /// <summary>In their order on the screen.</summary>
    public IReadOnlyList<FriendDetailData> Shown { get; private set; } = [];

    Errand Errand => field ??= new(this);

    public static CardList<T> Build(SortController panel, Func<T> cell)
    {
        var sorting = Ui.SortRow().Across(36, 98, 40);
        var nobody = Ui.Empty("", "").Pin(Corner.Middle);
        var reset = Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, GameText.GetText("Label_Sort_Reset")).On(nobody).Pin(Corner.Bottom, 0, -80);
        var cards = Ui.Group("CardList", sorting.Actor, nobody.Actor)
            .Add(new CardList<T> { Panel = panel, Sorting = sorting, Nobody = nobody, ResetButton = reset });
        cards.list = Ui.InfiniteList(cell, (index, copy) => cards.Fill?.Invoke(cards.Shown[index], copy), columns: 3, spacing: 24, padding: 24).On(cards).Fill(0, 146);
        cards.Keys = Ui.CellKeys(cards.List);
        return cards;
    }

    /// <summary>Others than before: begins at the first.</summary>
    public void Show(IEnumerable<FriendDetailData> rows)
    {
        all = [.. rows];
        Sort();
        List.Init(Shown.Count);
    }

    /// <summary>The same ones, changed: the list stays where it is.</summary>
    public void Refresh(IEnumerable<FriendDetailData> rows)
    {
        all = [.. rows];
        Sort();
        List.Refresh(Shown.Count);
    }

    protected override void Awake()
    {
        Sorting.Sort.OnReactionComplete = _ => Errand.Begin(async () => Take(await Own(Panel.Ask(order))));
        Sorting.Order.OnReactionComplete = _ => Take(order.Flipped());
        ResetButton.OnReactionComplete = _ => Take(order.WithoutFilter());
    }

    void Take(SortFiltering? next)
    {
        if (next == null) return;
        order = next;
        Sorting.IsRising = order.Order == SortFiltering.SortOrder.Ascend;
        Show(all);
    }

    void Sort()
    {
        Shown = order.Apply(all);
        Nobody.Actor.ActiveSelf = Shown.Count == 0;
        Nobody.Hint.Text = GameText.GetText(all.Count == 0 ? "Label_Friend_Empty" : "Label_Sort_NoneFound");
        ResetButton.Actor.ActiveSelf = all.Count > 0;
    }
}
