namespace Vesk.Server;

/// <content>How a user comes into the world.</content>
internal sealed partial class GameCall
{
    public bool NeedsTutorial => World.Options.Tutorial && !Read<Profile>().Tutorial.HasFlag(TUTORIAL_STATE.FinishTutorial);

    /// <summary>Makes the user. Without a tutorial everything that it would bring is there at once.</summary>
    public void SetUp()
    {
        var profile = Edit<Profile>();
        profile.Created = Now;
        profile.Id = ++Documents.Edit<UserCount>("").Last;
        var start = World.Growth.Start;
        GiveCoins(COIN_TYPE.Free, start.FreeCoins);
        GiveCoins(COIN_TYPE.Paid, start.PaidCoins);
        foreach (var item in start.Items)
            GiveItem(item.ItemId, item.Number);
    }

    public bool Arrive() => true;

    public bool Depart() => true;

    public UserDetail OwnDetail() => Describe<UserDetail>(User);

    /// <summary>Numbers users.</summary>
    internal sealed class UserCount
    {
        public long Last { get; set; } = 10_000;
    }
}
