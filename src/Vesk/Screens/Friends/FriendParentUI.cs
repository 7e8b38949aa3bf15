namespace Vesk;

/// <summary>A footballer and how many cards of him the user has.</summary>
public sealed class FriendParentUI : FriendCell
{
    public required PlayerBustShotWindow Window { get; init; }

    protected override void Fill(FriendDetailData data)
    {
        Window.Setup(Footballer.Of(data.GetPlayerDetail()), data.PlayerDetailList.Count);
        this.SetNew(data.BasePlayer.NewFlag);
    }
}
