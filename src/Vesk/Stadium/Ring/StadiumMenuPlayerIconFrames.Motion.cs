using Vesk.Content.Arena;

namespace Vesk.Stadium;

/// <content>How icons come, go and change places. The list changes first, then every icon glides to its new frame.</content>
public sealed partial class StadiumMenuPlayerIconFrames
{
    const double MoveTime = 0.5;

    /// <summary>How far the icons have moved from their old places.</summary>
    float glide = 1;

    /// <summary>How far the whole ring is turned, in places.</summary>
    float turned;

    /// <summary>How far the icons have gathered at the front to be sorted.</summary>
    float gathered;

    RingPlace PlaceOf(int index)
    {
        var frames = RingLayout.FramesOf(ActiveIconInfos.Count);
        var place = (index + turned) % frames.Length;
        if (place < 0) place += frames.Length;
        var (from, share) = ((int)place % frames.Length, place - MathF.Floor(place));
        var to = (from + 1) % frames.Length;
        var here = RingPlace.Lerp(RingPlaces.Frames[frames[from]], RingPlaces.Frames[frames[to]], share);
        return gathered > 0 ? RingPlace.Lerp(here, RingPlaces.Gathered[frames[from]], gathered) : here;
    }

    async Task Open()
    {
        var now = Time.UtcNow;
        foreach (var slot in Programme.OnStage)
        {
            var icon = StadiumMenuPlayerIcon.Build().On(Near);
            icon.SetPlayer(slot, now >= slot.StartDateTime + StadiumMenuPlayerIcon.Appearing);
            ActiveIconInfos.Add(icon);
        }
        var order = RingLayout.Arrange(ByPower(ActiveIconInfos).OrderByDescending(icon => icon.PlayerSlot.PlayerKey == Host!.FrontKey));
        ActiveIconInfos.Clear();
        ActiveIconInfos.AddRange(order);
        (isOpen, isOrderOld, turned, gathered, glide) = (true, false, 0, 0, 1);
        if (Host!.FrontKey != default) chosenUntil = Time.Now + Choosing;
        await Own(Tweens.Play(this, MoveTime, share =>
        {
            foreach (var icon in ActiveIconInfos) icon.Shown = share;
        }).Ease(Ease.OutBack).Over);
    }

    async Task Close()
    {
        await Own(Tweens.Play(this, MoveTime, share =>
        {
            foreach (var icon in ActiveIconInfos) (icon.Shown, icon.Sunk) = (1 - share, share);
        }).Ease(Ease.InQuad).Over);
        Clear();
    }

    void Clear()
    {
        foreach (var icon in ActiveIconInfos) icon.Actor.Destroy();
        ActiveIconInfos.Clear();
        (isOpen, leaving, announcedUntil) = (false, null, 0);
    }

    /// <summary>
    /// Grows a closed icon in front while the others make room; for a flag guest, the others move afterwards. If the user has just
    /// chosen somebody, the new icon grows at the back instead.
    /// </summary>
    async Task Add(DuelPlayerPopSlot slot, bool isFlagGuest)
    {
        var icon = StadiumMenuPlayerIcon.Build().On(Near);
        // Latecomers are unveiled right after.
        icon.SetPlayer(slot, isUnveiled: false);
        Remember();
        var place = IsChoosing ? (ActiveIconInfos.Count + 1) / 2 : 0;
        ActiveIconInfos.Insert(place, icon);
        icon.From = PlaceOf(place);
        glide = 0;
        var growing = Own(Tweens.Play(icon, MoveTime / 2, share => icon.Shown = share).Ease(Ease.OutBack).Over);
        if (isFlagGuest) await growing;
        await Glide(isFlagGuest ? MoveTime / 2 : MoveTime);
        await growing;
    }

