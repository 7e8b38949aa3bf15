namespace Vesk;

/// <summary>One of the user's cards: the footballer from head to foot, with friendship and combat power.</summary>
public sealed class FriendMaster : FriendCell
{
    public required Image PositionMark { get; init; }
    public required Image Rank { get; init; }
    public required Heart FriendShipLevel { get; init; }
    public required Label NowCP { get; init; }
    public required Label MaxCP { get; init; }
    public required Meter CpGauge { get; init; }

    protected override Picture? UsualMark => DetailData?.GetLockStatus() == true ? Draw.Disc(Icons.Lock, Palette.Ink900, Palette.Gold400, 0) : null;

    protected override void Fill(FriendDetailData data)
    {
        var friend = data.GetPlayerDetail();
        var player = Footballer.Of(friend);
        Portrait.ShowBody(player.Body());
        PositionMark.Picture = LocalPositionUtility.GetPositionMark(player.Position);
        Rank.Picture = Draw.Rank(player.Master?.Ability ?? ABILITY_ID.None, 44);
        Rank.Pin(Corner.BottomLeft, 12, 158, Rank.Picture.Size.X, Rank.Picture.Size.Y);
        FriendShipLevel.Set(friend.BondsLevel);
        (NowCP.Text, MaxCP.Text) = (friend.Cp.Show(), "/ " + friend.MaxCp.Show());
        CpGauge.SetNow(friend.MaxCp > 0 ? (float)friend.Cp / friend.MaxCp : 0);
        // The mark of a new card is in the same corner.
        PositionMark.Pin(Corner.TopLeft, 12, friend.NewFlag ? -48 : -14);
        this.SetNew(friend.NewFlag);
    }
}
