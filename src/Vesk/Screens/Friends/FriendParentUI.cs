namespace Vesk;

/// <summary>A footballer and how many cards of him the user has.</summary>
public sealed class FriendParentUI : FriendCell
{
    public required PlayerBustShotWindow Window { get; init; }

    public FriendDetailData? DetailData { get; private set; }

    /// <summary>Told whether he is chosen to go, and his base id.</summary>
    public Action<bool, long>? SelectDeleteAction { get; set; }

    public override bool IsBlocked => DetailData is { } data && (data.GetUseDeckStatus() || data.GetLockStatus());

    public void SetUp(FriendDetailData data, Action? tap = null, Action? longPress = null)
    {
        DetailData = data;
        Window.Setup(Footballer.Of(data.PlayerDetailList[0]), data.PlayerDetailList.Count);
        this.SetNew(data.BasePlayer.NewFlag);
        Bind(tap, longPress);
    }

    protected override void Report(bool isSelected) => SelectDeleteAction?.Invoke(isSelected, DetailData!.BasePlayer.BaseId);
}
