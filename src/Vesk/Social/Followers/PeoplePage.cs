namespace Vesk.Social;

/// <summary>A list of people, or a note that there are none yet.</summary>
sealed class PeoplePage : Component
{
    InfiniteScroll? list;

    public required Empty Nobody { get; init; }

    /// <summary>Shows one person.</summary>
    public Action<int, FollowerInfomation>? Fill { get; set; }

    public DraggableScrollView View => list!.View;

    public static PeoplePage Build(string name, string nobody)
    {
        var empty = Ui.Empty(GameText.GetText("Label_Items_EmptyTitle"), GameText.GetText(nobody)).Pin(Corner.Middle, 0, 60);
        empty.Actor.ActiveSelf = false;
        var page = Ui.Group(name).Add(new PeoplePage { Nobody = empty });
        page.list = Ui.InfiniteList(FollowerInfomation.Build, (i, cell) => page.Fill!(i, cell), padding: 26).On(page);
        // In front of the list, which would take the touches of a button there.
        empty.On(page);
        return page;
    }

    /// <summary>Shows other people than before, or the same ones with changes. The list stays where it is.</summary>
    public void Show(int count)
    {
        Nobody.Actor.ActiveSelf = count == 0;
        list!.Refresh(count);
    }
}
