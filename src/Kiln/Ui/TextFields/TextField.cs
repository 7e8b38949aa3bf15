using System.Numerics;

namespace Kiln;

/// <summary>Lets the user type text. It only draws its caret and selection: whatever creates it draws the rest.</summary>
public sealed partial class TextField : Component, IHitArea, IInteractable, IFocusable, IPointerDown, IDrag
{
    const double DoubleClickSeconds = 0.4;

    readonly TextEdit edit = new();
    double pressTime = double.NegativeInfinity;

    /// <summary>Shows the text within its rectangle. Put a <see cref="Mask"/> on its parent, since it moves to keep the caret in view.</summary>
    public required Label Label { get; init; }

    /// <summary>Shown while the field is empty.</summary>
    public Label? Placeholder { get; init; }

    /// <summary>In text elements; 0: no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>Takes digits only.</summary>
    public bool IsNumeric { get; set; }

    /// <summary>Shows dots, and copies nothing.</summary>
    public bool IsPassword { get; set; }

    /// <summary>Enter begins a new line instead of ending the edit.</summary>
    public bool IsMultiline { get; set; }

    public bool Interactable { get; set; } = true;
    public Color SelectionColor { get; set; } = new(0.07f, 0.78f, 0.46f, 0.35f);

    /// <summary>Raised at every change, even from code.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Raised when the field loses the focus.</summary>
    public Action<string>? Ended { get; set; }

    /// <summary>Raised when Enter ended the edit, after <see cref="Ended"/>.</summary>
    public Action<string>? Submitted { get; set; }

    /// <summary>Raised when it gets or loses the focus.</summary>
    public Action<bool>? FocusChanged { get; set; }

    public bool IsFocused => HasActor && KilnHost.Current.Ui.Focus.Field == this;

    public string Text
    {
        get => edit.Text;
        set
        {
            if (edit.Text == value) return;
            SetSilently(value);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Changes the text without raising <see cref="Changed"/>.</summary>
    public void SetSilently(string text)
    {
        edit.Set(text);
        composition = "";
        Show();
    }

    public void Focus() => KilnHost.Current.Ui.Focus.Set(this);

    public void SelectAll()
    {
        edit.SelectAll();
        Show();
    }

    /// <summary>Ends the edit.</summary>
    public void Unfocus() => KilnHost.Current.Ui.Focus.Leave(this);

    bool IFocusable.IsFocusable => Interactable;

    bool IHitArea.Covers(Vector2 point) => Rect.Bounds.Contains(point);

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        if (!IsFocused)
        {
            edit.MoveTo(edit.Caret, selects: false);
            Focus();
            // If the text is selected on getting the focus, it is meant to be replaced.
            if (edit.HasSelection) return;
        }
        var place = LetterUnder(e);
        if (Time.UnscaledNow - pressTime < DoubleClickSeconds && !IsPassword) edit.SelectWord(place);
        else edit.MoveTo(place, selects: false);
        pressTime = Time.UnscaledNow;
        Show();
    }

    void IDrag.OnDrag(PointerEvent e)
    {
        edit.MoveTo(LetterUnder(e), selects: true);
        Show();
    }

    protected override void Awake()
    {
        mark = Label.Actor.Add(new CaretMark(this));
        restX = Label.Rect.AnchoredPosition.X;
        Show();
    }

    protected override void OnDisable() => KilnHost.Current.Ui.Focus.Leave(this);

    int LetterUnder(PointerEvent e)
    {
        var (rect, bounds) = (Label.Rect, Label.Rect.Bounds);
        var point = e.PlaceIn(rect);
        return Math.Min(Label.Layout.LetterAt(new(point.X - bounds.Left, bounds.Top - point.Y)), edit.Text.Length);
    }
}
