/*
 * Stages a player's entrance on two canvases, one drawn before his camera and one after it. Build
 * creates the canvases and the component; Emit then takes a player and runs the show by the times
 * in TweakingRevengeEffect. Appear and Act run side by side, the skip button follows on its own,
 * and Skip destroys the player and clears the screen.
 */
using Vesk.Content.People;
using Vesk.Effects;

namespace Vesk.Duel;

/// <summary>
/// The entrance of somebody who comes back for his revenge: in the dark, out of white light, arms folded. Then the dark lifts, and he
/// stays until the user skips.
/// </summary>
sealed class StagingRevenge : Component
{
    public required TweenableUI EffectBG { get; init; }
    public required MovingPicture Rays { get; init; }
    public required Image CountryFlag { get; init; }
    public required Image PositionFlag { get; init; }
    public required SimplePressButtonPane SkipButton { get; init; }

    /// <param name="behind">Is drawn before the camera that sees the player.</param>
    /// <param name="front">Is drawn after it.</param>
    public static StagingRevenge Build(Camera behind, Camera front)
    {
        var back = Ui.Canvas("RevengeBack", CanvasOrder.FrontUi, fillsScreen: true);
        back.Camera = behind;
        var ground = Ui.Group("Ground").On(back);
        Ui.Picture(Draw.Flat(Palette.Ink950, 0), takesTouches: true).On(ground).Fill();
        var panel = Ui.Panel(ground, PanelMotion.Fade);
        var rays = Ui.Moving("Rays", 1080, seconds => Draw.Burst(seconds, 0.5f, 0.5f)).On(ground).Pin(Corner.Middle, 0, 0, 1080, 1080);

        var top = Ui.Canvas("RevengeFront", CanvasOrder.FrontUi + 1);
        top.Camera = front;
        var (country, position) = (Ui.Picture(null).On(top).Pin(Corner.TopLeft, 120, -300, 220, 220), Ui.Picture(null).On(top).Pin(Corner.TopRight, -120, -300, 220, 220));
        var skip = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Common_Skip"), Icons.Last).On(top).Pin(Corner.BottomRight, -48, 60, 340, 116);
        skip.Actor.Add(new KeyRole(KeyMeaning.Leave));
        skip.Actor.ActiveSelf = false;

        return new Actor(nameof(StagingRevenge)).With(back.Actor, top.Actor).Add(new StagingRevenge
        {
            EffectBG = panel,
            Rays = rays.Actor.Get<MovingPicture>()!,
            CountryFlag = country,
            PositionFlag = position,
            SkipButton = skip
        });
    }

    /// <summary>Completes when he has appeared and taken his pose; the skip button may come later.</summary>
    public async Task Emit(SoccerPlayer soccerPlayer, long masterID)
    {
        var master = MasterDataManager.Instance?.GetPlayerMaster(masterID);
        // Without a master the ability is null, and null >= A is false, so the effect shows no
        // flags.
        var effect = TweakingRevengeEffect.Of(master?.Ability);
        var footballer = Footballer.Of(master);
        CountryFlag.Picture = effect.IsShowCountryFlag ? LoadAssetUtility.LoadCountryIconNew(footballer.CountryId) : null;
        PositionFlag.Picture = effect.IsShowPositionFlag ? LocalPositionUtility.GetPositionIconBig(footballer.Position) : null;
        SkipButton.Actor.ActiveSelf = soccerPlayer.Actor.ActiveSelf = false;
        // Assigned, not added, so a further Emit skips the new player and not the former one too.
        SkipButton.OnReactionComplete = _ => Skip(soccerPlayer);
        EffectBG.Open();

        // Not awaited: by default the button comes after 3 seconds, while Emit begins to close the
        // dark after 2.
        Run(async () =>
        {
            await Seconds(effect.ShowSkipButtonSeconds);
            // If the player has been destroyed meanwhile, there is nobody left to skip.
            SkipButton.Actor.ActiveSelf = soccerPlayer.IsAlive();
        });
        // Both waits start together, so by default the light is gone after 0.5 + 0.4 = 0.9 seconds
        // and the pose begins at 2.
        await Task.WhenAll(Appear(soccerPlayer, effect), Act(soccerPlayer, effect));
        EffectBG.Close();
        await Own(EffectBG.Ended);
    }

    async Task Appear(SoccerPlayer player, TweakingRevengeEffect effect)
    {
        await Seconds(effect.WillAppearPlayerSeconds);
        // He may have been destroyed during the wait.
        if (!player.IsAlive()) return;
        var light = player.Actor.GetOrAdd<AddColorController>();
        light.Setup(player.Actor);
        player.Actor.ActiveSelf = true;
        // The share runs from 0 to 1, so the white goes from full to nothing; at a share of 0.25
        // its alpha is 0.75.
        await Own(Tweens.Play(player, effect.FadeInPlayerSeconds, share => light.SetColor(Color.White.WithAlpha(1 - share))).Ease(effect.FadeInPlayerEase).Over);
    }

    async Task Act(SoccerPlayer player, TweakingRevengeEffect effect)
    {
        await Seconds(effect.ActionPlayerSeconds);
        if (player.IsAlive()) player.PlayAnimation(MotionType.FoldArm, 0.2f);
    }

    void Skip(SoccerPlayer player)
    {
        player.Live()?.Actor.Destroy();
        (CountryFlag.Picture, PositionFlag.Picture) = (null, null);
        SkipButton.Actor.ActiveSelf = false;
        // Needed when ShowSkipButtonSeconds is so short that he is skipped before Emit has closed
        // the dark.
        EffectBG.Close();
    }
}
