/*
 * Connects a learned skill to a WonPage. Setup prepares the picture and texts, and Open only hands
 * them over, so Setup has to come first. Awake makes the background and the close button both lead
 * to Close.
 */
namespace Vesk;

/// <summary>Shows a special skill that the user has just learned.</summary>
public sealed class TrainingAcquireWindow : Component
{
    Action? onCloseCallback;
    Picture? skill;
    string name = "", text = "";

    public required WonPage Page { get; init; }

    public void Initialize(Action onClose) => onCloseCallback = onClose;

    /// <param name="isInUse">Whether the user plays with it from now on.</param>
    public void Setup(POWER_TYPE power, MD_SpecialSkillBaseMaster skillBase, bool isInUse = false)
    {
        skill = Draw.Skill(skillBase.SkillType, power, skillBase.Ability, 1);
        name = skillBase.Names.ToLString();
        text = GameText.GetText("TrainingMiniGame_SkillGet", name);
        if (isInUse) text += "\n" + GameText.GetText("Label_Training_InUse");
    }

    public void Open() => Page.Open(skill, name, text);

    public void Close()
    {
        // A press while the panel isn't open ends here, so it doesn't invoke the callback.
        if (!Page.Panel.IsOpen()) return;
        // Started but not awaited: the callback runs without waiting for the page to finish
        // closing.
        Page.Run(Page.Close);
        onCloseCallback?.Invoke();
    }

    protected override void Awake() => Page.BgButton.OnReactionComplete = Page.CloseButton.OnReactionComplete = _ => Close();
}
