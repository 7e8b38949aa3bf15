/*
 * A press on the button runs Show, which places the card, clears the keyboard mark and opens the
 * list. A press on an option, or Enter or Space on the marked one, runs Pick, which closes the
 * list, stores the value and reports it. An option is known by its index in the items, which is
 * also the value. The mark moves by keys without touching the value until it is picked. Setting
 * Value from code updates check marks and text but does not call OnSelected.
 */
namespace Vesk;

/// <summary>Lets the user choose one of several texts from a list that opens over everything around it.</summary>
public sealed class OriginalDropdownController : Component
{
    /// <summary>
    /// The half item cuts through the sixth row of a longer list, so it is visible that more
    /// follows.
    /// </summary>
    const float Gap = 12, Edge = 10, MostItems = 5.5f;

    readonly List<OriginalDropdownItem> items = [];
    int selectValue = -1;
    /// <summary>
    /// The option marked by keys, or -1 for none, in which case Enter and Space pick nothing.
    /// </summary>
    int marked = -1;

    public required SimplePressButtonPane DropdownButton { get; init; }
    public required Image Plate { get; init; }
    public required Label SelectLabelText { get; init; }
    public required TweenableUI ListTweenableUI { get; init; }

    /// <summary>Opens below or above the button.</summary>
    public required Image Card { get; init; }
    public required DraggableScrollView View { get; init; }

    /// <summary>Called with the user's choice.</summary>
    public Action<int>? OnSelected { get; set; }

    public IEnumerable<string> OptionLists => items.Select(item => item.LabelText.Text);

    public bool IsListShow { get; private set; }

    /// <summary>The chosen option; none if it is out of range.</summary>
    public int Value
    {
        get => selectValue;
        set
        {
            // Kept even if out of range, so a value may be set before its option is added.
            selectValue = value;
            for (var i = 0; i < items.Count; i++) items[i].CheckMark.ActiveSelf = i == value;
            SelectLabelText.Text = value >= 0 && value < items.Count ? items[value].LabelText.Text : "";
        }
    }

    public void Add(params ReadOnlySpan<string> options)
    {
        foreach (var option in options)
        {
            // Both are new in each round, so every handler keeps its own index, counted before the
            // item is added.
            var (item, index) = (Ui.DropdownItem(option), items.Count);
            item.On(View.Content.Actor);
            item.ItemButton.OnReactionComplete = _ => Pick(index);
            items.Add(item);
        }
        // Applies the value to the new items: 2 set on an empty list shows no text until the third
        // option arrives.
        Value = selectValue;
    }

    public void ClearOptions()
    {
        foreach (var item in items) item.Actor.Destroy();
        items.Clear();
        Value = -1;
    }

    public void Show()
    {
        if (IsListShow) return;
        IsListShow = true;
        PlaceList();
        Mark(-1);
        Plate.Picture = Draw.TextField(FieldState.Focused);
        ListTweenableUI.Open();
    }

    public void Hide()
    {
        if (!IsListShow) return;
        IsListShow = false;
        Plate.Picture = Draw.TextField();
        ListTweenableUI.Close();
    }

    protected override void Awake() => DropdownButton.OnReactionComplete = _ => Show();

    protected override void OnDisable()
    {
        // A list left open while disabled would keep IsListShow true, and the next Show would
        // return early.
        if (!IsDestroyed) Hide();
    }

    protected override void Update()
    {
        if (!IsListShow || items.Count == 0) return;
        var step = (Input.WasPressed(Key.Down) ? 1 : 0) - (Input.WasPressed(Key.Up) ? 1 : 0);
        // The first key press starts from the chosen option: with 2 chosen, Down marks 3. With
        // none chosen, both keys end at 0 through the clamp.
        if (step != 0) Mark(Math.Clamp((marked < 0 ? selectValue : marked) + step, 0, items.Count - 1));
        else if (Input.WasPressed(Key.Home)) Mark(0);
        else if (Input.WasPressed(Key.End)) Mark(items.Count - 1);
        else if (marked >= 0 && (Input.WasPressed(Key.Enter) || Input.WasPressed(Key.Space))) Pick(marked);
    }

    void Mark(int index)
    {
        marked = index;
        for (var i = 0; i < items.Count; i++) items[i].Face.IsMarked = i == index;
        if (index >= 0) BringInSight(index);
    }

    void Pick(int index)
    {
        // The list is closed and the value stored before the callback, which therefore sees the
        // new state. It is also called when the same option is picked again.
        Hide();
        Value = index;
        OnSelected?.Invoke(index);
    }

    /// <summary>Puts the list below the button, or above it if the screen ends there, with the chosen option in sight.</summary>
    void PlaceList()
    {
        // The height of the content decides how much is shown, so it must be laid out before Shown
        // is read.
        LayoutPart.ArrangeNow(View.Actor);
        var height = Shown + Edge;
        var screen = Actor.Canvas!.Rect;
        // With the button's lower edge 300 above the end of the screen and a height of 400, 300 -
        // 12 - 400 is below it, so the list opens upwards.
        var opensUp = screen.FromScreen(Rect.ToScreen(Rect.Bounds.Min)).Y - Gap - height < screen.Bounds.Bottom;
        Card.Across(opensUp ? -height - Gap : Rect.Height + Gap, height, 0);
        BringInSight(selectValue);
    }

    float Shown => MathF.Min(View.Content.Height, MostItems * Ui.DropdownItemHeight);

    void BringInSight(int index)
    {
        // Centres the row: with rows of 100, 20 options and 550 shown, index 9 gives 675 above of
        // 1450 hidden, so a position of about 0.53. Index -1 gives a negative share, clamped to
        // the top, which is 1.
        var (above, hidden) = (Ui.DropdownItemHeight * (index + 0.5f) - Shown / 2, View.Content.Height - Shown);
        View.VerticalPosition = hidden > 0 ? 1 - Math.Clamp(above / hidden, 0, 1) : 1;
    }
}
