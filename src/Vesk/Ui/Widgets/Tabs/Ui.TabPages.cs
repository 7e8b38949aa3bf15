namespace Vesk;

public static partial class Ui
{
    /// <summary>A tab bar at the top and a page for each tab below it. Fills its parent until the caller places it.</summary>
    public static TabController TabPages(TabBar bar, params ReadOnlySpan<Actor> pages)
    {
        var strip = Pages(pages);
        // The usual duration of a tab switch.
        strip.Duration = 12;
        var actor = Group("TabPages", strip.Fill(0, 140).Actor, bar.Across(36).Actor);
        return actor.Add(new TabController { Bar = bar, Pages = strip });
    }
}
