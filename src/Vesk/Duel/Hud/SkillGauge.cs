namespace Vesk.Duel;

/// <summary>One colour of a side: its special skill, how high the best card is stacked, and how it stands against the other side's best.</summary>
public sealed class SkillGauge : Component
{
    const int Steps = 4;

    string skillName = "";
    bool hasSkill;

    public required POWER_TYPE Type { get; init; }
    public required bool IsOpponent { get; init; }
    public required Image Plate { get; init; }
    public required Label Name { get; init; }
    public required Image Bar { get; init; }
    public required Image Arrow { get; init; }

    public int Level { get; private set; }
    /// <summary>Thrown now, this colour would bring the special skill.</summary>
    public bool IsSkillReady => hasSkill && Level > Steps;

    public void Setup(DuelPlayerData player, GAME_OFFENSIVE_MODE side)
    {
        var skill = player.SpecialParameter.HaveSpecialSkillFD(side, Type) ? player.SpecialParameter.Of(Type) : null;
        (hasSkill, skillName) = (skill != null, skill?.Names.ToLString() ?? GameText.GetText("Word_SpecialSkillNone"));
        Name.Alpha = hasSkill ? 1 : 0.6f;
        Set(0);
        SetWeakness(null);
    }

    /// <param name="level">Of the highest card; the first one doesn't count yet.</param>
    public void Set(int level)
    {
        Level = level;
        Name.Text = IsSkillReady ? GameText.GetText("Label_Duel_SkillReady") : skillName;
        Name.Color = IsSkillReady ? Palette.Gold400 : Palette.TextOnDark;
        Bar.Picture = Draw.Steps(Math.Clamp(level - 1, 0, Steps), Steps, Palette.Energy(Type).Base, IsOpponent);
    }

    public void SetLeading(bool isLeading)
    {
        Plate.Picture = isLeading ? Draw.Plate(Palette.Ink800, 16, 3, shadow: false) : Draw.Chip(shadow: false);
        Plate.Alpha = isLeading ? 1 : 0.8f;
    }

    /// <summary>Up if it beats the other side's best colour, down if it loses to it; null while that has none.</summary>
    public void SetWeakness(SuperiorityType? against)
    {
        Arrow.Actor.ActiveSelf = against != null;
        if (against is { } compared) Arrow.Picture = Draw.Compared(SuperiorityType.Even - compared);
    }
}
