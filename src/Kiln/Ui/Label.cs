using System.Numerics;

namespace Kiln;

/// <summary>A text. Its sizes are available at once, even before it is drawn.</summary>
public sealed class Label : Graphic
{
    string text = "";
    bool readsTags;
    TextStyle style = new("Regular", 34);
    TextLayout? layout;
    TextLayout? spare;
    Vector2 layoutBox;
    int layoutFonts;
    Letter[]? letters;

    public Label() => TakesTouches = false;

    /// <summary>Raised when its text or style changes.</summary>
    public event Action? Changed;

    public string Text
    {
        get => text;
        set => Change(ref text, value ?? "");
    }

    /// <summary>
    /// For our own texts only: tags such as <c>&lt;b&gt;</c> take effect (see <see cref="TextTags"/>). Otherwise everything is shown
    /// exactly as written, as the names of users, teams and stadiums must be.
    /// </summary>
    public bool ReadsTags
    {
        get => readsTags;
        set => Change(ref readsTags, value);
    }

    public TextStyle Style
    {
        get => style;
        set => Change(ref style, value);
    }

    /// <summary>The text without its tags.</summary>
    public string ShownText => Layout.Text;

    /// <summary>The width that the text would take in one line, at its full size.</summary>
    public float PreferredWidth => Layout.NaturalWidth;

    /// <summary>The height that the text takes at the rectangle's current width.</summary>
    public float PreferredHeight => Layout.Size.Y;

    /// <summary>The space that the text takes now.</summary>
    public Vector2 TextExtent => Layout.Size;

    public int LineCount => Layout.LineCount;

    /// <summary>How badly its lines end: 0 if none ends within a word or, in Japanese and Chinese, within a phrase.</summary>
    public int EndCost => Layout.EndCost;

    /// <summary>The font size after shrinking.</summary>
    public float ShownFontSize => style.Size * Layout.Scale;

    /// <summary>Whether it was cut short with an ellipsis.</summary>
    public bool IsCut => Layout.IsCut;

    /// <summary>
    /// The visible characters, to be moved and coloured individually. They are recreated, back in their
    /// places, when the text or its size changes.
    /// </summary>
    public IReadOnlyList<Letter> Letters
    {
        get
        {
            var current = Layout;
            return letters ??= [.. current.Letters().Select(letter => new Letter(this, letter.Start, letter.Length, letter.Place, letter.Run))];
        }
    }

    /// <summary>Lines may extend beyond the rectangle, and characters may be moved outside it.</summary>
    internal override float Overhang
    {
        get
        {
            var beyond = Vector2.Max(Layout.Size - Rect.Size, Vector2.Zero);
            var moved = 0f;
            foreach (var letter in letters ?? []) moved = MathF.Max(moved, letter.Offset.Length());
            return style.Size + MathF.Max(beyond.X, beyond.Y) + moved;
        }
    }

    internal TextLayout Layout
    {
        get
        {
            var box = Rect.Size;
            if (layout != null && layoutFonts == Fonts.Version && layoutBox == box) return layout;
            ForgetLayout();
            var font = Fonts.Get(style.Font);
            var (plain, spans) = readsTags ? TextTags.Read(text, font, style.Size) : (text, TextTags.Whole(text.Length, font));
            (layoutBox, layoutFonts) = (box, Fonts.Version);
            layout = new(plain, spans, style, box, spare);
            spare = null;
            return layout;
        }
    }

    internal override void Paint(UiPainter painter)
    {
        if (text.Length == 0) return;
        var current = Layout;
        var area = UiPainter.AreaOf(Rect);
        if (letters == null)
        {
            foreach (var run in current.Runs) painter.DrawText(run.Glyphs, area.Left, area.Top, ColorOf(run));
            return;
        }
        foreach (var letter in letters)
            painter.DrawText(letter.Glyphs, area.Left + letter.Offset.X, area.Top - letter.Offset.Y, letter.Color);
    }

    internal Color ColorOf(TextLayout.Run run) => run.Color is { } own ? own.WithAlpha(own.A * Color.A) : Color;

    internal void LetterChanged() => Redraw();

    protected override void OnDestroy() => ForgetLayout();

    void ForgetLayout()
    {
        layout?.Dispose();
        (spare, layout) = (layout ?? spare, null);
        if (letters == null) return;
        foreach (var letter in letters) letter.Glyphs.Dispose();
        letters = null;
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        ForgetLayout();
        if (!HasActor) return;
        Redraw();
        Actor.Rearrange();
        Changed?.Invoke();
    }
}
