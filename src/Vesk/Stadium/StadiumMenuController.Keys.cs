namespace Vesk.Stadium;

/// <content>Keys for everything that a finger does on the pages. Buttons have their own.</content>
public sealed partial class StadiumMenuController
{
    /// <summary>Left and right turn the ring, Q and E the pages, as they turn the compass on the map. On the outer pages both do the same.</summary>
    void ListenToKeys()
    {
        if (IsCovered || Errand.IsBusy || !PageBar.Buttons[(int)PageNum].Rect.IsInReach()) return;
        var (page, ring) = (Way([Key.Q, Key.PageUp], [Key.E, Key.PageDown]), Way([Key.Left, Key.A], [Key.Right, Key.D]));
        if (PageNum != PageNum.Stadium) (page, ring) = (page == 0 ? ring : page, 0);
        if (page != 0) OnPageChange(PageNum + page);
        if (ring < 0) IconFrames.ArrowMoveRight();
        if (ring > 0) IconFrames.ArrowMoveLeft();
        if (page != 0 || ring != 0) UiSound.Play(UiSound.Press);
    }

    static int Way(Key[] back, Key[] on) => (Array.Exists(on, Input.WasPressed) ? 1 : 0) - (Array.Exists(back, Input.WasPressed) ? 1 : 0);
}
