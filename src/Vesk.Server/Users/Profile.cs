namespace Vesk.Server;

/// <summary>Who a user is. Users exist once they have a profile.</summary>
sealed class Profile
{
    /// <summary>The user's short number.</summary>
    public long Id { get; set; }

    public string Name { get; set; } = "";
    public GENDER_ID Gender { get; set; }
    public DOMINANT_ID Dominant { get; set; }
    public POSITION_ID Position { get; set; }
    public long SupportTeam { get; set; }
    public Ulid HomeStadium { get; set; }
    public UserAvatarIDValue? AvatarChoice { get; set; }
    public AvatarValue? Avatar { get; set; }
    public int Exp { get; set; }
    public TUTORIAL_STATE Tutorial { get; set; }

    /// <summary>Whether the server controls this user.</summary>
    public bool IsComputer { get; set; }

    public DateTime Created { get; set; }
}
