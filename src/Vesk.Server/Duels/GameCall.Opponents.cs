/*
 * Checks the opponent for each type of game and describes both sides to the client. The Meet
 * methods store the opponent in the DuelGame first, because CheckMeeting and MeetTeam read it from
 * there. CheckMeeting sets the number of the rematch, and NoteMeeting writes it to the history
 * once the first match begins. Team keeps the user's line-up in match order, with a default key
 * where the user plays in person.
 */
namespace Vesk.Server;

/// <content>Whom a user may play, and how both sides go into the game.</content>
sealed partial class GameCall
{
    /// <summary>Clocks differ, and users take time to choose.</summary>
    static readonly TimeSpan tolerance = TimeSpan.FromMinutes(1);

    (DuelPlayer[] Own, DuelPlayer[] Opponents) MeetPlayer(DuelGame game, GameSessionStartRequest request)
    {
        var stadium = FindStadium(request.StadiumKey);
        // A friend game is tied to being at the stadium; MeetVisitor makes no such check.
        RequireCheckIn(stadium.Key);
        var appearance = FindOnStage(stadium, request.OpponentKey);
        (game.Stadium, game.Target, game.Player) = (stadium.Key, appearance.Key, appearance.Player.MasterId);
        // A single default entry: the user plays in person, without a card.
        game.Team = [default];
        CheckMeeting(game);

        var user = DescribeDuellist(User);
        // Has to follow CheckMeeting, which sets the Revenges that RevengeRate reads. A Cp of 1000
        // at a rate of 1.2 becomes 1200, or CpBoosterMaxCp if that is lower.
        user.DuelParameter!.Cp = Math.Min((int)Math.Round(user.DuelParameter.Cp * RevengeRate(game)), Master.Config.CpBoosterMaxCp);
        return ([user], [DescribePlayer(appearance)]);
    }

    (DuelPlayer[] Own, DuelPlayer[] Opponents) MeetVisitor(DuelGame game, GameSessionStartRequest request)
    {
        var stadium = FindStadium(request.StadiumKey);
        // OpponentKey names a visit here, not a user. The caller's own visits are passed over.
        var visit = Documents.Read<StadiumVisitors>(stadium.Key).Visits.Find(visit => visit.Key == request.OpponentKey && visit.User != User)
            ?? throw new Refusal(ERROR_CODE.GameOpponentIsNotFound);
        (game.Stadium, game.Target, game.Opponent) = (stadium.Key, visit.Key, visit.User);
        CheckMeeting(game);
        return MeetTeam(game, request.UserDeckKey);
    }

    (DuelPlayer[] Own, DuelPlayer[] Opponents) MeetForPractice(DuelGame game, GameSessionStartRequest request)
    {
        if (request.OpponentKey == User) throw new Refusal(ERROR_CODE.GameOpponentIsInvalid);
        if (!UserExists(request.OpponentKey)) throw new Refusal(ERROR_CODE.GameOpponentIsNotFound);
        // Refuses if the opponent's street team is not the one the client named; having no team is
        // refused too.
        if (For(request.OpponentKey).StreetTeam()?.DeckKey != request.FollowerDeckKey) throw new Refusal(ERROR_CODE.GameOpponentDeckIsInvalid);
        (game.Target, game.Opponent) = (request.OpponentKey, request.OpponentKey);
        // CheckMeeting is left out, so practice against the same user can be repeated without
        // tickets.
        return MeetTeam(game, request.UserDeckKey);
    }

    (DuelPlayer[] Own, DuelPlayer[] Opponents) MeetTeam(DuelGame game, Ulid deck)
    {
        var team = Read<Teams>().Street.Find(team => team.Key == deck) ?? throw new Refusal(ERROR_CODE.GameUserDeckIsInvalid);
        // The order must stay that of the team, since a match finds its player by index.
        game.Team = [.. team.Members.Select(member => member.Type == DUEL_PLAYER_TYPE.User ? default : member.Key)];
        var players = PlayersOf(team) ?? throw new Refusal(ERROR_CODE.GameUserDeckIsInvalid);
        var opponents = For(game.Opponent).StreetTeam()?.Players ?? throw new Refusal(ERROR_CODE.GameOpponentDeckIsInvalid);
        return (
            [.. players.Select(member => DescribeDuellist(User, member))],
            [.. opponents.Select(member => DescribeDuellist(game.Opponent, member!))]);
    }

