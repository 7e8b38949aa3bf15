namespace Vesk.Server;

/// <content>What other features need to know of users.</content>
internal sealed partial class GameCall
{
    public bool UserExists(Ulid user) => Documents.Has<Profile>(user);

    /// <summary>A record of any kind that tells who a user is, with those members filled.</summary>
    public T Describe<T>(Ulid user)
        where T : UserBase, new()
    {
        var profile = Documents.Read<Profile>(user);
        return new T
        {
            Key = user,
            Id = profile.Id,
            Name = profile.Name,
            Gender = profile.Gender,
            Avatar = profile.Avatar,
            SupportTeamId = profile.SupportTeam,
            Level = World.Growth.LevelFor(profile.Exp).Level,
        };
    }

    /// <summary>Gives the asking user experience and what a new level brings.</summary>
    public void GainExp(int points) => Edit<Profile>().Exp += points;
}
