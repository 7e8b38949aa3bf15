using System.Numerics;

namespace Vesk;

/// <summary>The parts of a menu that a screen fills.</summary>
public sealed class MenuFrame : Component
{
    internal const float Edge = 48, CloseWidth = 112, Gap = 16;

    /// <summary>If less of the pitch than this would stay free, the sheet covers it all.</summary>
    const float LeastFree = 96;

    float room = -1, free;

    /// <summary>As wide as the head allows.</summary>
    public required Label Title { get; init; }

    public required SimplePressButtonPane Close { get; init; }

    /// <summary>The chalk page below the head.</summary>
    public required Actor Sheet { get; init; }

    /// <summary>If these don't fill the sheet, it ends with the last one.</summary>
    public ScrollView? Rows { get; set; }

    /// <summary>The bar whose buttons stand on the pitch if the sheet ends above them.</summary>
    public Image? Foot { get; set; }

    /// <summary>Between title and close button.</summary>
    public required Actor Tools { get; init; }

    /// <summary>Adds a count, coins or a button for the whole page beside the close button, after earlier ones.</summary>
    public T AddToHead<T>(T tool) where T : Component
    {
        tool.On(Tools);
        return tool;
    }

    protected override void Awake() => LeaveRoom();

    protected override void LateUpdate()
    {
        LeaveRoom();
        EndSheet();
    }

    void LeaveRoom()
    {
        var tools = Tools.Children.Count == 0 ? 0 : Tools.Rect.Width + Gap;
        if (room == tools) return;
        room = tools;
        Title.Rect.OffsetMax = new Vector2(-Edge - CloseWidth - Gap - tools, Title.Rect.OffsetMax.Y);
    }

    void EndSheet()
    {
        if (Rows == null) return;
        var unfilled = Rows.Rect.Height - Rows.Content.Height;
        var end = Sheet.Rect.FromScreen(Rows.Rect.ToScreen(Rows.Rect.Bounds.Min)).Y - Sheet.Rect.Bounds.Min.Y;
        var below = unfilled > 0 && Rows.Content.Actor.Children.Any(row => row.ActiveSelf) ? MathF.Round(unfilled + end) : 0;
        if (below < LeastFree) below = 0;
        if (below == free) return;
        free = below;
        Sheet.Get<Image>()!.Picture = Draw.Sheet(free);
        Foot?.Alpha = free > 0 ? 0 : 1;
    }
}
