namespace Vesk;

/// <summary>A footballer with the user's cards of him. A list of single cards is a list of these with one card each.</summary>
public sealed record FriendDetailData(FriendBasePlayer BasePlayer, IReadOnlyList<FriendPlayerDetail> PlayerDetailList)
{
    /// <summary>One row for each footballer, in the order of the answer.</summary>
    public static IReadOnlyList<FriendDetailData> Group(FriendListResponse? answer)
    {
        var bases = (answer?.FriendBaseList ?? []).ToDictionary(player => player.BaseId);
        return
        [
            .. (answer?.FriendList ?? []).GroupBy(card => card.BaseMasterId)
                .Select(cards => new FriendDetailData(bases.GetValueOrDefault(cards.Key) ?? new() { BaseId = cards.Key }, [.. cards]))
        ];
    }

    /// <summary>His cards as rows of their own.</summary>
    public IEnumerable<FriendDetailData> Single() => PlayerDetailList.Select(card => this with { PlayerDetailList = [card] });

    /// <summary>The first of his strongest cards.</summary>
    public FriendPlayerDetail GetPlayerDetail() => PlayerDetailList.MaxBy(card => card.Cp)!;

    public bool GetUseDeckStatus() => PlayerDetailList.Any(card => card.InDeck);

    public bool GetLockStatus() => PlayerDetailList.Any(card => card.Locked);

    public Ulid GetLatestFriendKey() => PlayerDetailList.Max(card => card.FriendKey);
}
