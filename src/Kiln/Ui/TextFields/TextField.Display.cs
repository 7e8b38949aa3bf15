/*
 * Turns the state of the edit into what is seen. Show is the hub: after a change it writes the
 * label's text, toggles the placeholder, restarts the blinking, scrolls a single line and repaints
 * the mark. Text being composed is kept apart from the edit and only spliced into the label at the
 * caret, so Text never contains it. CaretMark paints over the label and reads the field's state
 * each time.
 */
using System.Numerics;

namespace Kiln;

/// <summary>What the field shows: the text, including any that is being composed, and the caret.</summary>
public sealed partial class TextField
{
    const double BlinkSeconds = 0.55;

    string composition = "";
    int compositionCaret;
    CaretMark? mark;
    float restX;
    double shownSince;

    /// <summary>
    /// Shown for the first 0.55 seconds after shownSince, hidden for the next 0.55, and so on. Show
    /// resets shownSince, so the caret stays solid while the user types.
    /// </summary>
    internal bool CaretIsVisible => IsFocused && (int)((Time.UnscaledNow - shownSince) / BlinkSeconds) % 2 == 0;

    internal (int Start, int End) Selection => IsFocused && composition.Length == 0 ? (edit.Start, edit.End) : default;

    internal (int Start, int End) Composition => (edit.Caret, edit.Caret + composition.Length);

    /// <summary>
    /// An index into the label's text, which includes the composition, not into the edit's.
    /// </summary>
    internal int Caret => edit.Caret + (composition.Length > 0 ? compositionCaret : 0);

    /// <summary>The caret's place on the screen, for the list of candidates of an input method.</summary>
    internal Rect CaretOnScreen
    {
        get
        {
            var (rect, bounds) = (Label.Rect, Label.Rect.Bounds);
            // The layout counts y down from the label's top, the rectangle counts it up, hence the
            // subtraction. Both ends are converted, so the height comes out in screen units.
            var (top, height) = Label.Layout.CaretAt(Caret);
            var upper = rect.ToScreen(new(bounds.Left + top.X, bounds.Top - top.Y));
            var lower = rect.ToScreen(new(bounds.Left + top.X, bounds.Top - top.Y - height));
            return new(lower, new(2, MathF.Max(1, upper.Y - lower.Y)));
        }
    }

    internal void FocusIs(bool focused)
    {
        // An unfinished composition is dropped, not committed, and before Show, so that the label
        // loses it too.
        if (!focused) composition = "";
        shownSince = Time.UnscaledNow;
        Show();
        FocusChanged?.Invoke(focused);
        if (!focused) Ended?.Invoke(Text);
    }

    void Show()
    {
        // One dot per char, not per visible character, so that caret and selection indexes also
        // fit the masked text.
        var shown = IsPassword ? new string('•', edit.Text.Length) : edit.Text;
        Label.Text = composition.Length > 0 ? shown.Insert(edit.Caret, composition) : shown;
        if (Placeholder != null) Placeholder.Enabled = Label.Text.Length == 0;
        shownSince = Time.UnscaledNow;
        // There is no mark until Awake, but the text can be set earlier.
        if (mark == null) return;
        if (!IsMultiline) KeepCaretInView();
        mark.Repaint();
    }

    /// <summary>Scrolls a line that is longer than the field.</summary>
    void KeepCaretInView()
    {
        if (Label.Rect.Actor.Parent is not { HasRect: true }) return;
        var (width, room) = (Label.PreferredWidth, Label.Rect.Width);
        var caret = Label.Layout.CaretAt(Caret).Top.X;
        var shift = Label.Rect.AnchoredPosition.X - restX;
        if (width <= room || !IsFocused) shift = 0;
        else shift = Math.Clamp(Math.Clamp(shift, -caret, room - caret), room - width, 0);
        Label.Rect.AnchoredPosition = Label.Rect.AnchoredPosition with { X = restX + shift };
    }

    protected override void Update()
    {
        // Repaints only when the blink phase differs from what was last painted, not in every
        // frame.
        if (IsFocused && mark!.ShowsCaret != CaretIsVisible) mark.Repaint();
    }

    /// <summary>Painted over the label: selection, caret, and the underline of text that is being composed.</summary>
    sealed class CaretMark : Graphic
    {
        const float Thickness = 4;

        readonly TextField field;

        public CaretMark(TextField field)
        {
            this.field = field;
            TakesTouches = false;
        }

        public bool ShowsCaret { get; private set; }

        public void Repaint() => Redraw();

        internal override float Overhang => this.field.Label.Overhang;

        internal override void Paint(UiPainter painter)
        {
            // Noted even if nothing is painted, since Update compares against it.
            ShowsCaret = field.CaretIsVisible;
            if (!field.IsFocused) return;
            var (start, end) = field.Selection;
            if (end > start) PaintLines(painter, start, end, field.SelectionColor, isUnderline: false);
            (start, end) = field.Composition;
            if (end > start) PaintLines(painter, start, end, field.Label.Color, isUnderline: true);
            if (!ShowsCaret) return;
            var (top, height) = field.Label.Layout.CaretAt(field.Caret);
            Fill(painter, top, new(Thickness, height), field.Label.Color);
        }

        void PaintLines(UiPainter painter, int start, int end, Color color, bool isUnderline)
        {
            var layout = field.Label.Layout;
            foreach (var (top, size) in layout.LinesOf(start, end))
            {
                if (isUnderline) Fill(painter, new(top.X, top.Y + size.Y - Thickness * 2), new(size.X, Thickness / 2), color);
                else Fill(painter, top, size, color);
            }
        }

        void Fill(UiPainter painter, Vector2 top, Vector2 size, Color color)
        {
            // The mark sits on the label's actor, so adding this corner is enough to turn layout
            // places into canvas places.
            var area = UiPainter.AreaOf(Rect);
            painter.Fill(new(area.Left + top.X, area.Top + top.Y, area.Left + top.X + size.X, area.Top + top.Y + size.Y), color);
        }
    }
}
