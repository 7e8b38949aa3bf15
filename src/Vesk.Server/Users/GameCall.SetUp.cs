namespace Vesk.Server;

/// <content>How users are created, and how they come and go.</content>
sealed partial class GameCall
{
    static readonly TUTORIAL_STATE[] friendGames = [TUTORIAL_STATE.FriendGame1, TUTORIAL_STATE.FriendGame2, TUTORIAL_STATE.FriendGame3];

    public bool NeedsTutorial => !Read<Profile>().Tutorial.HasFlag(TUTORIAL_STATE.FinishTutorial);

    /// <summary>Creates the user, with belongings but without a name or a face.</summary>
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

    /// <summary>Makes any choices still missing from the tutorial.</summary>
    /// <param name="language">The user gets a club whose fans speak it.</param>
    public void SkipTutorial(LANG_CODE language = default)
    {
        var profile = Edit<Profile>();
        if (profile.Name == "") TakeName($"Player {profile.Id}");
        if (profile.Avatar is null) Wear(AVATAR_TYPE.User_V1, World.Avatars.FirstChoice(GENDER_ID.Male));
        if (profile.Dominant == DOMINANT_ID.None) profile.Dominant = DOMINANT_ID.Right;
        if (profile.Position == POSITION_ID.None) LearnPosition(profile.Position = POSITION_ID.ST);
        if (profile.SupportTeam == 0) profile.SupportTeam = World.Bots.ClubOf(language);
        if (profile.HomeStadium == default) MoveHome(NearestStadium(WhereIs(User) ?? World.Options.Start));
        FinishTutorial(profile);
    }

    /// <summary>Called when a client of the user has connected.</summary>
    public void Arrive(LANG_CODE language)
    {
        ReplaceLostHome();
        UpdateAbsentPlayers();
        Edit<Presence>().Language = language;
        NoteVisit();
    }

    /// <summary>Called when the user's last client has gone.</summary>
    public void Depart() => NoteVisit();

    /// <summary>Notes that the user is here now. Prizes depend on the previous time: a computer may sleep for weeks with the game open.</summary>
    void NoteVisit()
    {
        SendPrizes();
        Edit<Presence>().LastSeen = Now;
    }

    /// <summary>Ends the tutorial with a street team made of the players won so far and a few more.</summary>
    void FinishTutorial(Profile profile)
    {
        var won = friendGames.Count(game => profile.Tutorial.HasFlag(game));
        foreach (var player in World.Growth.Start.Players.SkipLast(won))
            GiveFriendPlayer(player);
        CreateStreetTeam();

        // The third duel already showed the user at level 2.
        GainExp(World.Growth.UserLevels[1].NeedExp);
        profile.Tutorial |= TUTORIAL_STATE.FinishTutorial;
        Count(Deed.Tutorial);
        Notify(new Notice { Type = NOTIFICATION_TYPE.FreeMessage, TextId = "Notice_Welcome" }, profile.Name);
    }

    /// <summary>Last user number used.</summary>
    internal sealed class UserCount
    {
        public long Last { get; set; } = 10_000;
    }
}
