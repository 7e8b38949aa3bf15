/*
 * Stacks four blocks into one dialog: the skill with its progress, the ticket beside the
 * positions, the skills to learn first, and the candy stepper. AskForTraining creates them, ties
 * the start button to the ticket count and lets the stage wait for an answer. No training is
 * started here; the caller gets the number of candies and acts on it.
 */
namespace Vesk.Team;

/// <summary>Says what the training of a skill takes and asks whether it shall begin.</summary>
static class BeginTraningWindow
{
    /// <summary>
    /// Ticket, gap and positions fill the dialog's width exactly, so the positions get what 330 +
    /// 16 = 346 leaves.
    /// </summary>
    const float TicketWidth = 330, Gap = 16, PositionWidth = DialogParts.Width - TicketWidth - Gap;

    /// <param name="limit">The most candies that the user can add.</param>
    /// <returns>How many candies the user adds; null if they go back.</returns>
    public static Task<int?> AskForTraining(this DialogStage stage, SkillData skill, IEnumerable<SkillData> all, int limit) => stage.Ask<int?>(null, answer =>
    {
        var needs = Needs(skill);
        var candies = AssistTrainingItem.Build(limit);
        // The count is read at the press, not when the dialog is built. 0 is a real answer, a
        // training without candies, while null means going back.
        var start = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Training_Start"), () => answer(candies.Count.Value));
        // Disabled without enough tickets, whatever number of candies is chosen.
        start.Face().SetEnabled(needs.Ticket.IsEnough);
        var content = DialogParts.Stack(20, Head(skill), needs.Row, First(skill, all), candies.Actor);
        return Ui.PlainDialog("", content, DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(null)), start);
    });

    static Actor Head(SkillData skill)
    {
        var head = Actor.WithRect("Head", rect => rect.SizeDelta = new(DialogParts.Width, 272));
        var (master, training) = (skill.BaseMaster, skill.Training);
        Ui.Picture(Draw.Skill(master.SkillType, skill.PowerType, master.Ability, skill.Share, SkillState.Learning)).On(head).Pin(Corner.Left, 0, 0, 266, 266);
        Ui.Picture(Draw.Rank(skill.Rank)).On(head).At(304, 8);
        Ui.Text(TextStyles.Heading.Left().InOneLine(), master.Names.ToLString()).On(head).At(304, 80, DialogParts.Width - 304, 80);
        Ui.Gauge(training.TrainingPoint, training.NeedTrainingPoint, GameText.GetText("Label_Training_Points")).On(head).At(304, 172, DialogParts.Width - 304, 80);
        return head;
    }

    /// <summary>High enough for all positions that can learn the skill.</summary>
    static (Actor Row, SpecialSkillTrainingItem Ticket) Needs(SkillData skill)
    {
        var positions = Ui.PrerequisitePositions(skill.BaseMaster.PositionFlag);
        var ticket = SpecialSkillTrainingItem.Build(GameText.GetText("Label_Training_Ticket"), skill.Training.TicketId, skill.Training.TicketNumber, TicketWidth);
        // Counts four positions to a row of 64, below 94 for the rest of the card: 5 positions
        // need two rows, 94 + 2 * 64 = 222. Dividing by 4f keeps the fraction that Ceiling rounds
        // up. The ticket's own height wins if it is larger.
        var height = MathF.Max(ticket.Rect.Height, 94 + MathF.Ceiling(positions.Children.Count / 4f) * 64);
        var row = Actor.WithRect("Needs", rect => rect.SizeDelta = new(DialogParts.Width, height));
        // Ticket and positions both get the common height, so that they end level.
        ticket.On(row).Pin(Corner.Left, 0, 0, TicketWidth, height);
        var card = Ui.Picture(Draw.Strip()).On(row).Pin(Corner.Right, 0, 0, PositionWidth, height);
        Ui.Text(TextStyles.Caption.InOneLine(), GameText.GetText("Label_Training_For"), Palette.TextOnLightSecond).On(card).Across(18, 44, 26);
        positions.On(card).Fill(13, 70);
        return (row, ticket);
    }

    /// <summary>What has to be learned first. Takes up no room if there is nothing.</summary>
    static Actor First(SkillData skill, IEnumerable<SkillData> all)
    {
        var strip = Ui.Picture(Draw.Strip()).Actor;
        strip.Add(new VerticalLayout { Padding = new(0, 18), StretchesChildren = true, FitsHeight = true });
        var caption = Actor.WithRect("Caption", rect => rect.SizeDelta = new(DialogParts.Width, 44)).On(strip);
        Ui.Text(TextStyles.Caption.InOneLine(), GameText.GetText("Label_Training_First"), Palette.TextOnLightSecond).On(caption).Fill(26);
        // With no list of prerequisites the comparison is null == true, which is false, so no
        // skill matches.
        foreach (var first in all.Where(other => skill.Training.Prerequisites?.Contains(other.Id) == true))
            Ui.PrerequisiteSkill().On(strip).Setup(first.PowerType, first.BaseMaster, first.Share);
        // The caption is already a child, so a count of 1 means that no prerequisite was added,
        // and the strip is hidden.
        strip.ActiveSelf = strip.Children.Count > 1;
        return strip;
    }
}
