namespace Vesk.Team;

/// <summary>What hearts bring to a teammate, as the tables tell it: how close he comes, and how strong he is then.</summary>
sealed class HeartGift
{
    readonly FriendPlayerDetail card;
    readonly FriendBondsLevelValue[] levels;
    readonly DuelParameter alone;
    readonly int pointsPerHeart;

    public HeartGift(FriendPlayerDetail card)
    {
        this.card = card;
        var master = MasterDataManager.Instance!.GetPlayerMaster(card.MasterId);
        var config = MasterDataManager.Instance.GetConfigDataValue();
        levels = config?.FriendBondsLevelList ?? [];
        alone = master?.DuelParameter ?? new();
        pointsPerHeart = Math.Max(1, config?.FriendHeartToPointList?.FirstOrDefault(row => row.Rank == master?.Ability)?.Point ?? 1);
    }

    /// <summary>As many as lead to the next level.</summary>
    public int ForNextLevel => HeartsTo(card.BondsLevel);

    /// <summary>More can't be used before the limit is broken.</summary>
    public int Most => HeartsTo(card.BondsLevelLimit);

    public int LevelAfter(int hearts)
    {
        var points = card.BondsPoint + hearts * pointsPerHeart;
        return levels.LastOrDefault(level => level.NeedPoint <= points && level.Level <= card.BondsLevelLimit)?.Level ?? card.BondsLevel;
    }

    public int CpAfter(int hearts) => alone.Cp + (alone.MaxCp - alone.Cp) * (LevelAfter(hearts) - 1) / Math.Max(1, levels.Length - 1);

    /// <summary>Up to the end of a level.</summary>
    int HeartsTo(int level)
    {
        var missing = (levels.ElementAtOrDefault(Math.Min(level, levels.Length - 1))?.NeedPoint ?? 0) - card.BondsPoint;
        return Math.Max(1, (missing + pointsPerHeart - 1) / pointsPerHeart);
    }
}
