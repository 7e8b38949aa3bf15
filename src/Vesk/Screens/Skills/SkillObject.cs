namespace Vesk;

/// <summary>A special skill in a list: its disc with the ring of what is learned, its name, and a tick when it is learned or in use.</summary>
public sealed class SkillObject : Component
{
    public required SimplePressButtonPane SkillButton { get; init; }
    public required Image Card { get; init; }
    public required Image SkillImage { get; init; }
    public required Label SkillNameText { get; init; }

    /// <summary>How far it has been learned, or what unlocks it.</summary>
    public required Label Points { get; init; }

    public required Image Tick { get; init; }

    /// <summary>Its description, where there is room.</summary>
    public Label? Sentence { get; init; }

    public SkillState State { get; private set; }

    /// <param name="share">How much of it is learned, from 0 to 1.</param>
    /// <param name="tick">Null for none.</param>
    public void Setup(POWER_TYPE powerType, MD_SpecialSkillBaseMaster skill, float share, SkillState state = SkillState.Learned, TickState? tick = null)
    {
        State = state;
        SkillImage.Picture = Draw.Skill(skill.SkillType, powerType, skill.Ability, share, state, mark: false);
        SkillNameText.Text = skill.Names.ToLString();
        SkillNameText.Color = state == SkillState.OutOfReach ? Palette.TextDisabled : Palette.TextOnLight;
        Sentence?.Text = skill.Descriptions.ToLString();
        Card.Picture = state == SkillState.OutOfReach ? Draw.DisabledCard() : Draw.Card();
        Tick.Picture = state == SkillState.OutOfReach ? Draw.Disc(Icons.Lock, Palette.Chalk0, Palette.TextOnLight, 0) : tick is { } kind ? Draw.Tick(kind) : null;
        Tick.Actor.ActiveSelf = Tick.Picture != null;
        Points.Text = "";
    }

    public void ShowPoints(int points, int needed) => Points.Text = $"<color=#{Palette.TextOnLightAccent.ToHex()}>{points.Show()}</color> / {needed.Show()}";

    /// <summary>Marks the skill in use with a ring.</summary>
    public void SetInUse()
    {
        Card.Picture = Draw.Card(30, chosen: true);
        Tick.Picture = Draw.Disc(Icons.Check, Palette.Turf500, Palette.TextOnTurf, 0);
        Tick.Actor.ActiveSelf = true;
    }
}
