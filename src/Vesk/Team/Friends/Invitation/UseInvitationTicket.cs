/*
 * Plays the arrival of an invited footballer as several tasks that run side by side on one clock.
 * Show prepares the pictures, dresses the figure, notes the time in begin and starts the tasks;
 * each waits in At for its moment and then moves its own part. The waits go through the shared
 * Steps, as do the tweens that are awaited, and a press on SkipButton calls Skip on it. After the
 * tasks are done, Show brings up CloseButton and completes when it is pressed.
 */
using Vesk.Content.People;
using Vesk.Effects;

namespace Vesk.Team;

/// <summary>An invited footballer arrives: a white shape in the dark, then his flags, then he himself. A tap shows him at once.</summary>
sealed class UseInvitationTicket : Component
{
    /// <summary>Opacity of the darkness while he is only a shape.</summary>
    const float Dark = 0.8f;

    const double FlagSeconds = 0.5;

    /// <summary>
    /// Only keeps the field from being null; Show replaces it with the effect for the footballer's
    /// rank before any task reads it.
    /// </summary>
    TweakInvitationEffect effect = TweakInvitationEffect.Of(ABILITY_ID.None);
    double begin;

    public required TweenableUI InvitationEffectBG { get; init; }
    public required SimplePressButtonPane SkipButton { get; init; }
    public required Image Light { get; init; }
    public required Image Darkness { get; init; }
    public required Image Flash { get; init; }
    public required UserFigure Figure { get; init; }
    public required Actor CountryFlag { get; init; }
    public required Actor PositionFlag { get; init; }
    public required Image FriendName { get; init; }
    public required Actor Confetti { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }

    /// <summary>
    /// Made at first use, because a field initializer can't pass this.
    /// </summary>
    SkippableSteps Steps => field ??= new(this);

    /// <summary>Completes when the user has seen enough of him.</summary>
    public async Task Show(MD_PlayerMaster master)
    {
        var player = Footballer.Of(master);
        effect = TweakInvitationEffect.Of(master.Ability);
        Light.Picture = Draw.LitPage(effect.Light);
        FriendName.Picture = Draw.Banner(player.Name, size: 150);
        SkipButton.OnReactionComplete = _ => Steps.Skip();
        InvitationEffectBG.Open();
        var model = await Own(Figure.Dress(FootballerLook.Of(master), hasBall: false));
        // Hidden before the figure is shown, or he would be seen in his own colours before Appear
        // turns him white.
        model.Actor.ActiveSelf = false;
        Figure.IsShown = true;
        // Taken after the dressing, so that a slow load doesn't use up the delays.
        begin = Time.Now;
        await Own(Task.WhenAll(
            Appear(model),
            Wave(CountryFlag, effect.IsShowCountryFlag ? LoadAssetUtility.LoadCountryIconNew(player.CountryId) : null, 1.1),
            Wave(PositionFlag, effect.IsShowPositionFlag ? LocalPositionUtility.GetPositionBanner(player.Position) : null, 1.9),
            Act(model),
            ShowName(),
            LiftDarkness(),
            BecomeFriends()));
        await At(effect.ShowCloseButtonSeconds);
        // A second press is harmless here: TrySetResult ignores it, where SetResult would throw.
        var seen = new TaskCompletionSource();
        CloseButton.OnReactionComplete = _ => seen.TrySetResult();
        CloseButton.Actor.ActiveSelf = true;
        await Own(seen.Task);
    }

    /// <summary>
    /// Waits until a moment counted from begin, not from the call: asked for 3 seconds when 0.5
    /// have passed, it pauses for 2.5. Tasks thus keep to the same clock whenever they call it.
    /// </summary>
    Task At(double seconds) => Steps.Pause(seconds - (Time.Now - begin));

    /// <summary>
    /// With the default times he stands there from 0.5 seconds and the white fades until 3.1, so
    /// the pose, the name and the flash at 3 fall into the end of the fade.
    /// </summary>
    async Task Appear(SoccerPlayer model)
    {
        await At(effect.WillAppearPlayerSeconds);
        // Left out after a skip, when it would sound almost together with the one in
        // BecomeFriends.
        if (!Steps.IsSkipped) UiSound.Play(effect.Sounds.Rising);
        var light = model.Actor.Add(new AddColorController());
        light.SetColor(Color.White);
        model.Actor.ActiveSelf = true;
        _ = Darkness.FadeTo(Dark, 0.6);
        // The face comes last and all at once.
        await Steps.Play(Tweens.Play(model, effect.FadeInPlayerSeconds, share => light.SetColor(Color.White.WithAlpha(1 - share))).Ease(Ease.InExpo));
        light.SetColor(Color.Clear);
    }

    async Task Wave(Actor flag, Picture? cloth, double after)
    {
        // Null when the effect turns this flag off; the flag then stays hidden.
        if (cloth == null) return;
        await At(after);
        var isLeft = flag == CountryFlag;
        Ui.Moving("Cloth", 460, Draw.FlyingFlag(cloth, facesLeft: !isLeft)).On(flag).Fill();
        var place = flag.Rect.AnchoredPosition;
        // Starts 700 units below the place it was built at and rises to it. The place has to be
        // read first, since it is the target of the move.
        flag.Rect.AnchoredPosition = place - new System.Numerics.Vector2(0, 700);
        flag.ActiveSelf = true;
        await Steps.Play(flag.Rect.AnchoredMoveTo(place, FlagSeconds).Ease(Ease.OutBack));
    }

    async Task Act(SoccerPlayer model)
    {
        await At(effect.ActionPlayerSeconds);
        model.PlayAnimation(MotionType.GutsPause);
    }

    async Task ShowName()
    {
        await At(effect.ShowPlayerNameSeconds);
        FriendName.Actor.ActiveSelf = true;
        FriendName.Transform.LocalScale = new(1.7f);
        await Steps.Play(FriendName.Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack));
    }

    async Task LiftDarkness()
    {
        await At(effect.HideBlackBackgroundSeconds);
        // After a skip the fade begun in Appear may still be running, and it would overwrite the
        // alpha set below.
        Tweens.Kill(Darkness);
        Darkness.Alpha = 0;
        Flash.Alpha = 0.9f;
        await Steps.Play(Flash.FadeTo(0, 0.5));
    }

    async Task BecomeFriends()
    {
        await At(effect.ShowBecomeFriendEffectSeconds);
        UiSound.Play(effect.Sounds.Reached);
        Confetti.ActiveSelf = true;
        EffectManager.Instance?.EffectPlay("Eff_Nice", Figure.Actor, new(0, 200, 0), new(3));
    }
}
