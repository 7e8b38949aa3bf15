/*
 * Opens the window for the skill from the duel's training and ends once that window reports that
 * it was closed, or at once without a training.
 */
namespace Vesk.Duel;

/// <summary>A special skill has been learned.</summary>
sealed class SkillAcquireWindow : ResultScreen
{
    protected override async Task Show()
    {
        if (Duel.Training is not { } training) return;
        var closed = new TaskCompletionSource();
        var window = Ui.TrainingAcquireWindow().On(Page).Fill();
        window.Initialize(closed.SetResult);
        window.Setup(training.PowerType, training.Skill, training.IsInUse);
        window.Open();
        await Own(closed.Task);
    }
}
