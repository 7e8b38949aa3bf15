namespace Vesk;

/// <summary>
/// Motions that users choose for their own figure. Nobody else sees them, so the choice is kept on this device and not on a
/// server.
/// </summary>
public sealed class OwnMotions
{
    readonly string key;
    readonly string kind;

    OwnMotions(string key, string kind, params IReadOnlyList<OwnMotion> all) => (this.key, this.kind, All) = (key, kind, all);

    /// <summary>How the user celebrates goals; named as in films and avatars.</summary>
    public static OwnMotions GoalDances { get; } = new("UserInfo.GoalPerformance", "GoalDance",
        new("02", "PunchUp"), new("03", "KneeSlide"), new("04", "Airplane"), new("05", "ArmsWide"));

    /// <summary>How the user's figure stands on their page. Only at ease does it play with the ball.</summary>
    public static OwnMotions Poses { get; } = new("UserInfo.Pose", "Pose",
        new("Ease", "Idle"), new("Hip", "StandHip"), new("Arms", "FoldArm"), new("Crest", "StandCrest"), new("Proud", "StandProud"));

    public IReadOnlyList<OwnMotion> All { get; }

    public OwnMotion Chosen
    {
        get => All.FirstOrDefault(motion => motion.Name == LocalSaveDataManager.LoadString(key)) ?? All[0];
        set => LocalSaveDataManager.SaveValue(key, value.Name);
    }

    public string LabelOf(OwnMotion motion) => GameText.GetText($"Label_{kind}_{motion.Name}");
}

/// <param name="Motion">What the body does.</param>
public sealed record OwnMotion(string Name, string Motion);
