namespace Vesk;

/// <summary>Something that the user does in his own way. Only he sees it, so this device remembers it and no server.</summary>
public sealed class OwnMotions
{
    readonly string key;
    readonly string kind;

    OwnMotions(string key, string kind, params IReadOnlyList<OwnMotion> all) => (this.key, this.kind, All) = (key, kind, all);

    /// <summary>How he celebrates goals; called as films and avatars call it.</summary>
    public static OwnMotions GoalDances { get; } = new("UserInfo.GoalPerformance", "GoalDance",
        new("02", "PunchUp"), new("03", "KneeSlide"), new("04", "Airplane"), new("05", "ArmsWide"));

    /// <summary>How he stands on his own page. Who is at ease has the ball there and moves.</summary>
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
