/*
 * Plays the scene that follows the placing of an item. Play lifts the item's button onto a canvas
 * of its own above a dark layer, runs the part that suits the item (Sing, Boost or Fly) and fades
 * the dark layer out again. Buttons, rate and flag are only borrowed from the bar and the arena:
 * each method notes parent, position or layer first and restores them in a finally block, even if
 * the animation is cut short. Effects are optional, and the timing stays the same without them.
 */
using System.Numerics;
using Vesk.Content.Arena;
using Vesk.Effects;

namespace Vesk.Stadium;

/// <summary>Shows off what the user has just placed by darkening everything else.</summary>
public sealed class ItemStaging : Component
{
    const float DimSeconds = 0.2f, FlySeconds = 1, ShineSeconds = 1.7f, FadeSeconds = 0.3f;

    /// <summary>Between the interface and the placed item.</summary>
    public required Canvas Stage { get; init; }

    public required Image Dim { get; init; }
    public required VisitCameras Cameras { get; init; }
    public required ArenaView Arena { get; init; }
    public required StadiumBar Bar { get; init; }
    public required StadiumMenuPlayerIconFrames Ring { get; init; }

    static EffectManager? Effects => EffectManager.Instance;

    public static ItemStaging Build(int order, VisitCameras cameras, ArenaView arena, StadiumBar bar, StadiumMenuPlayerIconFrames ring)
    {
        var stage = Ui.Canvas("Placed", order, fillsScreen: true);
        stage.Camera = cameras.InterfaceCamera;
        stage.Actor.ActiveSelf = false;
        var dim = Ui.Picture(Draw.Dim()).On(stage).Fill();
        return new Actor(nameof(ItemStaging)).With(stage.Actor).Add(new ItemStaging { Stage = stage, Dim = dim, Cameras = cameras, Arena = arena, Bar = bar, Ring = ring });
    }

    public async Task Play(ITEM_TYPE type)
    {
        // Both kinds of flag share the last button. Fly later tells them apart: CountryFlag takes
        // the left flag, anything else the right one.
        var button = type switch
        {
            ITEM_TYPE.EliteSupporter => Bar.EliteButton,
            ITEM_TYPE.CheckinBooster => Bar.BoosterButton,
            _ => Bar.FlagButton
        };
        // Must be read before SetParent, which changes both. The sibling index brings the button
        // back to its old position among its neighbours.
        var (home, place) = (button.Actor.Parent!, button.Actor.SiblingIndex);
        Stage.Actor.ActiveSelf = true;
        Dim.Alpha = 0;
        // Joins the stage after Dim, which Build put there, so the button lies in front of the
        // dark layer.
        button.Actor.SetParent(Stage.Actor, keepWorldPlace: true);
        try
        {
            await Own(Dim.FadeTo(1, DimSeconds).Over);
            UiSound.Play(type == ITEM_TYPE.CheckinBooster ? "Present" : "Battle_Cheer");
            await (type switch
            {
                ITEM_TYPE.EliteSupporter => Sing(button),
                ITEM_TYPE.CheckinBooster => Boost(button),
                _ => Fly(type == ITEM_TYPE.CountryFlag ? Arena.FlagL : Arena.FlagR)
            });
            await Own(Dim.FadeTo(0, DimSeconds).Over);
        }
        finally
        {
            // The visit may have ended during the animation, so button and bar can be gone by now.
            if (button.IsAlive() && home.IsAlive())
            {
                button.Actor.SetParent(home, keepWorldPlace: true);
                button.Actor.SiblingIndex = place;
            }
            if (this.IsAlive()) Stage.Actor.ActiveSelf = false;
        }
    }

    async Task Boost(Component button)
    {
        Effects?.EffectPlay("Eff_UseItem_2D", Stage.Actor, PlaceOf(button));
        await Seconds(ShineSeconds);
    }

