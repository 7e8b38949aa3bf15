namespace Vesk.Team;

/// <summary>The user's footballers, or the cards of one. Some of them can be chosen to be let go.</summary>
sealed class FriendGrid : Component
{
    readonly HashSet<FriendDetailData> marked = [];

    public required CardList<FriendCell> Cards { get; init; }
    public required SimplePressButtonPane DeleteRunButton { get; init; }
    public required Image DeleteBar { get; init; }

    /// <summary>Called with the pressed row.</summary>
    public Action<FriendDetailData>? Chosen { get; set; }

    /// <summary>Whether a press marks a row to be released.</summary>
    public bool IsLettingGo
    {
        get;
        set
        {
            field = value;
            marked.Clear();
            Arrange();
            Cards.List.Refresh(Cards.Shown.Count);
        }
    }

    /// <summary>Marked cards, except those a filter hides.</summary>
    public IEnumerable<FriendPlayerDetail> Marked => Cards.Shown.Where(marked.Contains).SelectMany(row => row.PlayerDetailList);

    /// <param name="cell">Builds one cell of the list.</param>
    public static FriendGrid Build(SortController panel, Func<FriendCell> cell)
    {
        var cards = CardList<FriendCell>.Build(panel, cell, Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, "", Icons.Trash));
        var release = Ui.Button(ButtonKind.Danger, ButtonSize.Large, GameText.GetText("Label_Friend_Release"), Icons.Trash);
        release.SEName = UiSound.Confirm;
        var bar = Ui.FootBar(release).On(cards);
        return cards.Actor.Add(new FriendGrid { Cards = cards, DeleteRunButton = release, DeleteBar = bar });
    }

    /// <summary>Shows other rows, or the same ones after a change. The list keeps its scroll position.</summary>
    public void Show(IEnumerable<FriendDetailData> rows)
    {
        Cards.Refresh(rows);
        IsLettingGo = false;
    }

    protected override void Awake()
    {
        Cards.Fill = Fill;
        Cards.Sorting.More!.OnReactionComplete = _ => IsLettingGo = true;
        Arrange();
    }

    void Arrange()
    {
        Cards.Sorting.ShowMore(!IsLettingGo);
        DeleteBar.Actor.ActiveSelf = IsLettingGo;
        Cards.List.Fill(0, CardList<FriendCell>.Top, 0, IsLettingGo ? DeleteBar.Rect.Height : 0);
    }

    void Fill(FriendDetailData row, FriendCell cell)
    {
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
