namespace Vesk.Stadium;

/// <content>Decides what is due: the first case that applies. Asking changes nothing.</content>
public sealed partial class StadiumMenuPlayerIconFrames
{
    (IconsState, Func<Task>)? Due()
    {
        var mode = Host!.Mode;
        if (mode == RingMode.Shut && isOpen) return (IconsState.Closing, Close);
        if (mode != RingMode.Shut && !isOpen && Programme.OnStage.Any()) return (IconsState.Opening, Open);
        if (mode != RingMode.Open || !isOpen) return null;

        var stage = Programme.OnStage.ToArray();
        if (ActiveIconInfos.Find(icon => !icon.IsUnveiled && NeedsFilm(icon, Host!) && Time.Now - icon.AwaitedSince >= (IsChoosing ? FilmPatience : 0)) is { } great)
            return (IconsState.ClassAEntryStart, () => CutIn(great));

        var newcomers = stage.Where(slot => !ActiveIconInfos.Exists(icon => icon.PlayerSlot.PlayerKey == slot.PlayerKey)).ToArray();
        if (ActiveIconInfos.Find(icon => !Array.Exists(stage, slot => slot.PlayerKey == icon.PlayerSlot.PlayerKey)) is { } gone)
            return Array.Find(newcomers, slot => slot.Player.AppearClass == gone.PlayerSlot.Player.AppearClass) is { } heir
                ? (IconsState.Changing, () => Change(gone, heir))
                : (IconsState.AlignmentStart, () => Remove(gone));
        if (newcomers.Length > 0)
            return newcomers[0].IsFlagGuest
                ? (IconsState.FlagAddStart, () => Add(newcomers[0], isFlagGuest: true))
                : (IconsState.NormalAddStart, () => Add(newcomers[0], isFlagGuest: false));

        // The user is about to choose somebody.
        if (IsChoosing) return null;
        if (CanSort && RingLayout.Arrange(ByPower(ActiveIconInfos)) is var order && !order.SequenceEqual(ActiveIconInfos)) return (IconsState.MaxCPSortingStart, () => Sort(order));
        return !wasTargetShown && IsInviteOver && EliteItemTarget is { } target && target != Front ? (IconsState.TapMoveStart, () => ShowTarget(target)) : null;
    }

    /// <summary>Nothing is due: forgets pending requests that are already fulfilled, and waits a frame.</summary>
    Task Rest()
    {
        if (Host is { Mode: RingMode.Open } && isOpen && !IsChoosing) (isOrderOld, wasTargetShown) = (isOrderOld && !CanSort, IsInviteOver);
        return NextFrame();
    }

    bool CanSort => isOrderOld && Time.Now >= announcedUntil && ActiveIconInfos.TrueForAll(icon => icon.IsUnveiled);

    /// <summary>When this becomes true, the icon that supporters sing for comes to the front, once.</summary>
    bool IsInviteOver => Host!.Elites is { State: EliteItemState.UseDisable, Count: > 0 };

    /// <summary>
    /// The player that elite supporters sing for: the one just appearing, otherwise the next to leave, whose place goes to the one they
    /// call. Flag guests don't count.
    /// </summary>
    public StadiumMenuPlayerIcon? EliteItemTarget
    {
        get
        {
            var now = Time.UtcNow;
            var regulars = ActiveIconInfos.Where(icon => !icon.PlayerSlot.IsFlagGuest && icon.PlayerSlot.IsAt(now)).ToArray();
            return regulars.Where(icon => !icon.IsUnveiled).MaxBy(icon => icon.PlayerSlot.StartDateTime) ?? regulars.MinBy(icon => icon.PlayerSlot.EndDateTime);
        }
    }

    /// <summary>Players the user hasn't met yet come first. Ties are broken by key, or they would swap places forever.</summary>
    IEnumerable<StadiumMenuPlayerIcon> ByPower(IEnumerable<StadiumMenuPlayerIcon> icons) => icons
        .OrderBy(icon => Host!.IsAlreadyDueled(icon.PlayerSlot.PlayerKey)).ThenByDescending(icon => icon.IsUnveiled)
        .ThenByDescending(icon => icon.PlayerSlot.TotalPower).ThenBy(icon => icon.PlayerSlot.PlayerKey);
}
