namespace Vesk.Team;

/// <summary>Footballers or cards of one, three in a line: sorted, filtered, and some of them chosen to be let go.</summary>
sealed class FriendGrid : Component
{
    readonly HashSet<FriendDetailData> marked = [];
    IReadOnlyList<FriendDetailData> all = [], shown = [];
    SortFiltering order = new();
    InfiniteScroll? list;

    public required SortRow Sorting { get; init; }
    public required SimplePressButtonPane DeleteRunButton { get; init; }
    public required Image DeleteBar { get; init; }
    public required Empty Nobody { get; init; }
    public required SimplePressButtonPane ResetButton { get; init; }

    public InfiniteScroll List => list!;

    /// <summary>Told who was pressed.</summary>
    public Action<FriendDetailData>? Chosen { get; set; }

    /// <summary>Who can go is marked with a press meanwhile.</summary>
    public bool IsLettingGo
    {
        get;
        set
        {
            field = value;
            marked.Clear();
            Arrange();
            List.Refresh(shown.Count);
        }
    }

    /// <summary>Only who can be seen to go goes.</summary>
    public IEnumerable<Ulid> MarkedKeys => shown.Where(marked.Contains).SelectMany(row => row.PlayerDetailList).Select(card => card.FriendKey);

    public SortFiltering Order
    {
        get => order;
        set
        {
            order = value;
            Sorting.IsRising = order.Order == SortFiltering.SortOrder.Ascend;
            Sort();
            List.Init(shown.Count);
        }
    }

    /// <param name="cell">Builds one cell of the list.</param>
    public static FriendGrid Build<T>(Func<T> cell) where T : FriendCell
    {
        var sorting = Ui.SortRow(Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, "", Icons.Trash)).Across(36, 98, 40);
        var release = Ui.Button(ButtonKind.Danger, ButtonSize.Large, GameText.GetText("Label_Friend_Release"), Icons.Trash);
        release.SEName = "04";
        var bar = Ui.FootBar(release);
        var nobody = Ui.Empty("", "").Pin(Corner.Middle);
        var reset = Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, GameText.GetText("Label_Sort_Reset")).On(nobody).Pin(Corner.Bottom, 0, -80);
        var grid = Ui.Group("FriendGrid", sorting.Actor)
            .Add(new FriendGrid { Sorting = sorting, DeleteRunButton = release, DeleteBar = bar, Nobody = nobody, ResetButton = reset });
        grid.list = Ui.InfiniteList<T>(cell, grid.Fill, columns: 3, spacing: 24, padding: 24).On(grid);
        Ui.CellKeys(grid.List);
        nobody.On(grid);
        bar.On(grid);
        grid.Arrange();
        return grid;
    }

    /// <summary>Others than before, or the same ones changed. The list stays where it is.</summary>
    public void Show(IEnumerable<FriendDetailData> rows)
    {
        all = [.. rows];
        Sort();
        IsLettingGo = false;
    }

    protected override void Awake()
    {
        Sorting.More!.OnReactionComplete = _ => IsLettingGo = true;
        Sorting.Order.OnReactionComplete = _ => Order = Order.Flipped();
        ResetButton.OnReactionComplete = _ => Order = Order.WithoutFilter();
    }

    void Sort()
    {
        shown = order.Apply(all);
        Nobody.Actor.ActiveSelf = shown.Count == 0;
        Nobody.Hint.Text = GameText.GetText(all.Count == 0 ? "Label_Friend_Empty" : "Label_Sort_NoneFound");
        ResetButton.Actor.ActiveSelf = all.Count > 0;
    }

    void Arrange()
    {
        Sorting.ShowMore(!IsLettingGo);
        DeleteBar.Actor.ActiveSelf = IsLettingGo;
        List.Fill(0, 146, 0, IsLettingGo ? DeleteBar.Rect.Height : 0);
    }

    void Fill(int index, FriendCell cell)
    {
        var row = shown[index];
        if (cell.DeleteMode != IsLettingGo) cell.ChangeStatus();
        cell.SelectDeleteAction = Mark;
        cell.SetUp(row, () => Chosen?.Invoke(row), () => IsLettingGo = true);
        cell.ChangeSelect(marked.Contains(row));
    }

    void Mark(bool isSelected, FriendDetailData row)
    {
        if (isSelected) marked.Add(row);
        else marked.Remove(row);
    }
}