    /// <summary>Lets the flag glow, in front of everything.</summary>
    async Task Fly(ArenaFlag? flag)
    {
        // Without a flag there is nothing to wait for, and Play goes straight on to fading out.
        if (flag == null) return;
        var layer = flag.Actor.Layer;
        // The flag and its effect share the Placed layer while PlacedCamera is switched on. The
        // finally block returns the flag to its former layer and turns the camera off.
        flag.Actor.SetLayerOfTree(Layers.Placed);
        Cameras.PlacedCamera.Actor.ActiveSelf = true;
        try
        {
            flag.Glow = 1;
            Effects?.EffectPlay("Eff_UseItem_3D", flag.Actor, flag.Middle)?.Actor.SetLayerOfTree(Layers.Placed);
            await Seconds(ShineSeconds);
            await Own(Tweens.Play(this, FadeSeconds, share => flag.Glow = 1 - share).Over);
        }
        finally
        {
            if (flag.IsAlive())
            {
                flag.Glow = 0;
                flag.Actor.SetLayerOfTree(layer);
            }
            Cameras.PlacedCamera.Live()?.Actor.ActiveSelf = false;
        }
    }

    /// <summary>Sends the supporters' song to the rate that it raises, and to the player whose place is at stake.</summary>
    async Task Sing(Component button)
    {
        var from = PlaceOf(button);
        var (rate, target) = (Bar.EliteRate, Ring.EliteItemTarget);
        var (home, place) = (rate.Actor.Parent!, rate.Actor.SiblingIndex);
        rate.Actor.SetParent(Stage.Actor, keepWorldPlace: true);
        Ring.TargetCanvas = Stage;
        try
        {
            Effects?.EffectPlay("Eff_EliteSupport_shot", Stage.Actor, from);
            var flights = new List<Task> { Send(from, rate, 160) };
            // The second flight needs a player icon that exists and is active. Otherwise only the
            // rate gets a song.
            if (target is { Actor.Active: true }) flights.Add(Send(from, target, 300));
            // The first flight is the one to the rate. The bar holds the rate back until the song
            // has arrived there, and only then is it released.
            await flights[0];
            Bar.IsRateHeld = false;
            await Own(Task.WhenAll(flights));
            // The flight has used up 1 second, so 1.7 - 1 + 0.3 = 1 second remains. Together that
            // makes 2 seconds, as long as a flag glows and fades.
            await Seconds(ShineSeconds - FlySeconds + FadeSeconds);
        }
        finally
        {
            Ring.TargetCanvas = null;
            if (rate.IsAlive() && home.IsAlive())
            {
                rate.Actor.SetParent(home, keepWorldPlace: true);
                rate.Actor.SiblingIndex = place;
            }
        }
    }

    /// <param name="rise">How far the path bends.</param>
    async Task Send(Vector3 from, Component goal, float rise)
    {
        // Null if there is no effect manager. The tween below runs all the same, so Sing keeps its
        // timing.
        var bullet = Effects?.EffectPlay("Eff_EliteSupport_bullet", Stage.Actor, from);
        await Own(Tweens.Play(this, FlySeconds, share =>
        {
            // Read anew on every step, so the path follows a goal that moves. If the goal
            // disappears, the start takes its place.
            var to = goal.IsAlive() ? PlaceOf(goal) : from;
            // A parabola that is 0 at both ends and reaches the full rise halfway. A rise of 160
            // gives 120 at a share of 0.25 and 160 at 0.5, so the path bends sideways along x.
            var bend = Vector3.UnitX * rise * 4 * share * (1 - share);
            bullet.Live()?.Transform.LocalPosition = Vector3.Lerp(from, to, share) + bend;
        }).Ease(Ease.InOutQuad).Over);
        Effects?.EffectStop(bullet, clear: false);
        if (goal.IsAlive()) Effects?.EffectPlay("Eff_EliteSupport_Landing", Stage.Actor, PlaceOf(goal));
    }

    /// <summary>
    /// Goes by way of the screen, so that it also works for things that lie on another canvas than
    /// the stage.
    /// </summary>
    Vector3 PlaceOf(Component thing) => new(Stage.Rect.FromScreen(thing.Rect.ScreenCenter()), 0);
}
