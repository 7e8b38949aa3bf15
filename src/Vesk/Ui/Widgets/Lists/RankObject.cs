namespace Vesk;

/// <summary>Everything of one rank: a heading with its badge and cells below it, or one line that says that there is nothing.</summary>
public sealed class RankObject : Component
{
    public required Image Badge { get; init; }
    public required Label HeaderText { get; init; }

    /// <summary>Holds both, over the cells.</summary>
    public required Actor Head { get; init; }

    /// <summary>Holds the cells in order.</summary>
    public required Actor ContentRoot { get; init; }

    /// <summary>Shown while the block is empty.</summary>
    public required Label EmptyText { get; init; }

    public bool IsEmpty => !ContentRoot.Children.Any(cell => cell.ActiveSelf);

    public void Add(Component cell) => cell.On(ContentRoot);

    protected override void Awake() => ShowEmpty();

    protected override void LateUpdate() => ShowEmpty();

    void ShowEmpty()
    {
        var isEmpty = IsEmpty;
        Head.ActiveSelf = ContentRoot.ActiveSelf = !isEmpty;
        EmptyText.Actor.Parent!.ActiveSelf = isEmpty;
    }
}
