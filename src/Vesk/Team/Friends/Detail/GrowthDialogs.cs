/*
 * Builds the animated dialogs that follow a grown friendship or a raised limit, and offers the
 * pair of limit hearts and the level gauge to other screens. Both results take their frame from
 * Party and then pass a script to Play, which runs it once the panel is open. Play lays a cover
 * over the dialog that turns taps into a skip. A skipped script still runs through all its steps,
 * so the last values are set either way.
 */
using Vesk.Effects;

namespace Vesk.Team;

/// <summary>Shows how a friendship has grown, as an animation. A tap skips to its end.</summary>
static class GrowthDialogs
{
    /// <summary>The most it takes, however many levels there are.</summary>
    const double MostSeconds = 5;

    /// <summary>The gauge fills once for each level, and the heart beats at each new one.</summary>
    public static Dialog FriendShipLevelUpResult(Picture? face, LevelStatusValue before, LevelStatusValue after)
    {
        var strip = Actor.WithRect("LevelUp", rect => rect.SizeDelta = new(DialogParts.Width, 236));
        var now = Ui.Heart(before.Level, 196).On(strip).Pin(Corner.TopLeft, -14, 24);
        var next = Ui.Heart(0, 140).On(strip).Pin(Corner.TopRight, 8, -14);
        var gained = Ui.Text(TextStyles.NumberL with { Size = 96, Wraps = false }, "", Palette.TextOnLightAccent).On(strip).Pin(Corner.Top, 0, -20, 420, 110);
        var gauge = Ui.Picture(null).On(strip).Pin(Corner.Bottom, 0, 10, DialogParts.Width, 34);
        var dialog = Party(strip);
        var portrait = Ui.Picture(Draw.Face(face, Palette.Chalk0)).On(dialog.Card).Pin(Corner.Top, 0, 60, 400, 400);
        portrait.Actor.Add(new LayoutElement { IsIgnored = true });
        // There is one fill for each level gained and one for the remainder. From 2 to 4 that
        // makes 3 fills of 1 second, as 5 / 3 is cut to 1; from 1 to 20 it makes 20 fills of 0.25.
        // The opening pause and the beats come on top.
        var pace = Math.Min(1, MostSeconds / (1 + after.Level - before.Level));
        // Set before the script starts, so the hearts already show the old level while the dialog
        // opens.
        ShowLevel(before.Level);
        Play(dialog, async steps =>
        {
            // With a level from 100 to 200 points, 150 points give 0.5.
            var share = ShareOf(before);
            Fill(share);
            await steps.Pause(0.3);
            // The first fill starts at the old share and each later one at 0. From level 2 at 0.5
            // to level 4, the gauge goes from 0.5 to 1, from 0 to 1, and then from 0 to the new
            // share.
            for (var level = before.Level; level < after.Level; level++)
            {
                await Grow(steps, share, 1);
                (share, var reached) = (0, level + 1);
                ShowLevel(reached);
                // After a skip the levels are counted up without sound or effect; the beat of the
                // gained points below comes in either case.
                if (!steps.IsSkipped) await Beat(now, steps, pace);
            }
            // Starts at the old share if no new level was reached, otherwise at 0.
            await Grow(steps, share, ShareOf(after));
            // Points are totals over all levels, so the difference holds across them: 150 to 420
            // shows +270.
            gained.Text = "+" + (after.Point - before.Point).Show();
            await Beat(gained, steps, 1);
        });
        return dialog;

        void ShowLevel(int level)
        {
            now.Set(level);
            next.Set(level + 1, isReached: false);
        }

        void Fill(float share) => gauge.Picture = Draw.Gauge(share);

        async Task Grow(SkippableSteps steps, float from, float to)
        {
            // The sound stops when the method is left, as the using disposes it. If the user has
            // skipped already, none is started.
            using var counting = steps.IsSkipped ? null : SoundManager.Instance?.Loop("23");
            await steps.Play(Tweens.Play(dialog, pace, share => Fill(from + (to - from) * share)).Ease(Ease.OutCubic));
        }
    }

