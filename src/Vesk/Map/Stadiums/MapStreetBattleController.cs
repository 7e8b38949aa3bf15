/*
 * Shows a challenger as a figure on a disc with a name plate, and lets them be tapped. Build puts
 * the parts together; Start loads the figure and then raises two shares, shown and named, from 0
 * to 1. Those take effect only through Grow, which multiplies them into scale and transparency, so
 * Grow has to be called throughout the appearance for it to be seen. Choose redraws the plate and
 * answers a tap.
 */
using Vesk.Content.People;
using Vesk.Content.Scenery;
using Vesk.Effects;

namespace Vesk.Map;

/// <summary>Somebody who waits beside a stadium for a street battle.</summary>
sealed class MapStreetBattleController : Component
{
    const float AppearTime = 1.5f;

    readonly SoccerPlayer soccerPlayer = SoccerPlayer.Create(detail: Detail.Far, hasOutline: false, hasShadow: false);
    readonly Actor disc = new("Disc");
    readonly Plate plate = Plate.Build();
    /// <summary>
    /// Set by Grow from the camera's zoom and 1 until then; effects are played at this scale too.
    /// </summary>
    float size = 1;
    /// <summary>
    /// How far the figure has come in, from 0 to 1: figure and disc have no size at 0.
    /// </summary>
    float shown;
    float named;

    public required StadiumIcon Stadium { get; init; }
    public required ChallengerUserInfo UserInfo { get; init; }

    public static MapStreetBattleController Build(StadiumIcon stadium, ChallengerUserInfo challenger)
    {
        var actor = new Actor("Challenger") { Layer = Layers.MapSelectObject };
        var figure = actor.Add(new MapStreetBattleController { Stadium = stadium, UserInfo = challenger });
        figure.disc.Add(GroundRings.Disc(Palette.Flare500));
        // It sits on the outer actor, while Grow scales only the parts inside, so zooming leaves
        // the area to tap unchanged.
        actor.Add(new Collider { Box = new(new(-8, 0, -8), new(8, 30, 8)) });
        actor.With(figure.disc, figure.soccerPlayer.Actor, figure.plate.Actor);
        figure.plate.Alpha = 0;
        return figure;
    }

    /// <summary>
    /// Sets the facing outright. Start reads it once after loading and writes it at each step of
    /// the spin, so a turn made during the spin doesn't last.
    /// </summary>
    public void Turn(float degrees) => soccerPlayer.Transform.LocalRotation = Angles.ToRotation(new(0, degrees, 0));

    /// <param name="zoom">Of the camera, 0 to 1.</param>
    public void Grow(float zoom)
    {
        size = MoveAvatar.ScaleAt(zoom) * 0.85f;
        soccerPlayer.Transform.LocalScale = new(size * shown);
        disc.Transform.LocalScale = new(size * 0.36f * shown);
        // The plate hangs at twice the figure's size. Its transparency below depends on zoom: full
        // up to about 0.58, gone from 0.75, and at 0.65 it is (0.75 - 0.65) * 6 = 0.6.
        plate.Transform.LocalPosition = new(0, size * 2, 0);
        // Seen from afar it would cover the stadium's plate.
        plate.Alpha = named * Math.Clamp((0.75f - zoom) * 6, 0, 1);
    }

    /// <summary>Reacts to being tapped, or to the user coming back.</summary>
    public void Choose(bool isChosen)
    {
        ShowName(isChosen);
        // When the user comes back, only the plate is redrawn; the gesture and the wave are for
        // being chosen.
        if (!isChosen) return;
        soccerPlayer.animator.CrossFade(nameof(MotionType.GutsPause), 0.2f);
        Play("wave");
    }

    void ShowName(bool isChosen)
    {
        var award = UserInfo.Emblem?.ToLString() ?? "---";
        // Null as soon as any link is missing, and then the plate gets no strength at all instead
        // of a zero.
        var cp = UserInfo.Players?.FirstOrDefault(player => player.PlayerType == DUEL_PLAYER_TYPE.OtherUser)?.DuelParameter?.Cp;
        plate.Show(() => PlateArt.Challenger(UserInfo.Name ?? "", award, cp == null ? null : (GameText.GetText("Label_Common_Cp"), cp.Value.Show()), isChosen));
    }

    void Play(string effect) => EffectManager.Instance?.EffectPlay(effect, Actor, localScale: new(size));

    protected override void Start() => Run(async () =>
    {
        // Positions outside 1 to 15 become None before they reach the figure.
        var position = UserInfo.Position is >= (POSITION_ID)1 and <= (POSITION_ID)15 ? UserInfo.Position : POSITION_ID.None;
        await Own(soccerPlayer.Setup2(UserInfo.Avatar, position, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, autoPoseChange: true));
        soccerPlayer.AddBall(Assets.Load<Mold>("SoccerBallModel/FarBall"));
        GroundRings.PutBelow(soccerPlayer.Actor);
        ShowName(false);
        Play("Appearance");
        // Read after the loading, so a Turn made meanwhile still decides where the figure faces in
        // the end.
        var turn = soccerPlayer.Transform.LocalRotation;
        await Own(Tweens.Play(this, AppearTime, share =>
        {
            shown = share;
            // Three full turns that run out: 1080 degrees at the start, 540 halfway and 0 at the
            // end, which leaves exactly the facing from before.
            soccerPlayer.Transform.LocalRotation = turn * Angles.ToRotation(new(0, 1080 * (1 - share), 0));
        }).Over);
        // The name fades in only once the figure stands still.
        await Own(Tweens.Play(this, 0.2, share => named = share).Over);
    });
}
