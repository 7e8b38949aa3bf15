namespace Vesk;

/// <summary>Tabs above one long list: each leads to its section, and while the user scrolls, the tab of the visible one is marked.</summary>
public sealed class SectionTabs : Component
{
    const double ScrollSeconds = 0.3;

    /// <summary>A section counts as reached a little before its header stands at the top.</summary>
    const float Early = 0.01f;

    float led = 1;

    public required TabBar Tabs { get; init; }
    public required DraggableScrollView List { get; init; }

    /// <summary>The scroll position of a section, for <see cref="ScrollView.VerticalPosition"/>; null if the list has no such section.</summary>
    public Func<int, float?> PlaceOf { get; set; } = _ => null;

    protected override void Awake()
    {
        for (var i = 0; i < Tabs.Tabs.Count; i++)
        {
            var section = i;
            Tabs.Tabs[i].Clicked += () => ScrollTo(section);
        }
        List.OnBegin += _ => Tweens.Kill(this);
    }

    protected override void LateUpdate()
    {
        var place = List.VerticalPosition;
        if (place == led) return;
        led = place;
        // Short sections at the end share the last scroll position: the last of them is marked.
        for (var i = Tabs.Tabs.Count - 1; i >= 0; i--)
        {
            if (PlaceOf(i) is not { } top || top < place - Early) continue;
            Tabs.Chosen = i;
            return;
        }
    }

    void ScrollTo(int section)
    {
        if (PlaceOf(section) is not { } place) return;
        List.Stop();
        Tweens.Kill(this);
        Tweens.Value(this, () => List.VerticalPosition, Lead, place, ScrollSeconds);
    }

    void Lead(float place)
    {
        List.VerticalPosition = place;
        led = List.VerticalPosition;
    }
}
