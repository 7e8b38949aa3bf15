namespace Vesk.Server;

/// <content>How a user comes into the world, and comes and goes.</content>
sealed partial class GameCall
{
    static readonly TUTORIAL_STATE[] friendGames = [TUTORIAL_STATE.FriendGame1, TUTORIAL_STATE.FriendGame2, TUTORIAL_STATE.FriendGame3];

    public bool NeedsTutorial => !Read<Profile>().Tutorial.HasFlag(TUTORIAL_STATE.FinishTutorial);

    /// <summary>Makes the user, who has belongings but no name and no face yet.</summary>
    public void SetUp()
    {
        var profile = Edit<Profile>();
        profile.Created = Now;
        profile.Id = ++Documents.Edit<UserCount>("all").Last;
        Documents.Edit<UserNumber>(profile.Id.ToString()).User = User;
        Edit<ToldNews>().Losses = World.Store.LastLoss;

        var start = World.Growth.Start;
        GiveCoins(COIN_TYPE.Free, start.FreeCoins);
        GiveCoins(COIN_TYPE.Paid, start.PaidCoins);
        foreach (var item in start.Items)
            GiveItem(item.ItemId, item.Number);
    }

    /// <summary>Chooses for the user whatever the tutorial would have asked.</summary>
    /// <param name="language">The user gets a club whose fans speak it.</param>
    public void SkipTutorial(LANG_CODE language = default)
    {
        var profile = Edit<Profile>();
        if (profile.Name == "") TakeName($"Player {profile.Id}");
        if (profile.Avatar is null) Wear(AVATAR_TYPE.User_V1, World.Avatars.FirstChoice(GENDER_ID.Male));
        if (profile.Dominant == DOMINANT_ID.None) profile.Dominant = DOMINANT_ID.Right;
        if (profile.Position == POSITION_ID.None) LearnPosition(profile.Position = POSITION_ID.ST);
        if (profile.SupportTeam == 0) profile.SupportTeam = World.People.ClubOf(language);
        if (profile.HomeStadium == default) MoveHome(NearestStadium(WhereIs(User) ?? World.Options.Start));
        FinishTutorial(profile);
    }

    /// <summary>A client of the user has connected.</summary>
    public void Arrive(LANG_CODE language)
    {
        CheckHome();
        CallFriendPlayers();
        Edit<Presence>().Language = language;
        NoteVisit();
    }

    /// <summary>The user's last client has gone.</summary>
    public void Depart() => NoteVisit();

    /// <summary>The user is here now. Prizes go by when that was last so: a computer may have slept for weeks with the game open.</summary>
    void NoteVisit()
    {
        SendPrizes();
        Edit<Presence>().LastSeen = Now;
    }

    /// <summary>Ends the tutorial: a street team from the players won so far and a few more.</summary>
    void FinishTutorial(Profile profile)
    {
        var won = friendGames.Count(game => profile.Tutorial.HasFlag(game));
        foreach (var player in World.Growth.Start.Players.SkipLast(won))
            GiveFriendPlayer(player);
        FoundStreetTeam();

        // The third duel has shown the second level.
        GainExp(World.Growth.UserLevels[1].NeedExp);
        profile.Tutorial |= TUTORIAL_STATE.FinishTutorial;
        Count(Deed.Tutorial);
        Notify(new Notice { Type = NOTIFICATION_TYPE.FreeMessage, TextId = "Notice_Welcome" }, profile.Name);
    }

    /// <summary>Numbers users.</summary>
    internal sealed class UserCount
    {
        public long Last { get; set; } = 10_000;
    }
}
