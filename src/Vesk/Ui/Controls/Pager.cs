using System.Numerics;

namespace Vesk;

/// <summary>Turns the pages of a list that the server sends in parts. If there is only one, it is hidden and the list takes its room.</summary>
public sealed class Pager : Component
{
    int page, count = 1;

    public required SimplePressButtonPane First { get; init; }
    public required SimplePressButtonPane Back { get; init; }
    public required SimplePressButtonPane Next { get; init; }
    public required SimplePressButtonPane Last { get; init; }
    public required Label Number { get; init; }

    /// <summary>The list above the bar that holds the pager.</summary>
    public RectTransform? List { get; set; }

    /// <summary>Makes the bar higher or lower, and returns by how much.</summary>
    internal Func<bool, float>? Resize { get; set; }

    /// <summary>Called with the page that the user turns to, starting at 0.</summary>
    public Action<int>? Turned { get; set; }

    public int Page => page;

    /// <summary>Shows the current page without raising an event.</summary>
    public void Set(int newPage, int newCount)
    {
        count = Math.Max(1, newCount);
        page = Math.Clamp(newPage, 0, count - 1);
        MakeRoom();
        Number.Text = $"<color=#{Palette.TextOnLightAccent.ToHex()}>{page + 1}</color> / {count}";
        foreach (var button in new[] { First, Back }) button.Face().SetEnabled(page > 0);
        foreach (var button in new[] { Next, Last }) button.Face().SetEnabled(page < count - 1);
    }

    protected override void Awake()
    {
        First.OnReactionComplete = _ => Turn(0);
        Back.OnReactionComplete = _ => Turn(page - 1);
        Next.OnReactionComplete = _ => Turn(page + 1);
        Last.OnReactionComplete = _ => Turn(count - 1);
    }

    void MakeRoom()
    {
        Actor.ActiveSelf = count > 1;
        if (Resize == null) return;
        var growth = Resize(count > 1);
        if (List is not { } list) return;
        list.SizeDelta -= new Vector2(0, growth);
        list.AnchoredPosition += new Vector2(0, growth * (1 - list.Pivot.Y));
    }

    void Turn(int to)
    {
        var before = page;
        Set(to, count);
        if (page != before) Turned?.Invoke(page);
    }
}
