namespace Vesk;

/// <summary>
/// A card in a list of the user's footballers. Holding one starts a release: a press then chooses who goes, except for
/// anyone in a team or protected. A list that shows somebody else in a cell restores the choice with
/// <see cref="ChangeSelect(bool)"/>.
/// </summary>
public abstract class FriendCell : Component
{
    const float Pale = 0.35f;

    /// <summary>Used while nobody is released.</summary>
    public required SimpleLongPressButtonPane LongPressButton { get; init; }

    /// <summary>Lies over the card during a release.</summary>
    public required SimplePressButtonPane SelectButton { get; init; }

    public required Image Card { get; init; }
    public required Image Portrait { get; init; }

    /// <summary>In the upper right corner.</summary>
    public required Image Mark { get; init; }

    /// <summary>A footballer, or one of his cards.</summary>
    public FriendDetailData? DetailData { get; private set; }

    public bool DeleteMode { get; private set; }
    public bool IsSelect { get; private set; }

    /// <summary>Reports whether he is to be released.</summary>
    public Action<bool, FriendDetailData>? SelectDeleteAction { get; set; }

    /// <summary>He can't be released.</summary>
    public bool IsBlocked => DetailData is { } data && (data.GetUseDeckStatus() || data.GetLockStatus());

    /// <summary>Shown while nobody is released.</summary>
    protected virtual Picture? UsualMark => null;

    public void SetUp(FriendDetailData data, Action? tap = null, Action? longPress = null)
    {
        DetailData = data;
        Fill(data);
        // Keys press this button even while the other one lies over it.
        LongPressButton.OnReactionComplete = _ =>
        {
            if (!DeleteMode) tap?.Invoke();
            else if (!IsBlocked) ChangeSelect();
        };
        LongPressButton.OnLongPress = () => longPress?.Invoke();
        SelectButton.OnReactionComplete = _ => ChangeSelect();
        Show();
    }

    public void ChangeStatus()
    {
        DeleteMode = !DeleteMode;
        IsSelect = false;
        Show();
    }

    /// <summary>Restores the list's choice for the footballer in the cell, silently.</summary>
    public void ChangeSelect(bool status)
    {
        IsSelect = DeleteMode && status && !IsBlocked;
        Show();
    }

    /// <summary>Toggles the choice and notifies the list.</summary>
    public void ChangeSelect()
    {
        ChangeSelect(!IsSelect);
        SelectDeleteAction?.Invoke(IsSelect, DetailData!);
    }

    protected abstract void Fill(FriendDetailData data);

    protected virtual void Show()
    {
        LongPressButton.Enabled = !DeleteMode;
        SelectButton.Actor.ActiveSelf = DeleteMode;
        SelectButton.Interactable = !IsBlocked;
        Card.Picture = IsSelect ? Draw.Card(30, Palette.Flare500) : Draw.Card();
        Portrait.Color = DeleteMode && IsBlocked ? Color.White.WithAlpha(Pale) : Color.White;
        Mark.Picture = !DeleteMode ? UsualMark
            : IsBlocked ? Draw.Disc(Icons.Lock, Palette.Chalk100, Palette.TextOnLightSecond, 0)
            : Draw.Tick(IsSelect ? TickState.Ready : TickState.NotYet);
        Mark.Actor.ActiveSelf = Mark.Picture != null;
    }
}
