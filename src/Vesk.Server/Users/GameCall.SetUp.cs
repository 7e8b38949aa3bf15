namespace Vesk.Server;

/// <content>How a user comes into the world, and comes and goes.</content>
internal sealed partial class GameCall
{
    public bool NeedsTutorial => !Read<Profile>().Tutorial.HasFlag(TUTORIAL_STATE.FinishTutorial);

    /// <summary>Makes the user. Without a tutorial everything that it would bring is there at once.</summary>
    public void SetUp()
    {
        var profile = Edit<Profile>();
        profile.Created = Now;
        profile.Id = ++Documents.Edit<UserCount>("all").Last;
        Documents.Edit<UserNumber>(profile.Id.ToString()).User = User;

        var start = World.Growth.Start;
        GiveCoins(COIN_TYPE.Free, start.FreeCoins);
        GiveCoins(COIN_TYPE.Paid, start.PaidCoins);
        foreach (var item in start.Items)
            GiveItem(item.ItemId, item.Number);
        if (!World.Options.Tutorial)
            SkipTutorial(profile);
    }

    /// <summary>A client of the user has connected.</summary>
    public void Arrive(LANG_CODE language)
    {
        var presence = Edit<Presence>();
        if (presence.LastSeen.Date < Now.Date)
            Count(Deed.LoginDays);
        presence.Language = language;
        presence.LastSeen = Now;
    }

    /// <summary>The user's last client has gone.</summary>
    public void Depart() => Edit<Presence>().LastSeen = Now;

    private void SkipTutorial(Profile profile)
    {
        TakeName($"Player {profile.Id}");
        Wear(AVATAR_TYPE.User_V1, World.Avatars.FirstChoice(GENDER_ID.Male));
        profile.Dominant = DOMINANT_ID.Right;
        profile.Position = POSITION_ID.ST;
        LearnPosition(profile.Position);
        profile.SupportTeam = Master.Teams.Rows[0].TeamId;
        profile.HomeStadium = NearestStadium(World.Options.StartLatitude, World.Options.StartLongitude);
        foreach (var player in World.Growth.Start.Players)
            GiveFriendPlayer(player);
        FinishTutorial(profile);
    }

    private void FinishTutorial(Profile profile)
    {
        profile.Tutorial |= TUTORIAL_STATE.FinishTutorial;
        FoundStreetTeam();
        Count(Deed.Tutorial);
    }

    /// <summary>Numbers users.</summary>
    internal sealed class UserCount
    {
        public long Last { get; set; } = 10_000;
    }
}
