/*
 * Turns between the three pages and keeps the people and like buttons on the outer two current.
 * OnPageChange starts cameras, page bar and sliding together; ShowPages runs with each update and
 * follows the current page. Seat fills the outer pages from the check-in's answer and connects the
 * plates. Like buttons depend on the user's NiceRemain, so ShowLikes has to follow whatever
 * changes it.
 */
namespace Vesk.Stadium;

/// <content>Three pages side by side, and the people on the outer ones.</content>
public sealed partial class StadiumMenuController
{
    /// <summary>
    /// Equals the time the cameras take in VisitCameras; if only one changes, pages and view no
    /// longer arrive together.
    /// </summary>
    const float PageSeconds = 0.3f;

    public PageNum PageNum { get; private set; } = PageNum.Stadium;

    IEnumerable<StadiumMenuUserName> Plates => Pages.SelectMany(page => page.People?.Plates ?? []);

    void OnPageChange(PageNum page)
    {
        if (page == PageNum || page is < PageNum.Training or > PageNum.ClubHouse) return;
        PageNum = page;
        Cameras.Go(Pages[(int)page].View);
        PageBar.Show(page, PageSeconds);
        // Offsets count from the page in front: with index 1 chosen, the three pages go to -1, 0
        // and 1.
        for (var i = 0; i < Pages.Length; i++) Pages[i].Slide(i - (int)page, PageSeconds);
    }

    /// <summary>Activates scenery and people only while they can be seen.</summary>
    void ShowPages()
    {
        for (var i = 0; i < Pages.Length; i++)
        {
            // On the way everything counts as seen, because a move between the outer pages passes
            // the stadium.
            var isSeen = i == (int)PageNum || Cameras.IsMoving;
            Pages[i].People?.Actor.ActiveSelf = isSeen;
            if (i == (int)PageNum.Training) Arena.Training?.ActiveSelf = isSeen;
            if (i == (int)PageNum.ClubHouse) Arena.Clubhouse?.ActiveSelf = isSeen;
        }
        Figures.Actor.ActiveSelf = PageNum == PageNum.Stadium || Cameras.IsMoving;
        Arena.Shadow?.ActiveSelf = Figures.IsShown;
    }

    async Task Seat(StadiumDetail detail)
    {
        // The players come first.
        await Until(() => Figures.IsShown || Figures.AreReady);
        await Seat(PageNum.Training, Stadium.OtherNiceUserInfo = detail.NiceUserList ?? []);
        await Seat(PageNum.ClubHouse, Stadium.OtherStadiumPointUserInfo = detail.StadiumPointUserList ?? []);
    }

    async Task Seat(PageNum page, IReadOnlyList<StadiumUserSimpleInfo> users)
    {
        var people = Pages[(int)page].People!;
        people.Liked = plate => Errand.Begin(() => SendNice(plate));
        people.Opened = user => Errand.Begin(() => Meet(SceneNames.OtherUserPage, user));
        var seating = people.Seat(users, Arena.PeopleTint);
        ShowLikes();
        await Own(seating);
    }

    /// <summary>Opens a screen where the user meets others. Likes given there also appear on the plates here.</summary>
    async Task Meet(string sceneName, object? about = null)
    {
        // Emptied first, so that keys found after the visit were added during it. Other screens
        // must add to this same list, as a replacement wouldn't be read here.
        var liked = WorldManager.Instance!.SendNiceUserList;
        liked.Clear();
        await Own(Doors.Visit(sceneName, about));
        foreach (var plate in Plates.Where(plate => liked.Contains(plate.OtherUserKey))) plate.UpdateNiceStatus(true, canLike: false, animate: false);
        ShowLikes();
    }

    async Task SendNice(StadiumMenuUserName plate)
    {
        if (await this.Accept(Server.SendNice(plate.OtherUserKey)) is not { } answer) return;
        if (WorldManager.Instance?.UserDetail?.UserState is { } state) state.NiceRemain = answer.RemainNice;
        Effects.EffectManager.Instance?.EffectPlay("Eff_Nice", plate.GoodButton.Actor);
        // The same user may have a plate on both pages: each is marked, but only the pressed one
        // animates.
        foreach (var other in Plates.Where(other => other.OtherUserKey == plate.OtherUserKey)) other.UpdateNiceStatus(true, canLike: false, animate: other == plate);
        ShowLikes();
    }

    /// <summary>Greys out the like buttons if the user has none left.</summary>
    void ShowLikes()
    {
        var canLike = WorldManager.Instance?.UserDetail?.UserState is { NiceRemain: > 0 };
        // Plates already liked are left out, since this call would mark them as not liked.
        foreach (var plate in Plates.Where(plate => !plate.IsNiced)) plate.UpdateNiceStatus(false, canLike, animate: false);
    }
}
