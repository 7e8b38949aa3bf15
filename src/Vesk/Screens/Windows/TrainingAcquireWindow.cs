namespace Vesk;

/// <summary>Shows a special skill that the user has just learned.</summary>
public sealed class TrainingAcquireWindow : Component
{
    Action? onCloseCallback;
    Picture? skill;
    string name = "";

    public required WonPage Page { get; init; }

    public void Initialize(Action onClose) => onCloseCallback = onClose;

    public void Setup(POWER_TYPE power, MD_SpecialSkillBaseMaster skillBase)
    {
        skill = Draw.Skill(skillBase.SkillType, power, skillBase.Ability, 1);
        name = skillBase.Names.ToLString();
    }

    public void Open() => Page.Open(skill, name, GameText.GetText("TrainingMiniGame_SkillGet", name));

    public void Close()
    {
        if (!Page.Panel.IsOpen()) return;
        Page.Run(Page.Close);
        onCloseCallback?.Invoke();
    }

    protected override void Awake() => Page.BgButton.OnReactionComplete = Page.CloseButton.OnReactionComplete = _ => Close();
}
