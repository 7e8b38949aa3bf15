using System.Numerics;

namespace Vesk.Team;

/// <summary>Passes into space: the user has to be there when the ball comes. It lies over the board and ends with a grade for each pass.</summary>
sealed partial class TrainingMiniGame : Component
{
    const int Passes = 6;
    const double Pause = 0.6, GradeSeconds = 0.7;

    /// <summary>How long the first ball is on its way, and how much less each next one.</summary>
    const double FirstSeconds = 1.7, Sooner = 0.12;

    const double Perfect = 0.06, Great = 0.12, Good = 0.22;

    /// <summary>Around the position's own place: users who know their position know where to look.</summary>
    static readonly Vector2[] ways = [new(0, -260), new(260, -130), new(260, 130), new(0, 260), new(-260, 130), new(-260, -130)];

    bool isPlaying, wantsToLeave;

    public required TweenableUI Window { get; init; }
    public required MenuFrame Frame { get; init; }
    public required Label Count { get; init; }
    public required PassField Field { get; init; }

    /// <summary>For the page at the end.</summary>
    public required Actor Results { get; init; }

    /// <summary>At most 18.</summary>
    public static int PointsOf(IEnumerable<TIMING_TYPE> grades) => grades.Sum(static grade => grade switch
    {
        TIMING_TYPE.Perfect => 3,
        TIMING_TYPE.Great => 2,
        TIMING_TYPE.Good => 1,
        _ => 0
    });

    /// <returns>A grade for each pass; those that the user didn't wait for are bad.</returns>
    public async Task<IReadOnlyList<TIMING_TYPE>> Play(POSITION_ID position)
    {
        var letters = LocalPositionUtility.GetPositionName(position);
        Frame.Title.Text = GameText.GetText("Label_Position_Training", letters);
        Field.Prepare(Draw.PositionDisc(position, letters));
        wantsToLeave = false;
        Window.Open();
        await Own(Window.Ended);

        isPlaying = true;
        var home = PositionBoard.Places[position] with { Y = PositionBoard.Places[position].Y * PassField.Height / PositionBoard.Height };
        var spaces = ways.Select(way => PassField.Inside(home + way)).ToArray();
        Random.Shared.Shuffle(spaces);
        var grades = new List<TIMING_TYPE>();
        while (grades.Count < Passes)
        {
            Count.Text = GameText.GetText("TrainingMiniGame_ShootCount", Passes - grades.Count);
            await Seconds(Pause);
            if (await Pass(spaces[grades.Count], FirstSeconds - Sooner * grades.Count) is { } grade) grades.Add(grade);
            else if (await Own(Dialogs.Instance!.Ask(GameText.GetText("Label_Position_Leave"), asker: this))) break;
            else wantsToLeave = false;
        }
        isPlaying = false;
        while (grades.Count < Passes) grades.Add(TIMING_TYPE.Bad);
        return grades;
    }

    public async Task Close()
    {
        Window.Close();
        await Own(Window.Ended);
        foreach (var page in Results.Children.ToArray()) page.Destroy();
    }

    protected override void Awake() => Frame.Close.OnReactionComplete = _ => wantsToLeave = isPlaying;

    /// <summary>The ball waits while the window is minimised.</summary>
    protected override void OnPause(bool paused) => Time.Scale = paused && isPlaying ? 0 : 1;

    protected override void OnDestroy() => Time.Scale = 1;

    /// <summary>Judged by the frame that the user saw. A ball that nobody touches is lost a moment after it arrives.</summary>
    /// <returns>Null if the user wants to leave instead.</returns>
    async Task<TIMING_TYPE?> Pass(Vector2 space, double seconds)
    {
        Field.Begin(space);
        var time = 0d;
        while (!Field.IsTouched && time < seconds + Good)
        {
            if (wantsToLeave)
            {
                Field.Clear();
                return null;
            }
            Field.Show((float)(time / seconds));
            await NextFrame();
            time += Math.Min(Time.Delta, 1 / 30d);
        }
        var grade = Math.Abs(time - seconds) switch
        {
            _ when !Field.IsTouched => TIMING_TYPE.Bad,
            <= Perfect => TIMING_TYPE.Perfect,
            <= Great => TIMING_TYPE.Great,
            <= Good => TIMING_TYPE.Good,
            _ => TIMING_TYPE.Bad
        };
        Field.Judge(grade);
        await Seconds(GradeSeconds);
        Field.Clear();
        return grade;
    }
}
