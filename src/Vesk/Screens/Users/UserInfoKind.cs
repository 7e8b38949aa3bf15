namespace Vesk;

public enum UserInfoKind
{
    /// <summary>The user's own: skills, award and club lead to where they are changed.</summary>
    Own,

    /// <summary>The user's own before a game, where only the skills can be changed.</summary>
    OwnSkills,
    Other,

    /// <summary>With less of the figure, since a list follows.</summary>
    OverList
}
