/*
 * Sets up the duel that a duel scene expects to find, chosen by the scene's name. Apart from the
 * tutorial, each way enters a stadium through SeededVisit, asks the server for candidates and
 * takes the first that fits. WorldManager.BeginDuel is called only once a candidate is settled, so
 * a result of false means that no duel was begun here. The tutorial makes its duel from the user's
 * data and the master data alone.
 */
namespace Vesk.Duel;

/// <summary>
/// Prepares a duel for developers who open a duel's scene directly: against somebody at the user's home stadium now, for a skill taught
/// there, or the tutorial's first lesson. Only a developer's server lets in somebody who isn't there.
/// </summary>
static class SeededDuel
{
    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <returns>Whether there is a duel now.</returns>
    public static Task<bool> Prepare(string sceneName) => sceneName switch
    {
        SceneNames.DuelTutorial => PrepareTutorial(),
        SceneNames.DuelTraining => PrepareTraining(),
        SceneNames.ChallengerBattleMenu => PrepareTeams(),
        _ => PrepareSingle()
    };

    static async Task<bool> PrepareSingle()
    {
        if (await SeededVisit.Enter() is not { } stadium) return false;
        var now = Time.UtcNow;
        // If the friend list can't be had, nobody counts as a friend and the search goes on.
        var friends = ((await Server.GetFriendList())?.FriendList ?? []).Select(static card => card.MasterId).ToHashSet();
        foreach (var player in stadium.StadiumPlayerList ?? [])
        {
            // The start of the time counts and the end doesn't: somebody there from 10:00 to 11:00
            // is taken at 10:00 but not at 11:00. Friends are passed over.
            if (player.AppearStartDateTime > now || now >= player.AppearEndDateTime || friends.Contains(player.MasterId)) continue;
            var game = await Server.GameSessionStart(new() { GameType = GAME_TYPE.Friend, StadiumKey = stadium.StadiumKey, OpponentKey = player.PlayerKey });
            // Besides Ok, the answer must hold exactly one player on each side, neither of them
            // null. Otherwise the next player is tried.
            if (game is not { Ok: true, UserPlayers: [{ } user], OpponentPlayers: [{ } opponent] }) continue;
            var duel = WorldManager.BeginDuel(DuelMode.Single);
            (duel.GameKey, duel.DuelArea) = (game.GameKey, stadium.Area);
            duel.MyTeamData.Members.Add(DuelPlayerData.Of(user));
            duel.EnemyTeamData.Members.Add(DuelPlayerData.Of(opponent));
            return true;
        }
        return false;
    }

    /// <summary>Takes the first challenger waiting around the user's home, or a practice game with somebody the user follows.</summary>
    static async Task<bool> PrepareTeams()
    {
        // Needs at least one location; the first is the point around which stadiums are searched.
        if (await SeededVisit.Enter() is not { Locations: [{ } place, ..] }) return false;
        var around = await Server.GetTileStadiumsListWaiting(place.Latitude, place.Longitude, requestFullData: true);
        foreach (var stadium in (around?.Tiles ?? []).SelectMany(static tile => tile.StadiumList ?? []))
        {
            if (stadium.ChallengerUserList is not [{ } challenger, ..]) continue;
            // The challenger may wait at another stadium than the one just entered, so that one
            // becomes current before the duel begins.
            WorldManager.SetCurrentStadiumInfo(StadiumInfomation.Of(stadium));
            WorldManager.BeginDuel(new DuelInformation(DuelMode.Challenge) { Opponent = new(challenger.UserKey, challenger.ChallengerKey, stadium.StadiumKey) });
            return true;
        }
        foreach (var followed in (await Server.GetFollowList())?.UserList ?? [])
        {
            // Asks for one user after another until somebody has a deck; those without one can't
            // be played against.
            if ((await Server.GetUserDetail(followed.Key))?.OtherUserState?.Deck == null) continue;
            // A practice opponent is known by the user key alone, without a challenger or a
            // stadium.
            WorldManager.BeginDuel(new DuelInformation(DuelMode.Practice) { Opponent = new(followed.Key) });
            return true;
        }
        return false;
    }

    static async Task<bool> PrepareTraining()
    {
        if (await SeededVisit.Enter() is not { } stadium) return false;
        var skills = await Server.GetSpecialSkillTrainingList(stadium.StadiumKey);
        // Puts the skills of all ranks into one sequence, rank by rank and in each rank red, blue,
        // yellow. Missing lists count as empty.
        var open = (skills?.RankList ?? []).SelectMany(static rank => new[] { rank.RedSkills, rank.BlueSkills, rank.YellowSkills }).SelectMany(static list => list ?? []);
        foreach (var skill in open.Where(static skill => skill.Status == CAN_TRAINING_STATUS.Ok))
        {
            // Both master entries are looked up before the server is asked, so no training is
            // started that couldn't be described in the duel below.
            if (MasterDataManager.Instance?.GetSpecialSkillMaster(skill.SpecialSkillId) is not { } master || MasterDataManager.Instance.GetSpecialSkillBaseMaster(master.SkillBaseId) is not { } known) continue;
            if (await Server.StartSpecialSkillTraining(stadium.StadiumKey, skill.SpecialSkillId) is not { Ok: true } start) continue;
            // The mode follows from the kind of skill: Shoot is trained in Training2, everything
            // else in Training1.
            var duel = WorldManager.BeginDuel(known.SkillType == SPECIAL_SKILL_TYPE.Shoot ? DuelMode.Training2 : DuelMode.Training1);
            duel.Training = new(start.TrainingKey, master.Power, known, 0);
            return true;
        }
        return false;
    }

    /// <summary>
    /// Needs WorldManager and the master data to be loaded, with at least one player in the list,
    /// as its first entry becomes the opponent. Nothing is awaited, so the task is already
    /// complete.
    /// </summary>
    static Task<bool> PrepareTutorial()
    {
        var duel = WorldManager.BeginDuel(DuelMode.Tutorial);
        duel.MyTeamData.Members.Add(WorldManager.Instance!.GetUserDuelData());
        duel.EnemyTeamData.Members.Add(WorldManager.CreateDummyDuelPlayerData(MasterDataManager.Instance!.PlayerMasterList[0].MasterId));
        return Task.FromResult(true);
    }
}
