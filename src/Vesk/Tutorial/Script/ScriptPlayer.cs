using System.Globalization;

namespace Vesk.Tutorial;

/// <summary>
/// Lets the guide speak, one row per tap. What a hook starts has to continue the script itself, with <see cref="NextTalk"/>; it
/// can also wait for taps with <see cref="Read"/>.
/// </summary>
sealed class ScriptPlayer : Component
{
    /// <summary>In seconds: a row can't be tapped away sooner.</summary>
    const double ShortestLook = 0.25;

    TaskCompletionSource? read;
    double shownAt;
    bool isBegun;

    public required TutorialText Script { get; init; }

    /// <summary>With the guide.</summary>
    public required SpeechFrame Big { get; init; }

    /// <summary>Over a stadium and in duels.</summary>
    public required SpeechFrame Small { get; init; }

    public required Guide Guide { get; init; }

    /// <summary>Covers the whole screen, so it is active only while there is something to read.</summary>
    public required SimplePressButtonPane NextButton { get; init; }

    /// <summary>What the hooks begin.</summary>
    public IReadOnlyDictionary<string, Func<Task>> Actions { get; set; } = new Dictionary<string, Func<Task>>();

    public ScriptState State { get; private set; }

    /// <summary>The place of the row that is shown.</summary>
    public int Now { get; private set; } = -1;

    public TutorialParameter Row => Script.ParamList[Now];

    /// <summary>Whether players who leave after the next row resume there.</summary>
    public bool IsBeforeSavePoint => Script.ParamList[Now + 1].Save;

    SpeechFrame? Frame => Big.IsShown ? Big : Small.IsShown ? Small : null;

    /// <summary>Shows the first row for whoever has reached this level.</summary>
    public void Begin(int level)
    {
        Now = Script.RowAfter(level) - 1;
        NextTalk();
    }

    /// <summary>Shows the next row.</summary>
    /// <param name="value">Inserted into the text.</param>
    /// <param name="isPlain">Ignores the row's hook.</param>
    public void NextTalk(string? value = null, bool isPlain = false)
    {
        if (Now + 1 >= Script.ParamList.Count) return;
        Now++;
        isBegun = isPlain;
        Show(Row, value);
        if (int.TryParse(Row.Pose, CultureInfo.InvariantCulture, out var pose)) Guide.ChangePose((GuidePose)pose);
        Big.ShowLevel(Script.LevelAt(Now) + 1, TutorialText.Levels, isShown: !Guide.IsAside);
        State = StateOf(Row);
    }

    /// <summary>Words out of turn. The script stays where it is: <see cref="Return"/> shows its row again.</summary>
    public void Say(string id)
    {
        if (Script.GetParam(id) is { } row) Show(row, null);
        State = ScriptState.Held;
    }

    /// <summary>Keeps the words there until <see cref="GoOn"/>, whatever is pressed.</summary>
    public void Hold() => State = ScriptState.Held;

    public void GoOn() => State = StateOf(Row);

    /// <summary>Shows the script's current row again, without starting its hook a second time.</summary>
    public void Return()
    {
        Show(Row, null);
        GoOn();
    }

    /// <summary>Completes when the user has read what is shown.</summary>
    public Task Read()
    {
        State = ScriptState.Playing;
        return Own((read = new()).Task);
    }

    /// <summary>The same on a frame that has still to open.</summary>
    public Task Read(SpeechFrame frame)
    {
        var reading = Read();
        Run(() => Open(frame));
        return reading;
    }

    public async Task Open(SpeechFrame frame)
    {
        if (Frame is { } other && other != frame) await other.Close();
        shownAt = Time.UnscaledNow;
        await frame.Open();
    }

    public async Task Close()
    {
        if (Frame is { } frame) await frame.Close();
    }

    protected override void Awake() => NextButton.OnClick = Tap;

    protected override void Update()
    {
        var leadsOn = State != ScriptState.Held && Frame != null;
        NextButton.Actor.ActiveSelf = leadsOn;
        Frame?.Card.Next.Actor.ActiveSelf = leadsOn;
    }

    /// <summary>A hook without an action is meant for code that waits for this row.</summary>
    ScriptState StateOf(TutorialParameter row) =>
        isBegun || row.Hook.Length == 0 ? ScriptState.Playing : Actions.ContainsKey(row.Hook) ? ScriptState.Armed : ScriptState.Held;

    void Show(TutorialParameter row, string? value)
    {
        var text = TextTags.Format(row.In(Language.LanguageType), value ?? "");
        Big.Say(text);
        Small.Say(text);
        shownAt = Time.UnscaledNow;
    }

    void Tap()
    {
        if (State == ScriptState.Held || Frame is not { IsAtRest: true } || Time.UnscaledNow < shownAt + ShortestLook) return;
        UiSound.Play(UiSound.Press);
        if (read is { } waiting)
        {
            (read, State) = (null, ScriptState.Held);
            waiting.SetResult();
        }
        else if (State == ScriptState.Playing) NextTalk();
        else
        {
            (State, isBegun) = (ScriptState.Held, true);
            Run(Actions[Row.Hook]);
        }
    }
}
