namespace Vesk.Team;

/// <summary>What the user has learned of one colour or begun to, and below it the ranks in which there is nothing yet.</summary>
sealed class OwnSkills : SkillColumn
{
    public required Actor Cards { get; init; }

    /// <summary>From D to SSS, and over them what they are.</summary>
    public required IReadOnlyList<Image> Ranks { get; init; }
    public required Actor Heading { get; init; }

    /// <summary>Stands in place of the skills while there are none.</summary>
    public required NoSkills Nothing { get; init; }

    /// <summary>The one that the user's footballer plays with.</summary>
    public SkillData? Equipped => Skills.FirstOrDefault(skill => skill.IsEquipped);

    public static OwnSkills Build(POWER_TYPE power)
    {
        var list = Ui.List(16, 36);
        var content = list.Content.Actor;
        content.Get<VerticalLayout>()!.Padding = new(36, 44, 36, 60);
        var nothing = NoSkills.Build().On(content);
        var cards = Actor.WithRect("Cards").On(content);
        cards.Add(new VerticalLayout { Spacing = 16, StretchesChildren = true, FitsHeight = true });
        var heading = Actor.WithRect("Heading", rect => rect.SizeDelta = new(1008, 84)).On(content);
        Ui.Section(GameText.GetText("Label_Common_Rank")).On(heading).Pin(Corner.Left, 0, 0, 340);
        Ui.Text(TextStyles.Caption.Right().InOneLine() with { Size = 32 }, GameText.GetText("Skill_Has_NoSkill"), Palette.TextOnLightSecond).On(heading).Pin(Corner.Right, -8, 0, 640, 64);
        var ranks = new Image[(int)ABILITY_ID.MAX];
        for (var i = 0; i < ranks.Length; i++) ranks[i] = Ui.Picture(Draw.EmptyRank(ABILITY_ID.D + (short)i));
        Ui.Grid(237, 206, 20, 4, ranks).On(content);
        return list.Actor.Add(new OwnSkills { PowerType = power, List = list, Cards = cards, Ranks = ranks, Heading = heading, Nothing = nothing });
    }

    /// <summary>Those at the end come first.</summary>
    public void TurnOrder()
    {
        foreach (var parts in new[] { Cards, Ranks[0].Actor.Parent! })
            foreach (var part in parts.Children.Reverse().ToArray()) part.SiblingIndex = parts.Children.Count - 1;
    }

    /// <summary>The user plays with it from now on.</summary>
    public void Celebrate(SkillData skill) => CellOf(skill).Tick.Transform.PunchScale(new(0.4f), 0.4);

    protected override SkillObject Place(SkillData skill)
    {
        Ranks[skill.Rank - ABILITY_ID.D].Actor.ActiveSelf = false;
        return Ui.SkillCard().On(Cards);
    }

    protected override void Arrange()
    {
        var hasSome = Skills.Any();
        (Cards.ActiveSelf, Heading.ActiveSelf, Nothing.Actor.ActiveSelf) = (hasSome, hasSome, !hasSome);
    }

    /// <summary>Only what is learned can be played with.</summary>
    protected override void Look(SkillObject cell, SkillData skill)
    {
        cell.Setup(skill.PowerType, skill.BaseMaster, skill.Share, skill.IsLearned ? SkillState.Learned : SkillState.Learning);
        cell.SkillButton.Interactable = skill.IsLearned;
        if (skill.IsEquipped) cell.SetInUse();
        if (!skill.IsLearned) cell.ShowPoints(skill.Training.TrainingPoint, skill.Training.NeedTrainingPoint);
    }
}
