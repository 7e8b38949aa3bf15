namespace Vesk.Stadium;

/// <content>What is due. The first row that applies counts.</content>
public sealed partial class StadiumMenuPlayerIconFrames
{
    (IconsState, Func<Task>)? Due()
    {
        var mode = Host!.Mode;
        if (mode == RingMode.Shut && isOpen) return (IconsState.Closing, Close);
        if (mode != RingMode.Shut && !isOpen && Programme.OnStage.Any()) return (IconsState.Opening, Open);
        if (mode != RingMode.Open || !isOpen) return null;

        var stage = Programme.OnStage.ToArray();
        var now = Time.UtcNow;
        if (ActiveIconInfos.Find(icon => !icon.IsUnveiled && now >= icon.PlayerSlot.StartDateTime + StadiumMenuPlayerIcon.Appearing && NeedsFilm(icon, Host)) is { } great)
            return (IconsState.ClassAEntryStart, () => CutIn(great));

        var newcomers = stage.Where(slot => !ActiveIconInfos.Exists(icon => icon.PlayerSlot.PlayerKey == slot.PlayerKey)).ToArray();
        if (ActiveIconInfos.Find(icon => !Array.Exists(stage, slot => slot.PlayerKey == icon.PlayerSlot.PlayerKey)) is { } gone)
            return Array.Find(newcomers, slot => slot.Player.AppearClass == gone.PlayerSlot.Player.AppearClass) is { } heir
                ? (IconsState.Changing, () => Change(gone, heir))
                : (IconsState.AlignmentStart, () => Remove(gone));
        if (newcomers.Length > 0)
            return newcomers[0].Player.AppearClass is PLAYER_TRANSACTION_CLASS.Nationality or PLAYER_TRANSACTION_CLASS.Position
                ? (IconsState.FlagAddStart, () => Add(newcomers[0], isFlagGuest: true))
                : (IconsState.NormalAddStart, () => Add(newcomers[0], isFlagGuest: false));

        if (!isOrderOld || Time.Now < announcedUntil || ActiveIconInfos.Exists(icon => !icon.IsUnveiled)) return null;
        isOrderOld = false;
        var order = RingLayout.Arrange(ByPower(ActiveIconInfos));
        return order.SequenceEqual(ActiveIconInfos) ? null : (IconsState.MaxCPSortingStart, () => Sort(order));
    }

    /// <summary>Whom the user hasn't met yet come first. Equals keep their order by key, or they would swap places for ever.</summary>
    IEnumerable<StadiumMenuPlayerIcon> ByPower(IEnumerable<StadiumMenuPlayerIcon> icons) => icons
        .OrderBy(icon => Host!.IsAlreadyDueled(icon.PlayerSlot.PlayerKey)).ThenByDescending(icon => icon.IsUnveiled)
        .ThenByDescending(icon => icon.PlayerSlot.TotalPower).ThenBy(icon => icon.PlayerSlot.PlayerKey);
}