    async Task Remove(StadiumMenuPlayerIcon icon)
    {
        var saysGoodbye = SayGoodbye(icon);
        await Own(Tweens.Play(icon, MoveTime, share => icon.Shown = 1 - share).Ease(Ease.InQuad).Over);
        Remember();
        ActiveIconInfos.Remove(icon);
        icon.Actor.Destroy();
        if (ActiveIconInfos.Count == 0) isOpen = false;
        glide = 0;
        await Glide(MoveTime);
        await saysGoodbye;
    }

    /// <summary>Hands the icon to the next player of the same kind behind a closed shutter, and turns it to the front.</summary>
    async Task Change(StadiumMenuPlayerIcon icon, DuelPlayerPopSlot heir)
    {
        var saysGoodbye = SayGoodbye(icon);
        var closing = icon.HandOver();
        if (!IsChoosing && RingLayout.FramesOf(ActiveIconInfos.Count)[ActiveIconInfos.IndexOf(icon)] is 1 or 2 or 6 or 7) await Turn(icon);
        await Own(closing);
        icon.SetPlayer(heir, isUnveiled: false);
        await saysGoodbye;
    }

    /// <summary>Only the player in front gets a farewell.</summary>
    async Task SayGoodbye(StadiumMenuPlayerIcon icon)
    {
        if (icon != Front || !icon.IsUnveiled || Host!.IsAlreadyDueled(icon.PlayerSlot.PlayerKey)) return;
        leaving = icon.PlayerSlot;
        try
        {
            await Seconds(1);
        }
        finally
        {
            leaving = null;
        }
    }

    async Task Sort(List<StadiumMenuPlayerIcon> order)
    {
        isOrderOld = false;
        await Own(Tweens.Play(this, MoveTime, share => gathered = share).Ease(Ease.InOutQuad).Over);
        await Seconds(0.5);
        Remember();
        ActiveIconInfos.Clear();
        ActiveIconInfos.AddRange(order);
        (glide, gathered) = (0, 0);
        await Glide(MoveTime);
    }

    /// <summary>Hides the ring during a film, then brings it back with the new player in front.</summary>
    async Task CutIn(StadiumMenuPlayerIcon icon)
    {
        await Shrink(MoveTime, 0);
        var wasSeen = await Own(Host!.CutIn(icon.PlayerSlot));
        icon.UnveilNow();
        Rotate(ActiveIconInfos.IndexOf(icon));
        isOrderOld = true;
        // The film has said it all.
        if (!wasSeen) announcedUntil = Time.Now + Announcement;
        IconsState = IconsState.ClassAEntryEnd;
        await Shrink(MoveTime, 1);
    }

    async Task Shrink(double seconds, float to)
    {
        var from = Front?.Shown ?? 0;
        await Own(Tweens.Play(this, seconds, share =>
        {
            foreach (var icon in ActiveIconInfos) icon.Shown = from + (to - from) * share;
        }).Over);
    }

    /// <summary>Brings somebody to the front.</summary>
    async Task Turn(StadiumMenuPlayerIcon icon)
    {
        Shift(WayToFront(icon));
        while (!Swing()) await NextFrame();
    }

    Task ShowTarget(StadiumMenuPlayerIcon target)
    {
        wasTargetShown = true;
        return Turn(target);
    }

    /// <summary>In places, the shorter way round.</summary>
    int WayToFront(StadiumMenuPlayerIcon icon)
    {
        var (place, count) = (ActiveIconInfos.IndexOf(icon), ActiveIconInfos.Count);
        return place <= count / 2 ? place : place - count;
    }

    void Rotate(int places)
    {
        var moved = ActiveIconInfos.GetRange(0, places);
        ActiveIconInfos.RemoveRange(0, places);
        ActiveIconInfos.AddRange(moved);
    }

    void Remember()
    {
        foreach (var icon in ActiveIconInfos) icon.From = icon.Now;
    }

    Task Glide(double seconds) => Own(Tweens.Play(this, seconds, share => glide = share).Ease(Ease.OutCubic).Over);
}
