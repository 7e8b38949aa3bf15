namespace Vesk.Economy;

/// <summary>A mission as it is shown. Of its rewards only the first one counts.</summary>
sealed class MissionProgressViewModel(MissionProgressValue value, MISSION_TYPE type)
{
    readonly RewardValueWithName? reward = value.Rewards is [{ } first, ..] ? first : null;

    public MISSION_TYPE MissionType => type;
    public long MissionId => value.MissionId;
    public string Description => value.Title.ToLString();
    public REWARD_TYPE RewardType => reward?.Type ?? REWARD_TYPE.None;
    public int ItemId => (int)(reward?.Id ?? 0);
    public int ItemCount => reward?.Amount ?? 0;
    public int SliderMax => value.MaxProgress;
    public int SliderNow => value.Progress;
    public MISSION_STATUS MissionStatus => value.Status;

    /// <summary>The reward waits.</summary>
    public bool IsAccomplished => MissionStatus == MISSION_STATUS.Accomplish;

    public bool Received => MissionStatus == MISSION_STATUS.Complete;

    /// <summary>With the number where it belongs to the name, as it does for coins.</summary>
    public string RewardName => RewardType switch
    {
        REWARD_TYPE.Item => MasterDataManager.Instance!.GetItemMaster(ItemId)?.Names.ToLString() ?? reward!.Name.ToLString(),
        REWARD_TYPE.FreeCoin => ItemCount.Show() + GameText.GetText("Word_NameZG"),
        _ => reward?.Name.ToLString() ?? ""
    };

    /// <summary>Stands on the picture; nothing for coins.</summary>
    public string RewardCount => RewardType is REWARD_TYPE.Item or REWARD_TYPE.Emblem ? ItemCount.Show() : "";

    public Picture? LoadRewardIcon() => RewardType switch
    {
        REWARD_TYPE.Item => LoadAssetUtility.LoadItemIcon(ItemId),
        REWARD_TYPE.FreeCoin => LoadAssetUtility.LoadItemIcon("Icon_ItemZC"),
        REWARD_TYPE.Emblem => LoadAssetUtility.LoadItemIcon("Icon_Emblem"),
        _ => null
    };
}
