/*
 * Carries out the tutorial's steps for one user and records them as flags in the Tutorial value of
 * the user's Profile. A step does its checks and changes first, mostly with other methods of
 * GameCall, and calls Reach last, so a refusal on the way leaves its flag unset. The duel steps
 * also read the flags, to decide whether an opponent still has to be handed over as a friend.
 */
namespace Vesk.Server;

/// <content>The steps of the tutorial. Each can be repeated, since clients don't always know which ones they have done.</content>
sealed partial class GameCall
{
    public UserChangeNameResponse CreateName(string name)
    {
        var accepted = TakeName(name);
        Reach(TUTORIAL_STATE.UserName);
        return new() { Name = name, FilteredName = accepted };
    }

    public APIResponse CreateGender(GENDER_ID gender)
    {
        // Checked before Edit, so that a refused value never reaches the profile.
        if (gender is not (GENDER_ID.Male or GENDER_ID.Female)) throw new Refusal(ERROR_CODE.GenderIsInvalid);
        Edit<Profile>().Gender = gender;
        return Reach(TUTORIAL_STATE.Gender);
    }

    public UserAvatarValueResponse CreateAvatar(AVATAR_TYPE type, UserAvatarIDValue choice)
    {
        var avatar = Wear(type, choice);
        Reach(TUTORIAL_STATE.Avatar);
        return new() { Avatar = avatar };
    }

    public APIResponse CreateDominant(DOMINANT_ID dominant)
    {
        if (dominant is not (DOMINANT_ID.Right or DOMINANT_ID.Left)) throw new Refusal(ERROR_CODE.UserInvalid);
        Edit<Profile>().Dominant = dominant;
        return Reach(TUTORIAL_STATE.Dominant);
    }

    public APIResponse CreatePosition(POSITION_ID position)
    {
        // Refuses None and everything below it as well as everything above MAX; MAX itself is
        // accepted.
        if (position is <= POSITION_ID.None or > POSITION_ID.MAX) throw new Refusal(ERROR_CODE.UnknownUserPosition);
        Edit<Profile>().Position = position;
        LearnPosition(position);
        return Reach(TUTORIAL_STATE.Position);
    }

    public async Task<APIResponse> SelectTeam(long team)
    {
        // Awaited before Reach, so a failed change doesn't count as a step done.
        await ChangeSupportTeam(team);
        return Reach(TUTORIAL_STATE.SupportTeam);
    }

    public async Task<APIResponse> SelectHome(Ulid stadium)
    {
        if (!await ChangeHomeStadium(stadium)) throw new Refusal(ERROR_CODE.UnknownStadium);
        return Reach(TUTORIAL_STATE.HomeStadium);
    }

    public async Task<BuildStadiumResponse> CreateHome(string name, double latitude, double longitude)
    {
        // Each run builds another stadium, so the flag set below turns a second call into a
        // refusal.
        if (Read<Profile>().Tutorial.HasFlag(TUTORIAL_STATE.ConstructHomeStadium)) throw new Refusal(ERROR_CODE.TutorialStateAlreadyHomeStadium);
        CheckBuilding(name, latitude, longitude);
        var stadium = BuildStadium(name, latitude, longitude);
        MoveHome(stadium);
        // SelectHome sets only the first of these flags, so somebody who has merely selected a
        // home can still build one here.
        Reach(TUTORIAL_STATE.HomeStadium | TUTORIAL_STATE.ConstructHomeStadium);
        return new() { StadiumKey = stadium, StadiumDetail = await GetStadiumDetailData(stadium), UserDetail = Detail(User) };
    }

    /// <summary>Makes the opponent of a tutorial duel the user's friend, once.</summary>
    public APIResponse EndTutorialDuel(int duel)
    {
        // Duels are counted from 1, so duel 1 belongs to index 0 of both friendGames and
        // TutorialOpponents.
        if (duel < 1 || duel > friendGames.Length) throw new Refusal(ERROR_CODE.TutorialStateFriendGameOutOfRange);
        if (!Read<Profile>().Tutorial.HasFlag(friendGames[duel - 1])) GiveFriendPlayer(World.Growth.Start.TutorialOpponents[duel - 1]);
        return Reach(friendGames[duel - 1]);
    }

    /// <summary>Clients look for a newly won player before they report the duel.</summary>
    public void WelcomeTutorialPlayer()
    {
        // Takes the first duel whose flag is unset, or -1 if there is none. The flag stays unset
        // here, so EndTutorialDuel later calls GiveFriendPlayer again for the same opponent.
        var duel = Array.FindIndex(friendGames, game => !Read<Profile>().Tutorial.HasFlag(game));
        if (NeedsTutorial && duel >= 0) GiveFriendPlayer(World.Growth.Start.TutorialOpponents[duel]);
    }

    /// <summary>Chooses whatever a client has left out, since users can't continue without a name or a home.</summary>
    public TutorialFinishResponse EndTutorial()
    {
        if (NeedsTutorial) SkipTutorial();
        return new() { UserDetail = Detail(User) };
    }

    APIResponse Reach(TUTORIAL_STATE step)
    {
        // Adding with "or" keeps the steps reached earlier, in whatever order they come, and
        // repeating one changes nothing.
        Edit<Profile>().Tutorial |= step;
        return new();
    }
}
