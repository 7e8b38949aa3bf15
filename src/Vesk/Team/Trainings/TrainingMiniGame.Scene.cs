/*
 * Builds the window of the mini game and shows the pages that follow its last pass. ShowResult
 * plays the report, waits for the close button and, if the position is finished, goes on to
 * Celebrate, which waits for a press of its own. Both put their pages under Results and leave them
 * there; Close destroys them once the window has gone.
 */
namespace Vesk.Team;

/// <content>How it looks, and the page at its end.</content>
sealed partial class TrainingMiniGame
{
    public static TrainingMiniGame Build()
    {
        var frame = Ui.MenuFrame("").Upright();
        // The frame's own sheet picture is taken away, as the ground made below fills the window
        // instead.
        frame.Sheet.Get<Image>()!.Picture = null;
        var field = PassField.Build().On(frame).Pin(Corner.Top, 0, -318);
        var plate = Ui.Picture(Draw.Plate(Palette.Chalk0)).On(frame).Pin(Corner.Top, 0, -206, 420, 88);
        // Starts empty, since Play writes the passes still to come before each one.
        var count = Ui.Text(TextStyles.ButtonM.InOneLine(), "").On(plate).Fill(24, 0, 24);
        Ui.Text(TextStyles.Body.Centered().InOneLine(), GameText.GetText("Label_Position_Explain"), Palette.TextOnDark).On(frame).Pin(Corner.Bottom, 0, 50, 1000, 60);
        var results = Ui.Group("Results");
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        // The ground goes in before the frame, and Results after both, so that a result page comes
        // last in the window.
        var window = Ui.Panel("TrainingMiniGame", PanelMotion.Fade, ground.Actor, frame.Actor, results);
        return window.Actor.Add(new TrainingMiniGame { Window = window, Frame = frame, Count = count, Field = field, Results = results });
    }

    /// <summary>Completes when the user has seen all of it.</summary>
    public async Task ShowResult(PositionTrainingStatusValue training, IReadOnlyList<TIMING_TYPE> grades, EndPositionTrainingResponse end)
    {
        var page = Ui.Group("Result").On(Results);
        var steps = new SkippableSteps(this);
        ResultPages.Background(page, isWon: true, y: 450);
        // A press on this pane skips the steps of the report. It is silent, as its sound name is
        // empty.
        page.Add(new SimplePressButtonPane { SEName = "" }).OnReactionComplete = _ => steps.Skip();
        var column = ResultPages.Column(page);
        var letters = LocalPositionUtility.GetPositionName(training.Position);
        // The points go in as before, after and needed. Without points in the response, before and
        // after are the same and the report shows no gain; without earned points it gets an empty
        // record.
        await new TrainingReport(column, steps).Show(isSuccess: true, LocalPositionUtility.GetPositionWord(training.Position), share => Draw.PositionInTraining(training.Position, letters, share), rank: null,
            (training.TrainingPoint, end.TrainingPoint?.TrainingPoint ?? training.TrainingPoint, training.NeedTrainingPoint),
            [.. grades.Select((grade, i) => (GameText.GetText("Label_Position_Pass", i + 1), grade))], end.EarnedPoint ?? new(), hasPosition: false);
        var close = Ui.Button(ButtonKind.Primary, ButtonSize.Large, SystemText.GetText("Close")).On(column).Pin(Corner.Bottom, 0, 48, 992, 124);
        close.Actor.Add(new KeyRole(KeyMeaning.Leave));
        var closed = new TaskCompletionSource();
        // TrySetResult lets a second press pass without an exception, which SetResult would throw.
        close.OnReactionComplete = _ => closed.TrySetResult();
        await Own(closed.Task);
        if (end.IsFinished) await Celebrate(training.Position, letters);
    }

    /// <summary>
    /// Passes a share of 1, the full picture, whatever the points say: the caller has already
    /// checked that the position is finished.
    /// </summary>
    async Task Celebrate(POSITION_ID position, string letters)
    {
        var won = Ui.NewPosition().On(Results).Fill();
        var name = LocalPositionUtility.GetPositionWord(position);
        won.Open(Draw.PositionInTraining(position, letters, 1), name, GameText.GetText("Label_Position_Learned", letters));
        var closed = new TaskCompletionSource();
        won.BgButton.OnReactionComplete = won.CloseButton.OnReactionComplete = _ => closed.TrySetResult();
        await Own(closed.Task);
    }
}