    /// <summary>
    /// Searching the programme of a minute ago as well keeps an appearance that has just ended. At
    /// 12:00:00 a start at 12:00:50 is accepted, one at 12:01:10 is not.
    /// </summary>
    Appearance FindOnStage(Stadium stadium, Ulid key) =>
        new[] { Now, Now - tolerance }.SelectMany(time => ProgrammeOf(stadium, time))
            .FirstOrDefault(appearance => appearance.Key == key && appearance.Start <= Now + tolerance)
        ?? throw new Refusal(ERROR_CODE.GameOpponentIsNotFound);

    /// <summary>Refuses a rematch unless the user lost and has used a ticket.</summary>
    void CheckMeeting(DuelGame game)
    {
        // No earlier meeting means a first game, and Revenges stays as it was.
        if (Read<DuelHistory>().Find(game.Type, game.Target) is not { } meeting) return;
        if (meeting.LastResult == GAME_RESULT_STATUS.Win || meeting.Revenges >= meeting.Permits) throw new Refusal(ERROR_CODE.GameExistsGameHistory);
        // With Revenges 0 and Permits 1 the game becomes rematch 1. The history still says 0 until
        // NoteMeeting, so a game without a match does not use up the ticket.
        game.Revenges = meeting.Revenges + 1;
    }

    /// <summary>A game counts from its first match on. Until it ends, it is recorded as abandoned.</summary>
    void NoteMeeting(DuelGame game)
    {
        // Interruption is not a win, so an abandoned game still allows a ticket. NoteResult
        // replaces it when the game ends.
        var meeting = Edit<DuelHistory>().Meet(game.Type, game.Target, Now);
        (meeting.Revenges, meeting.LastResult) = (game.Revenges, GAME_RESULT_STATUS.Interruption);
    }

    /// <summary>Whether the opponent in the current match is at least 1.5 times as strong as the user's player.</summary>
    bool IsGiant(DuelGame game)
    {
        var match = game.Matches.Count - 1;
        var own = game.Team[match] is var card && card == default ? StrengthOf(User).Cp : FindFriendPlayer(card)?.Cp;
        // The opponent's team is read now, not as it was when the game started.
        var other = game.Player != 0 ? Master.Players[game.Player].DuelParameter!.Cp : For(game.Opponent).StreetTeam()?.Players![match]!.Cp;
        // 1500 against 1000 is enough, 1499 is not. If either strength is null, the comparison is
        // false.
        return other >= own * 1.5;
    }

    DuelPlayer DescribeDuellist(Ulid user)
    {
        var (profile, name) = (Documents.Read<Profile>(user), Documents.Read<Profile>(user).Name);
        return new()
        {
            PlayerType = user == User ? DUEL_PLAYER_TYPE.User : DUEL_PLAYER_TYPE.OtherUser,
            PlayerKey = user,
            DuelParameter = StrengthOf(user),
            Level = World.Growth.LevelFor(profile.Exp).Level,
            Avatar = profile.Avatar,
            Position = profile.Position,
            PositionRole = RoleOf(profile.Position),
            Dominant = profile.Dominant,
            Names = new() { JA = name, EN = name },
            ShortNames = new() { JA = name, EN = name },
            Gender = profile.Gender,
        };
    }

    DuelPlayer DescribeDuellist(Ulid owner, DeckPlayerDetailValue member)
    {
        // A master id of 0 marks the place in the team where its owner plays in person.
        if (member.PlayerMasterId == 0) return DescribeDuellist(owner);
        var player = Master.DuelPlayerOf(member.PlayerMasterId);
        // Held before DuelParameter is replaced: the colour rates and skills come from the master
        // data, the Cp values from the team member.
        var own = player.DuelParameter!;
        player.PlayerType = owner == User ? DUEL_PLAYER_TYPE.FriendPlayer : DUEL_PLAYER_TYPE.OtherFriendPlayer;
        player.PlayerKey = member.PlayerKey;
        player.Level = member.Level;
        player.DuelParameter = new()
        {
            MaxCp = member.MaxCp,
            Cp = member.Cp,
            RateRed = own.RateRed,
            RateBlue = own.RateBlue,
            RateYellow = own.RateYellow,
            SpecialSkills = own.SpecialSkills,
        };
        return player;
    }
}
