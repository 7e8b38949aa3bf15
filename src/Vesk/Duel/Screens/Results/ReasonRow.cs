/*
 * Shows one reason as a row whose bars are driven from outside. Build creates the texts and lets
 * AddSide record each bar with its full width, then hides the row with Show(0). Later calls of
 * Show, with a share rising from 0 to 1, fade the row in and lengthen both bars together.
 */
namespace Vesk.Duel;

/// <summary>One of the large reasons: both shares side by side, as bars that grow outwards from the middle.</summary>
sealed class ReasonRow : Component
{
    public const float Height = 152;

    /// <summary>Width of the bar for a share of 1, in all rows. There is room for half as much again.</summary>
    const float Whole = 220;

    const float Middle = 540, Gap = 10, BarTop = 78, BarHeight = 30;

    static readonly TextStyle words = TextStyles.Body.InOneLine() with { Font = TextStyles.Bold }, shares = TextStyles.Chip with { Size = 46, Wraps = false };

    /// <summary>
    /// Full widths, as reached at the end of the animation. Show places the bars from this list, so
    /// a bar that isn't in it never gets its position.
    /// </summary>
    readonly List<(Image Bar, float Width, bool IsOpponent)> bars = [];

    public required CanvasGroup Group { get; init; }

    public static ReasonRow Build(Reason reason)
    {
        var group = Ui.Group(reason.TextID).Add(new CanvasGroup());
        var row = group.Actor.Add(new ReasonRow { Group = group });
        Ui.Text(TextStyles.Row.Centered().InOneLine() with { Size = 42 }, GameText.GetText(reason.TextID), Palette.TextOnDark).On(group).At(Middle - 170, 6, 340, 56);
        // Both comparisons include equality, so on a tie both sides are coloured as the better
        // one.
        row.AddSide(reason.You, reason.You.Share >= reason.Vs.Share, isOpponent: false);
        row.AddSide(reason.Vs, reason.Vs.Share >= reason.You.Share, isOpponent: true);
        row.Show(0);
        return row;
    }

    public void Show(float share)
    {
        // Fully visible after a third of the animation, while the bars still grow. For a share of
        // 1.2 the full width is 264; halfway the user's bar is 132 wide and starts at 398, so its
        // inner end stays at 530.
        Group.Alpha = MathF.Min(1, share * 3);
        foreach (var (bar, width, isOpponent) in bars)
            bar.At(isOpponent ? Middle + Gap : Middle - Gap - width * share, BarTop, MathF.Max(1, width * share), BarHeight);
    }

    void AddSide((Sign Sign, float Share) side, bool isBetter, bool isOpponent)
    {
        const float margin = 36, room = 320;
        var x = isOpponent ? 1080 - margin - room : margin;
        if (side.Sign.Picture is { } picture) Ui.Picture(picture).On(Group).Pin(isOpponent ? Corner.TopRight : Corner.TopLeft, isOpponent ? -margin : margin, -20);
        else Ui.Text(isOpponent ? words.Right() : words.Left(), side.Sign.Word, Palette.TextOnDark).On(Group).At(x, 10, room, 50);
        var color = !isBetter ? Palette.TextOnDarkSecond : isOpponent ? Palette.Rival200 : Palette.TextOnDarkAccent;
        Ui.Text(isOpponent ? shares.Right() : shares.Left(), $"<size=80%>×</size>{GameText.GetText("Percent", Reason.Percent(side.Share))}", color, readsTags: true).On(Group).At(x, 66, room, 54);
        var bar = Ui.Picture(Draw.HalfBar(isOpponent)).On(Group);
        // The weaker bar is dimmed in a group of its own, since Show overwrites the Alpha of the
        // whole row.
        bar.Actor.Add(new CanvasGroup { Alpha = isBetter ? 1 : 0.55f });
        bars.Add((bar, side.Share * Whole, isOpponent));
    }
}
