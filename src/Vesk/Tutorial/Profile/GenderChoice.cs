/*
 * Puts a male and a female figure on the panel's stage and lets the player pick one before
 * dressing it. Awake makes the figures with their first looks and wires the buttons; a press on a
 * figure runs Choose, and OK completes the task that Ask waits for. Ask then moves the chosen
 * figure to the middle, hides the other and hands the first to the panel. ProfileCreation may go
 * round again: Remember saves the edited look, and the next Ask shows both figures with the
 * earlier choice still in GenderId.
 */
using Vesk.Content.People;

namespace Vesk.Tutorial;

/// <summary>Two people on the stage of an <see cref="AvatarChangePanel"/>: one of them will be the player.</summary>
sealed class GenderChoice : Component
{
    /// <summary>
    /// Aside and ChosenAside are distances from the middle of the stage; Arrange makes them
    /// negative for the male figure. Pace times the camera as well as the figures, so that they
    /// move together.
    /// </summary>
    const float Aside = 0.44f, ChosenAside = 0.35f, Forward = 0.9f, Pace = 0.5f, Narrow = 0.84f, Wide = 1.42f;

    static readonly FigureView view = new(1, 2.5f, 1560);

    readonly Dictionary<GENDER_ID, StandingFigure> figures = [];
    /// <summary>
    /// What each figure wears when it is handed to the panel: its first look, until Remember puts
    /// an edited one in its place.
    /// </summary>
    readonly Dictionary<GENDER_ID, UserAvatarIDValue> looks = [];

    /// <summary>Until one of them has been chosen.</summary>
    readonly List<PulsingRings> rings = [];

    /// <summary>
    /// Null until the first Ask, so OK does nothing before that.
    /// </summary>
    TaskCompletionSource? answer;

    public required AvatarChangePanel Panel { get; init; }
    public required TweenableUI Window { get; init; }
    public required SimplePressButtonPane MaleButton { get; init; }
    public required SimplePressButtonPane FemaleButton { get; init; }
    public required SimplePressButtonPane GenderOkButton { get; init; }

    public GENDER_ID GenderId { get; private set; }

    public static GenderChoice Build(AvatarChangePanel panel)
    {
        var root = Ui.Group(nameof(GenderChoice));
        var window = Ui.Panel("Window", PanelMotion.Fade).On(root);
        Ui.Text(TextStyles.Title with { MinSize = 52, MaxLines = 2, LineHeight = 1 }, GameText.GetText("Label_Tutorial_GenderTitle"), Palette.TextOnDark).On(window).At(56, 56, 960, 170);
        var (male, female) = (Button(0).On(window), Button(540).On(window));
        var ok = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("OK"), Icons.Check).On(window).At(120, 1730, 840);
        ok.SEName = UiSound.Confirm;
        window.Actor.Add(new ArrowKeys());
        return root.Add(new GenderChoice { Panel = panel, Window = window, MaleButton = male, FemaleButton = female, GenderOkButton = ok }).On(panel.Page);
    }

    /// <summary>Completes when the chosen figure stands alone on the stage, dressed as the player left it.</summary>
    public async Task Ask()
    {
        // Each round needs a new source, because the completed one of an earlier round would end
        // this one at once.
        answer = new();
        Panel.Stage.LookTo(view, Pace);
        // An earlier round has left the figure that wasn't chosen hidden.
        foreach (var figure in figures.Values) figure.IsShown = true;
        Arrange(isAlone: false);
        Window.Open();
        await Own(answer.Task);
        Window.Close();
        Panel.Stage.LookTo(AvatarParts.Whole, Pace);
        figures[GenderId].Play(MotionType.Idle);
        // Only hidden, not removed, so that another round can offer it again.
        figures[GenderId == GENDER_ID.Male ? GENDER_ID.Female : GENDER_ID.Male].IsShown = false;
        Arrange(isAlone: true);
        Panel.Dress(figures[GenderId], looks[GenderId]);
        await Own(Window.Ended);
    }

    /// <summary>Keeps the figure's clothes, in case the player comes back to it.</summary>
    public void Remember()
    {
        // Has to run before the next Ask lets the player choose: GenderId would then name the
        // other figure, and the look would be kept under the wrong one.
        looks[GenderId] = Panel.AvatarIdValue;
        Panel.Stage.Chosen = null;
        figures[GenderId].Turn = 0;
    }

    protected override void Awake()
    {
        foreach (var (gender, place) in new[] { (GENDER_ID.Male, -Aside), (GENDER_ID.Female, Aside) })
        {
            looks[gender] = Wardrobe.FirstLook(gender);
            figures[gender] = Panel.Stage.Add(looks[gender].ToAvatar(), new(place, 0));
            figures[gender].SpotSize = Narrow;
            // At their widest they are as large as the spot.
            rings.Add(PulsingRings.Build(520, 0.215f).On(figures[gender].Spot));
        }
        Panel.Stage.Look(view);
        MaleButton.OnReactionComplete = _ => Choose(GENDER_ID.Male);
        FemaleButton.OnReactionComplete = _ => Choose(GENDER_ID.Female);
        GenderOkButton.OnReactionComplete = _ => answer?.TrySetResult();
        // Nobody is chosen yet. The first Choose enables it, and it stays enabled in later rounds,
        // where the earlier choice can be confirmed straight away.
        GenderOkButton.Face().SetEnabled(false);
    }

    void Choose(GENDER_ID gender)
    {
        // Another press on the chosen figure mustn't start its motion and its move again.
        if (GenderId == gender) return;
        GenderId = gender;
        (MaleButton.SEName, FemaleButton.SEName) = gender == GENDER_ID.Male ? ("", UiSound.Press) : (UiSound.Press, "");
        GenderOkButton.Face().SetEnabled(true);
        foreach (var ring in rings) ring.Actor.ActiveSelf = false;
        foreach (var (other, figure) in figures) figure.Play(other == gender ? MotionType.GutsPause : MotionType.Idle);
        Arrange(isAlone: false);
    }

    /// <summary>The chosen one comes forward, and in from the window's edge.</summary>
    void Arrange(bool isAlone)
    {
        foreach (var (gender, figure) in figures)
        {
            // The move starts from wherever the figure is now, even halfway through an earlier
            // one, so it doesn't jump.
            var (fromPlace, fromStep, fromSize) = (figure.Place, figure.Step, figure.SpotSize);
            // If the female figure is chosen, she goes to 0.35 and steps 0.9 forward, while the
            // male one stands at -0.44 with step 0. Alone, the chosen one goes to 0 with step 0
            // and the wide spot.
            var aside = isAlone ? 0 : gender == GenderId ? ChosenAside : Aside;
            var place = gender == GENDER_ID.Male ? -aside : aside;
            var step = !isAlone && gender == GenderId ? Forward : 0;
            var size = isAlone ? Wide : Narrow;
            // Otherwise an earlier move that is still running would write the same three values as
            // the new one.
            Tweens.Kill(figure);
            Tweens.Play(figure, Pace, share =>
            {
                figure.Place = fromPlace + (place - fromPlace) * share;
                figure.Step = fromStep + (step - fromStep) * share;
                figure.SpotSize = fromSize + (size - fromSize) * share;
            }).Ease(Ease.OutCubic);
        }
    }

    /// <summary>
    /// An area without a picture that still takes touches. The two lie side by side, from 0 to 540
    /// and from 540 to 1080.
    /// </summary>
    static SimplePressButtonPane Button(float x)
    {
        var area = Ui.Picture(null, takesTouches: true).At(x, 240, 540, 1420);
        return area.Actor.Add(new SimplePressButtonPane());
    }
}
