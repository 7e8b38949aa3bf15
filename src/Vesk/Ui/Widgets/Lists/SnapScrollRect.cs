using System.Numerics;

namespace Vesk;

/// <summary>
/// Comes to rest on whole pages. A flick, a notch of the wheel or an arrow key turns one page; a slow drag ends on the nearest.
/// </summary>
public sealed class SnapScrollRect : Component, IScrollWheel
{
    /// <summary>In canvas units a second.</summary>
    const float FlickSpeed = 900;

    Tween? slide;
    Vector2 placedFor;
    float wheel;

    public required DraggableScrollView ScrollView { get; init; }

    /// <summary>The number of pages; 0 if that axis has none.</summary>
    public int XPageNum { get; set; }
    public int YPageNum { get; set; }

    /// <summary>The size of a page; the view's own if it is left out.</summary>
    public Vector2 CellSize { get; set; }

    /// <summary>Between two pages.</summary>
    public float Spaceing { get; set; }

    /// <summary>Whether arrow keys turn pages. If two are visible together, only one should use them.</summary>
    public bool TakesKeys { get; set; } = true;

    /// <summary>The last page is followed by the first, so nothing holds a drag back there.</summary>
    public bool IsRound
    {
        get => ScrollView.Ends == ScrollEnds.Free;
        set => ScrollView.Ends = value ? ScrollEnds.Free : ScrollEnds.Elastic;
    }

    /// <summary>Of a slide, in frames.</summary>
    public float Duration { get; set; } = 10;

    public int XIndex { get; private set; }
    public int YIndex { get; private set; }

    /// <summary>Called with the page that the user turns to, when the slide begins.</summary>
    public Action<int>? OnTurn { get; set; }

    /// <summary>Called with the page when a slide has ended.</summary>
    public Action<int>? OnValueChanged { get; set; }

    /// <summary>Slides to a page; -1 for an axis without pages.</summary>
    public void ScrollTo(int x, int y)
    {
        (XIndex, YIndex) = (x, y);
        Slide();
    }

    /// <summary>Turns to a page as the user does: past the first or last only if they go round in a circle.</summary>
    public void Turn(int page)
    {
        if (PagesY) YIndex = Within(page, YPageNum);
        else if (PagesX) XIndex = Within(page, XPageNum);
        Turned();
    }

    /// <summary>Jumps to a page without raising events.</summary>
    public void ScrollImmediate(int x, int y)
    {
        (XIndex, YIndex) = (x, y);
        slide?.Kill();
        ScrollView.Stop();
        ScrollView.Content.AnchoredPosition = TargetPosition;
    }

    protected override void Awake()
    {
        // The wheel turns pages instead.
        ScrollView.WheelStep = 0;
        ScrollView.OnBegin = _ => slide?.Kill();
        ScrollView.OnEnd = _ => OnEndDrag();
    }

    protected override void Update()
    {
        StayOnPage();
        if (!TakesKeys) return;
        var (back, forth) = PagesX ? (Key.Left, Key.Right) : (Key.Up, Key.Down);
        var step = (Input.WasPressed(forth) ? 1 : 0) - (Input.WasPressed(back) ? 1 : 0);
        if (step != 0 && ScrollView.Rect.IsInReach()) Turn(Page + step);
    }

    /// <summary>Pages get their size when they are put on a screen, and another when the window changes.</summary>
    void StayOnPage()
    {
        if (placedFor == Pitch) return;
        placedFor = Pitch;
        if (!ScrollView.Dragging && slide is null or { IsOver: true }) ScrollView.Content.AnchoredPosition = TargetPosition;
    }

    void IScrollWheel.OnScrollWheel(PointerEvent e)
    {
        if (ScrollView.Dragging) return;
        wheel += e.Wheel.X - e.Wheel.Y;
        var step = (int)wheel;
        wheel -= step;
        if (step != 0) Turn(Page + step);
    }

    bool PagesX => ScrollView.IsHorizontal && XPageNum > 0;

    bool PagesY => ScrollView.IsVertical && YPageNum > 0;

    /// <summary>Of the axis that turns; vertical wins over horizontal.</summary>
    int Page => PagesY ? YIndex : XIndex;

    Vector2 Pitch => (CellSize == Vector2.Zero ? ScrollView.Rect.Size : CellSize) + new Vector2(Spaceing);

    Vector2 TargetPosition
    {
        get
        {
            var place = ScrollView.Content.AnchoredPosition;
            return new(PagesX ? -Pitch.X * XIndex : place.X, PagesY ? Pitch.Y * YIndex : place.Y);
        }
    }

    void OnEndDrag()
    {
        var (place, speed) = (ScrollView.Content.AnchoredPosition, ScrollView.Velocity);
        if (PagesX) XIndex = PageAt(-place.X / Pitch.X, -speed.X, XIndex, XPageNum);
        if (PagesY) YIndex = PageAt(place.Y / Pitch.Y, speed.Y, YIndex, YPageNum);
        Turned();
    }

    int PageAt(float place, float speed, int before, int count)
    {
        var nearest = (int)MathF.Round(place);
        if (nearest == before && MathF.Abs(speed) > FlickSpeed) nearest += MathF.Sign(speed);
        return Within(nearest, count);
    }

    int Within(int page, int count) => IsRound ? (page % count + count) % count : Math.Clamp(page, 0, count - 1);

    void Turned()
    {
        Slide();
        OnTurn?.Invoke(Page);
    }

    /// <summary>A later slide takes over from where the content is.</summary>
    void Slide()
    {
        slide?.Kill();
        ScrollView.Stop();
        slide = ScrollView.Content.AnchoredMoveTo(TargetPosition, Duration * Time.FrameLength).Ease(Ease.OutCubic);
        slide.OnComplete(() =>
        {
            // Beyond its ends, the view has already begun to spring back.
            ScrollView.Stop();
            OnValueChanged?.Invoke(Page);
        });
    }
}
