using Vesk.Content.People;

namespace Vesk;

/// <summary>
/// Dresses a figure from head to foot. It stands there live and immediately wears whatever is tried on.
/// <code>
/// panel.Dress(figure, look);
/// if (await Own(panel.Ask())) await Store(panel.AvatarIdValue);
/// </code>
/// </summary>
public sealed class AvatarChangePanel : Component
{
    const float Top = 1404;

    TaskCompletionSource<bool>? answer;
    StandingFigure? figure;
    Routine? preparing;

    public required FigureStage Stage { get; init; }

    /// <summary>As wide as a phone. Everything else on the page is attached here, too.</summary>
    public required Actor Page { get; init; }

    public required TweenableUI Window { get; init; }
    public required TweenableUI PartsSelect { get; init; }
    public required SimplePressButtonPane OkButton { get; init; }
    public required SimplePressButtonPane BackButton { get; init; }
    public required IReadOnlyList<AvatarParts> Offers { get; init; }

    /// <summary>One for each offer.</summary>
    public required IReadOnlyList<SimplePressButtonPane> PartsButtons { get; init; }

    /// <summary>The look as chosen and confirmed so far.</summary>
    public UserAvatarIDValue AvatarIdValue { get; private set; } = new();

    Errand Errand => field ??= new(this);

    /// <summary>Fills its parent.</summary>
    /// <param name="offers">What can be changed.</param>
    public static AvatarChangePanel Build(IReadOnlyList<AvatarParts> offers)
    {
        var root = Ui.Group(nameof(AvatarChangePanel));
        var window = Ui.Panel("Window", PanelMotion.Fade).On(root);
        Ui.Picture(Draw.PersonPage(), takesTouches: true).On(window).Fill();
        var page = Actor.WithRect("Page").On(window).Pin(Corner.Middle, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        // With no sheet open, the figure is seen down to the page's foot.
        var stage = FigureStage.Build(Canvas.Reference.Y).On(page).Pin(Corner.Top);

        var select = Ui.Panel("PartsSelect", PanelMotion.Sheet).On(page);
        var sheet = Ui.Picture(Draw.Sheet(), takesTouches: true).On(select).At(0, Top, Canvas.Reference.X, 576).Actor;
        var strip = Ui.ScrollArea("Parts", isHorizontal: true).On(sheet).At(0, 24, Canvas.Reference.X, 260);
        var parts = offers.Select(part => AvatarChangePartsSelect.Build(part.Icon, part.Label)).ToArray();
        strip.Content.Actor.Add(new HorizontalLayout { Padding = new(40, 14), Spacing = 18, FitsWidth = true });
        foreach (var part in parts) part.On(strip.Content.Actor);
        var back = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Word_Return")).On(sheet).At(48, 326, 370);
        var ok = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("OK"), Icons.Check).On(sheet).At(440, 326, 592);
        back.Actor.Add(new KeyRole(KeyMeaning.Leave));
        back.SEName = UiSound.Back;
        ok.SEName = UiSound.Confirm;
        return root.Add(new AvatarChangePanel { Stage = stage, Page = page, Window = window, PartsSelect = select, OkButton = ok, BackButton = back, Offers = offers, PartsButtons = parts });
    }

    /// <summary>Sets the figure to dress, and what it wears.</summary>
    public void Dress(StandingFigure who, UserAvatarIDValue look)
    {
        (figure, Stage.Chosen, AvatarIdValue) = (who, who, look);
        who.Dress(look.ToAvatar());
        // Beards are for men.
        for (var i = 0; i < Offers.Count; i++) PartsButtons[i].Actor.ActiveSelf = Offers[i].Parts == USER_AVATAR1_PARTS_TYPE.None || Wardrobe.PartsFor(look.Gender, Offers[i].Parts).Count > 1;
        preparing?.Stop();
        preparing = Run(PrepareIcons);
    }

    /// <returns>Whether the user likes the new look; false if they go back.</returns>
    public async Task<bool> Ask()
    {
        answer = new();
        if (!Window.IsOpen()) Window.Open();
        if (!PartsSelect.IsOpen()) PartsSelect.Open();
        return await Own(answer.Task);
    }

    /// <summary>Leaves the figure standing there alone.</summary>
    public async Task CloseParts()
    {
        PartsSelect.Close();
        await Own(PartsSelect.Ended);
    }

    public async Task Close()
    {
        Window.Close();
        await Own(Window.Ended);
    }

    protected override void Awake()
    {
        OkButton.OnReactionComplete = _ => Answer(true);
        BackButton.OnReactionComplete = _ => Answer(false);
        for (var i = 0; i < PartsButtons.Count; i++)
        {
            var parts = Offers[i];
            PartsButtons[i].OnReactionComplete = _ => Errand.Begin(() => OpenPartsChange(parts));
        }
    }

    /// <summary>Loads them one by one, so they are ready when their page opens and the game keeps its processors.</summary>
    async Task PrepareIcons()
    {
        foreach (var parts in Offers)
            foreach (var part in Wardrobe.PartsFor(AvatarIdValue.Gender, parts.Parts)) await Own(AvatarItemSelect.LoadIcon(part, AvatarIdValue.Gender));
    }

    void Answer(bool isDone)
    {
        if (!Errand.IsBusy) answer?.TrySetResult(isDone);
    }

    async Task OpenPartsChange(AvatarParts parts)
    {
        Stage.LookTo(parts.View);
        PartsSelect.Close();
        await Own(PartsSelect.Ended);
        var sheet = AvatarChoiceSheet.Build(parts, AvatarIdValue).On(Page);
        sheet.Tried = () =>
        {
            if (sheet.Motion is { } motion) figure!.Model.PlayAnimation(motion.Motion);
            else figure!.Dress(sheet.Look.ToAvatar());
        };
        if (parts.Motions != null) sheet.Tried();
        if (await Own(sheet.Ask()))
        {
            AvatarIdValue = sheet.Look;
            parts.Motions?.Chosen = sheet.Motion!;
        }
        else figure!.Dress(AvatarIdValue.ToAvatar());
        if (parts.Motions != null) figure!.Play(MotionType.Idle);
        sheet.Actor.Destroy();
        Stage.LookTo(AvatarParts.Whole);
        PartsSelect.Open();
        await Own(PartsSelect.Ended);
    }
}
