namespace Vesk;

/// <summary>Turns the pages of a list that comes from the server in parts.</summary>
public sealed class Pager : Component
{
    int page, count = 1;

    public required SimplePressButtonPane First { get; init; }
    public required SimplePressButtonPane Back { get; init; }
    public required SimplePressButtonPane Next { get; init; }
    public required SimplePressButtonPane Last { get; init; }
    public required Label Number { get; init; }

    /// <summary>Told the page that the user turns to, the first being 0.</summary>
    public Action<int>? Turned { get; set; }

    public int Page => page;

    /// <summary>Shows where the list is, and tells nobody.</summary>
    public void Set(int newPage, int newCount)
    {
        count = Math.Max(1, newCount);
        page = Math.Clamp(newPage, 0, count - 1);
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

    void Turn(int to)
    {
        var before = page;
        Set(to, count);
        if (page != before) Turned?.Invoke(page);
    }
}
