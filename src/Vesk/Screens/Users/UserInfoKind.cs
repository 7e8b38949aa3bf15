namespace Vesk;

public enum UserInfoKind
{
    /// <summary>The user's own: skills, award and club lead to where they are changed.</summary>
    Own,
    Other,

    /// <summary>With less of the figure, since a list follows.</summary>
    OverList
}
