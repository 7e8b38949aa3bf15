namespace Vesk.Server;

/// <content>What other features need to know about users.</content>
sealed partial class GameCall
{
    public bool UserExists(Ulid user) => Documents.Has<Profile>(user);

    public bool IsOnline(Ulid user) => World.Clients.IsConnected(user) || Documents.Read<Presence>(user).IsHere(Now);

    /// <summary>Creates any kind of user record, with the members that all of them share.</summary>
    public T Describe<T>(Ulid user)
        where T : UserBase, new()
    {
        var profile = Documents.Read<Profile>(user);
        var emblem = World.Awards.All.Find(Documents.Read<Emblems>(user).Shown);
        return new T
        {
            Key = user,
            Id = profile.Id,
            Name = profile.Name,
            Gender = profile.Gender,
            Avatar = profile.Avatar,
            Thumbnail = DescribeThumbnail(user),
            SupportTeamId = ClubOf(user),
            Emblem = emblem?.Name,
            EmblemRank = emblem?.Rank ?? EMBLEM_RANK.None,
            Level = World.Growth.LevelFor(profile.Exp).Level,
        };
    }

    /// <summary>The club that a user supports, as the calling user sees it: some computer-controlled users support the caller's club.</summary>
    long ClubOf(Ulid user)
    {
        var (profile, own) = (Documents.Read<Profile>(user), Read<Profile>().SupportTeam);
        return profile.IsComputer && own != 0 && World.Bots.FansOf(own).Contains(user) ? own : profile.SupportTeam;
    }

    /// <summary>A user's own strength in a duel.</summary>
    public DuelParameter StrengthOf(Ulid user) => new()
    {
        Cp = World.Growth.LevelFor(Documents.Read<Profile>(user).Exp).Cp,
        MaxCp = World.Growth.UserLevels[^1].Cp,

        // Users favour no colour; clients count in whole numbers.
        RateRed = 34,
        RateBlue = 33,
        RateYellow = 33,
        SpecialSkills = For(user).EquippedSkills(),
    };

    /// <summary>Gives the calling user experience, and returns their status before and after.</summary>
    public (LevelStatusValue Before, LevelStatusValue After) GainExp(int points)
    {
        var profile = Edit<Profile>();
        var before = World.Growth.StatusFor(profile.Exp);
        profile.Exp += points;
        var after = World.Growth.StatusFor(profile.Exp);
        if (after.Level > before.Level)
        {
            Count(Deed.UserLevel, after.Level);
            Edit<FormerLevels>().Add(before.Level, Now);
        }

        return (before, after);
    }
}
