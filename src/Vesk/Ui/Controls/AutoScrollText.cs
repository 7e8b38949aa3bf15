using System.Numerics;

namespace Vesk;

public enum ScrollType
{
    LeftScroll = 0,
    RightScroll = 1
}

/// <summary>One line of text in a window. If it is wider than that, it scrolls through once its owner starts it; otherwise it stands still.</summary>
public sealed class AutoScrollText : Component
{
    string measured = "";
    Vector2 area;
    float textWidth;
    double wait;
    bool isStart;

    public required Label Label { get; init; }

    /// <summary>Hides what lies beyond the window.</summary>
    public required Mask Mask { get; init; }

    public ScrollType ScrollType { get; init; }

    /// <summary>In units a second.</summary>
    public float Speed { get; set; } = 100;

    /// <summary>Seconds before it starts, and the length of pauses.</summary>
    public float DelayStartTime { get; set; } = 1;

    /// <summary>How to align a text that fits; by default at the left.</summary>
    public bool IsCenterDefault { get; init; }
    public bool IsRightDefault { get; init; }

    /// <summary>Whether it pauses whenever it is back in its place.</summary>
    public bool ScrollPause { get; set; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    public void ScrollStart()
    {
        if (!isStart) Measure();
        isStart = true;
        wait = DelayStartTime;
    }

    /// <summary>Leaves the text where it is.</summary>
    public void ScrollStop() => isStart = false;

    protected override void OnEnable()
    {
        wait = DelayStartTime;
        if (measured != Text) Measure();
    }

    protected override void Update()
    {
        if (measured != Text || area != Rect.Size) Measure();
        if (!isStart || textWidth <= area.X) return;
        if (wait > 0) wait -= Time.Delta;
        else Move();
    }

    float X
    {
        get => Label.Rect.AnchoredPosition.X;
        set => Label.Rect.AnchoredPosition = new(value, 0);
    }

    float Rest
    {
        get
        {
            var room = area.X - textWidth;
            if (room >= 0 && IsCenterDefault) return room / 2;
            if (room >= 0 && IsRightDefault) return room;
            return ScrollType == ScrollType.LeftScroll ? 0 : room;
        }
    }

    void Measure()
    {
        (measured, area, textWidth) = (Text, Rect.Size, Label.PreferredWidth);
        Mask.Enabled = textWidth > 0;
        Label.Rect.Anchor = Label.Rect.Pivot = Corner.Left;
        Label.Rect.SizeDelta = new(textWidth, area.Y);
        X = Rest;
        wait = DelayStartTime;
    }

    void Move()
    {
        var isLeft = ScrollType == ScrollType.LeftScroll;
        if (isLeft ? X < -textWidth : X > area.X)
        {
            X = isLeft ? area.X : -textWidth;
            return;
        }
        var (before, rest) = (X, Rest);
        X += (isLeft ? -Speed : Speed) * Time.Delta;
        var isBack = isLeft ? X <= rest && before > rest : X >= rest && before < rest;
        if (!ScrollPause || !isBack) return;
        X = rest;
        wait = DelayStartTime;
    }
}