    /// <summary>The limit of the friendship has risen.</summary>
    public static Dialog BreakThroughResult(int before, int after)
    {
        var dialog = Party(null);
        var page = dialog.Head.Actor;
        Ui.Text(TextStyles.Title.Centered() with { Size = 84 }, GameText.GetText("Label_Friend_LimitDone"), Palette.TextOnDark).On(page).Across(44, 110, 130);
        var limits = Ui.Group("Limits").On(page).Fill(0, 150, 0, 20);
        limits.Transform.LocalScale = new(1.3f);
        var reached = Limits(limits, before, after, Palette.Chalk0);
        Play(dialog, async steps =>
        {
            reached.Transform.LocalScale = new(0.6f);
            await steps.Pause(0.3);
            // The scale is relative to the group, which is itself enlarged to 1.3, so 1 is the
            // full size here. OutBack swings a little past it and settles.
            await steps.Play(reached.Transform.ScaleTo(1, 0.25).Ease(Ease.OutBack));
            await Beat(reached, steps, 1);
        });
        return dialog;
    }

    /// <summary>The highest level of friendship, before and after.</summary>
    /// <returns>The new one, which is the larger.</returns>
    public static Heart Limits(Actor parent, int before, int after, Color arrow)
    {
        // Measured from the middle, the old heart reaches from -310 to -150, the arrow from -118
        // to -42 and the new heart from 5 to 275. Changing one size means checking its neighbours.
        Ui.Heart(before, 160, isReached: false).On(parent).Pin(Corner.Middle, -230);
        Ui.Icon(Icons.Next, 76, arrow, arrow).On(parent).Pin(Corner.Middle, -80);
        return Ui.Heart(after, 270).On(parent).Pin(Corner.Middle, 140);
    }

    /// <summary>With turning rays in its upper part.</summary>
    static Dialog Party(Actor? extra)
    {
        var dialog = Ui.PictureDialog(Draw.WinCard(), "", "", extra);
        // Without extra content the head is all there is, so picture and rays fill it. The picture
        // goes in first to lie under the rays.
        if (extra == null) Ui.Picture(Draw.WinCard()).On(dialog.Head).Fill();
        var rays = Ui.Moving("Rays", 1080, seconds => Draw.Burst(seconds, 0.5f, 0.5f)).On(dialog.Head);
        if (extra == null) rays.Fill();
        else rays.Across(0, 460, 0);
        dialog.AddClose();
        return dialog;
    }

    /// <summary>While it plays, every tap is meant for it and none for the dialog.</summary>
    static void Play(Dialog dialog, Func<SkippableSteps, Task> show)
    {
        var steps = new SkippableSteps(dialog);
        // Added after everything else so that it lies on top, also over the close button from
        // Party. Content added to the dialog after Play would not be covered.
        var cover = Ui.Picture(null, takesTouches: true).On(dialog).Fill().Actor;
        cover.Add(new SimplePressButtonPane { SEName = "" }).OnReactionComplete = _ => steps.Skip();
        cover.Add(new KeyRole(KeyMeaning.Leave));
        dialog.Run(async () =>
        {
            // A tap during the opening ends the wait too, and the script then begins already
            // skipped.
            await dialog.Until(() => steps.IsSkipped || dialog.Panel.IsOpen());
            await show(steps);
            // From here on taps reach the dialog again, so it can be closed.
            cover.Destroy();
        });
    }

    static async Task Beat(Component thing, SkippableSteps steps, double seconds)
    {
        UiSound.Play("Battle_LvUp");
        EffectManager.Instance?.EffectPlay("Eff_Nice", thing.Actor);
        // The punch takes half of the given time: a pace of 0.25 makes it 0.125 seconds.
        await steps.Play(thing.Transform.PunchScale(new(0.25f), 0.5 * seconds));
    }

    /// <summary>Progress within the level, from 0 to 1; 0 at the limit.</summary>
    static float ShareOf(LevelStatusValue level) =>
        level.NextPoint > level.Point ? (level.Point - level.BasePoint) / (float)(level.NextPoint - level.BasePoint) : 0;

    /// <summary>The points within a level; at the last one there is no next.</summary>
    public static void Show(this Gauge gauge, LevelStatusValue level, float point)
    {
        // The point is passed separately, so it may differ from the level's own. For a level from
        // 100 to 200, a point of 150 shows 50 of 100.
        if (level.NextPoint > level.BasePoint) gauge.Set(point - level.BasePoint, level.NextPoint - level.BasePoint);
        else gauge.SetFull(point - level.BasePoint);
    }
}
