namespace Vesk;

/// <summary>A footballer and how many cards of him the user has.</summary>
public sealed class FriendParentUI : FriendCell
{
    public required PlayerBustShotWindow Window { get; init; }

    /// <summary>The hearts that he can be given; hidden while the corner shows who can go.</summary>
    public required Chip Hearts { get; init; }

    protected override void Fill(FriendDetailData data)
    {
        Window.Setup(data);
        Hearts.Label.Text = data.BasePlayer.Heart.Show();
        this.SetNew(data.BasePlayer.NewFlag);
    }

    protected override void Show()
    {
        base.Show();
        Hearts.Actor.ActiveSelf = !DeleteMode && DetailData?.BasePlayer.Heart > 0;
    }
}
