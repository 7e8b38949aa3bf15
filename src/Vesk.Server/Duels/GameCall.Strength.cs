namespace Vesk.Server;

/// <content>What users and their teams can do.</content>
sealed partial class GameCall
{
    /// <summary>The skills that the user has equipped, at most one per colour.</summary>
    PlayerSpecialSkillValue[] EquippedSkills() =>
        [.. Read<Abilities>().Equipped.Select(skill => new PlayerSpecialSkillValue { Type = skill.Key, Id = skill.Value })];

    /// <summary>The active street team as others see it, or null if there is none that can play.</summary>
    DeckDetailValue? StreetTeam()
    {
        if (Read<Teams>().Street.Find(team => team.IsActive) is not { } team || PlayersOf(team) is not { } players) return null;
        return new()
        {
            DeckKey = team.Key,
            DeckType = DECK_TYPE.Challenger,
            DeckName = team.Name,
            CreateTime = team.Created,
            ActiveDeck = true,
            Players = players,
        };
    }

    /// <summary>Null if a member is gone. Such a team can't play until the user has filled the gap.</summary>
    DeckPlayerDetailValue[]? PlayersOf(Teams.Team team)
    {
        var players = team.Members.Select(DescribeMember).OfType<DeckPlayerDetailValue>().ToArray();
        return players.Length == team.Members.Count ? players : null;
    }

    DeckPlayerDetailValue? DescribeMember(Teams.Member member)
    {
        if (member.Type == DUEL_PLAYER_TYPE.User)
        {
            var own = StrengthOf(User);
            return new()
            {
                PlayerType = member.Type,
                PlayerKey = member.Key,
                MaxCp = own.MaxCp,
                Cp = own.Cp,
                Level = World.Growth.LevelFor(Read<Profile>().Exp).Level,
            };
        }

        return FindFriendPlayer(member.Key) is not { } card ? null : new()
        {
            PlayerType = member.Type,
            PlayerKey = member.Key,
            MaxCp = card.MaxCp,
            Cp = card.Cp,
            PlayerMasterId = card.MasterId,
            Level = card.BondsLevel,
        };
    }

    /// <summary>Creates a new user's first street team from the user and two friend players.</summary>
    void CreateStreetTeam()
    {
        var friends = FriendPlayers().DistinctBy(card => Master.Players[card.MasterId].BaseId).Take(2).ToArray();
        var teams = Edit<Teams>().Street;
        if (teams.Count > 0 || friends.Length < 2) return;
        AddTeam(teams, DECK_TYPE.Challenger).Members =
        [
            new(DUEL_PLAYER_TYPE.FriendPlayer, friends[0].FriendKey),
            new(DUEL_PLAYER_TYPE.User, User),
            new(DUEL_PLAYER_TYPE.FriendPlayer, friends[1].FriendKey),
        ];
    }

    /// <summary>Whether the user may play in this position.</summary>
    bool HasLearned(POSITION_ID position) => Read<Abilities>().Positions.Contains(position);

    void LearnPosition(POSITION_ID position)
    {
        var positions = Edit<Abilities>().Positions;
        if (!positions.Contains(position)) positions.Add(position);
        Count(Deed.Positions, positions.Count);
    }
}
