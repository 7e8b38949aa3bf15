namespace Vesk.Tutorial;

/// <summary>Asks for the player's name. The guide above it stays in view.</summary>
sealed class NameCard : Component
{
    const float Width = 940, Top = 842;

    TaskCompletionSource<string>? answer;

    public required TweenableUI Window { get; init; }
    public required TextField NameInput { get; init; }
    public required SimplePressButtonPane CheckButton { get; init; }

    public static NameCard Build()
    {
        var page = Actor.WithRect("NameCard").Pin(Corner.Middle, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        var window = Ui.Panel("Window").On(page);
        var card = Ui.Picture(Draw.Dialog(), takesTouches: true).On(window).At((Canvas.Reference.X - Width) / 2, Top, Width, 584);
        Ui.Text(TextStyles.Heading.Centered() with { MinSize = 44, MaxLines = 1 }, GameText.GetText("Label_Tutorial_NameTitle")).On(card).Across(60, 90, 56);
        var input = Ui.TextField(GameText.GetText("Label_Tutorial_NameHint"), TextLengths.UserName).On(card).Across(184, 114, 56);
        var check = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Tutorial_NameButton")).On(card).Across(404, 124, 62);
        return page.Add(new NameCard { Window = window, NameInput = input, CheckButton = check });
    }

    /// <summary>Completes when the player submits a name. The text stays there for another try.</summary>
    public async Task<string> Ask()
    {
        answer = new();
        if (!Window.IsOpen())
        {
            Window.Open();
            await Own(Window.Ended);
        }
        NameInput.Focus();
        return await Own(answer.Task);
    }

    /// <summary>Shows below the name why it can't be used, until the player changes it.</summary>
    /// <param name="mayTryAgain">Nothing is wrong with the name: only the answer got lost.</param>
    public void SetError(string reason, bool mayTryAgain)
    {
        NameInput.SetError(reason);
        CheckButton.Face().SetEnabled(mayTryAgain);
    }

    /// <summary>Closes when the guide, who comes down behind it, stands on his own card again.</summary>
    public async Task Leave()
    {
        await Seconds(Guide.MoveSeconds);
        Window.Close();
        await Own(Window.Ended);
        Actor.Destroy();
    }

    protected override void Awake()
    {
        NameInput.Changed += _ =>
        {
            NameInput.SetError(null);
            Allow();
        };
        NameInput.FocusChanged += isFocused =>
        {
            if (isFocused) UiSound.Play(UiSound.Press);
        };
        NameInput.Submitted += _ => Answer();
        CheckButton.SEName = UiSound.Confirm;
        CheckButton.OnReactionComplete = _ => Answer();
        Allow();
    }

    void Allow() => CheckButton.Face().SetEnabled(NameInput.Text.Length > 0);

    void Answer()
    {
        if (CheckButton.Interactable) answer?.TrySetResult(NameInput.Text);
        else NameInput.Focus();
    }
}
