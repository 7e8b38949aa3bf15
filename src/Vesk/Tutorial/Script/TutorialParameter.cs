namespace Vesk.Tutorial;

/// <summary>One bubble of the guide.</summary>
sealed class TutorialParameter : LocalizeTextParam
{
    /// <summary>What a tap begins; empty if it only leads on.</summary>
    public string Hook { get; init; } = "";

    /// <summary>A <see cref="GuidePose"/>; empty if he stays as he is.</summary>
    public string Pose { get; init; } = "";

    /// <summary>A player who comes back later resumes after this row.</summary>
    public bool Save { get; init; }
}
