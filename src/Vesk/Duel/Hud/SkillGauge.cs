namespace Vesk.Duel;

/// <summary>One colour of a side: its special skill, if any, the level of its highest card, and how it fares against the other side.</summary>
public sealed class SkillGauge : Component
{
    const int Steps = 4;

    string skillName = "";
    bool hasSkill;
    Color? frame;

    public required POWER_TYPE Type { get; init; }
    public required bool IsOpponent { get; init; }
    public required Image Plate { get; init; }
    public required Image Mark { get; init; }
    public required Label Name { get; init; }
    public required Image Bar { get; init; }
    public required Image Arrow { get; init; }

    public int Level { get; private set; }

    /// <summary>A single card isn't a stack.</summary>
    public bool IsStacked => Level > 1;

    /// <summary>Thrown now, this colour would bring the special skill.</summary>
    public bool IsSkillReady => hasSkill && Level > Steps;

    /// <summary>What the arrow shows; null if there is none.</summary>
    public SuperiorityType? Weakness { get; private set; }

    public void Setup(DuelPlayerData player, GAME_OFFENSIVE_MODE side)
    {
        var skill = player.CanUseSkill(side, Type) ? player.SpecialParameter.Of(Type) : null;
        (hasSkill, skillName) = (skill != null, skill?.Names.ToLString() ?? "");
        Arrange();
        (Level, Weakness, frame) = (0, null, null);
        ShowLevel();
        ShowWeakness();
        ShowFrame();
    }

    /// <param name="level">Of the highest card.</param>
    public void Set(int level)
    {
        if (level == Level) return;
        Level = level;
        ShowLevel();
    }

    /// <summary>Points the arrow up if this colour beats the other, down if it loses; null hides the arrow.</summary>
    public void SetWeakness(SuperiorityType? against)
    {
        if (against == Weakness) return;
        Weakness = against;
        ShowWeakness();
    }

    /// <param name="color">Null for none.</param>
    public void SetFrame(Color? color)
    {
        if (color == frame) return;
        frame = color;
        ShowFrame();
    }

    void ShowLevel()
    {
        Name.Text = IsSkillReady ? GameText.GetText("Label_Duel_SkillReady") : skillName;
        Name.Color = IsSkillReady ? Palette.Gold400 : Palette.TextOnDark;
        Bar.Picture = Draw.Steps(Math.Clamp(Level - 1, 0, Steps), Steps, Palette.Energy(Type).Base, IsOpponent);
    }

    void ShowWeakness()
    {
        Arrow.Actor.ActiveSelf = Weakness != null;
        if (Weakness is { } compared) Arrow.Picture = Draw.Compared(SuperiorityType.Even - compared, onDark: true);
    }

    void ShowFrame()
    {
        Plate.Picture = frame is { } edge ? Draw.Plate(Palette.Ink800, 14, 4, shadow: false, edge) : Draw.Chip(shadow: false);
        Plate.Alpha = frame == null ? 0.8f : 1;
    }

    /// <summary>Leaves out the name if there is no skill, to cover less of the game.</summary>
    void Arrange()
    {
        var (corner, sign) = IsOpponent ? (Corner.TopRight, -1) : (Corner.TopLeft, 1);
        var (near, far) = IsOpponent ? (Corner.Right, Corner.Left) : (Corner.Left, Corner.Right);
        Name.Actor.ActiveSelf = hasSkill;
        if (hasSkill)
        {
            this.Pin(corner, 0, 0, 356, 70);
            Mark.Pin(near, 18 * sign, 0, 34, 34);
            Bar.Pin(near, 66 * sign, -20, 236, 9);
            Arrow.Pin(far, -16 * sign, 0, 32, 32);
        }
        else
        {
            this.Pin(corner, 0, 0, 190, 48);
            Mark.Pin(near, 15 * sign, 0, 28, 28);
            Bar.Pin(near, 52 * sign, 0, 90, 10);
            Arrow.Pin(far, -13 * sign, 0, 30, 30);
        }
    }
}
