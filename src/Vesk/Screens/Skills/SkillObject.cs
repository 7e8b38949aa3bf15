namespace Vesk;

/// <summary>A special skill in a list: its disc with the ring of what is learned, its name, and a tick when it is learned or in use.</summary>
public sealed class SkillObject : Component
{
    public required SimplePressButtonPane SkillButton { get; init; }
    public required Image Card { get; init; }
    public required Image SkillImage { get; init; }
    public required Label SkillNameText { get; init; }
    public required Image Tick { get; init; }

    /// <param name="share">How much of it is learned, from 0 to 1.</param>
    /// <param name="tick">Null for none.</param>
    public void Setup(POWER_TYPE powerType, MD_SpecialSkillBaseMaster skill, float share, SkillState state = SkillState.Learned, TickState? tick = null)
    {
        SkillImage.Picture = Draw.Skill(skill.SkillType, powerType, skill.Ability, share, state, mark: false);
        SkillNameText.Text = skill.Names.ToLString();
        Card.Picture = state == SkillState.OutOfReach ? Draw.DisabledCard() : Draw.Card();
        Tick.Picture = state == SkillState.OutOfReach ? Draw.Disc(Icons.Lock, Palette.Chalk0, Palette.TextOnLight, 0) : tick is { } kind ? Draw.Tick(kind) : null;
        Tick.Actor.ActiveSelf = Tick.Picture != null;
        SkillButton.Interactable = state != SkillState.OutOfReach;
    }

    /// <summary>The one in use wears a ring.</summary>
    public void SetChosen(bool isChosen) => Card.Picture = Draw.Card(30, isChosen);
}
