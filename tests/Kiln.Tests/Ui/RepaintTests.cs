/*
 * Checks that partial repainting gives the same pixels as painting everything afresh. The first
 * test fills two canvases through Add, alters random things through Change and lets Differences
 * compare the screen with a full refresh; the second counts frames while something moves on a
 * hidden page. Things that were destroyed stay in the list, so whoever picks from it has to check
 * for that.
 */
using System.Numerics;
using SkiaSharp;

namespace Kiln.Tests;

/// <summary>Only what has changed is painted again, and nobody can tell.</summary>
public sealed class RepaintTests : UiTest
{
    static readonly Picture disc = SkiaPictures.Draw(new(100, 100), static (canvas, area) =>
    {
        using var paint = new SKPaint { Color = SKColors.Orange, IsAntialias = true };
        canvas.DrawOval(area, paint);
    }, overhang: 12);

    /// <summary>
    /// The fixed seed repeats the same choices in every run, so a failure can be looked into again.
    /// Adding or reordering a call to it changes all that follow.
    /// </summary>
    readonly Random random = new(7);
    readonly List<Actor> things = [];

    [DrawnFact]
    public void What_is_painted_bit_by_bit_looks_as_if_painted_at_once()
    {
        _ = new Window(Host, new() { IsVirtual = true, Size = new(270, 480) });
        // Partly transparent, so that the world added later shows through and has to be blended in
        // again wherever something above it is repainted.
        Canvas.Actor.With(Plain(1080, 1920, Color.Hex("203040").WithAlpha(0.6f)));
        var list = Plain(560, 704, Color.Hex("506070"));
        list.Add(new Mask { Radius = 40 });
        Canvas.Actor.With(list);
        for (var i = 0; i < 40; i++) Add(i % 3 == 0 ? list : Canvas.Actor);
        // A second canvas with its own order, so that repainting one must also respect what lies
        // on the other.
        var upper = Scene.Add(Actor.WithRect("Upper")).Add(new Canvas { Order = 5 });
        for (var i = 0; i < 5; i++) Add(upper.Actor);
        var before = Host.Display.DrawnFrames;
        for (var i = 0; i < 150; i++)
        {
            for (var changes = random.Next(1, 3); changes > 0; changes--) Change(things[random.Next(things.Count)]);
            // Takes in the changes without drawing, so the next drawn frame has to cover those of
            // both steps.
            if (i % 7 == 0) Host.Step(draws: false);
            if (i == 75) AddWorld();
            Step();
            // Compares only every third round, so that changes also pile up between two refreshes,
            // which would otherwise wipe out any leftovers.
            if (i % 3 == 0 && Differences($"change {i}") is { Length: > 0 } told) Assert.Fail(told);
        }
        Assert.InRange(Host.Display.DrawnFrames - before, 100, 2000);
        Assert.DoesNotContain(Lines, line => line.IsError);
    }

    [DrawnFact]
    public void What_moves_on_a_closed_page_draws_no_frame()
    {
        _ = new Window(Host, new() { IsVirtual = true, Size = new(270, 480) });
        var (page, ball) = (Plain(600, 600, Color.White), Plain(100, 100, Color.Hex("40A060")));
        Canvas.Actor.With(page.With(ball));
        var group = page.Add(new CanvasGroup());
        // One frame for each of the three moves shows that the counter does notice the ball, which
        // gives the zero below its meaning.
        Assert.Equal(3, DrawnWhileMoving());
        group.Alpha = 0;
        Step();
        Assert.Equal(0, DrawnWhileMoving());
        group.Alpha = 1;
        // The ball went on moving while hidden, so opening the page has to show it in its new
        // place and not where it was last painted.
        Assert.Equal("", Differences("open again"));

        int DrawnWhileMoving()
        {
            // Draws what is still pending from before, so that only the moves are counted.
            Step();
            var before = Host.Display.DrawnFrames;
            for (var i = 0; i < 3; i++)
            {
                ball.Rect.AnchoredPosition += new Vector2(20, 0);
                Step();
            }
            return Host.Display.DrawnFrames - before;
        }
    }

    /// <summary>Something below the canvases that stands still.</summary>
    void AddWorld()
    {
        var eye = new Actor("Eye");
        eye.Transform.LocalPosition = new(0, 0, -3);
        eye.Add(new Camera { Background = Color.Hex("806040") });
        Scene.Add(eye.With(new Actor("Ball")));
        // The ball is a child of the camera at -3, so a local 3 puts it at the origin, straight
        // ahead of the eye.
        eye.Children[0].Transform.LocalPosition = new(0, 0, 3);
        eye.Children[0].Add(new MeshRenderer(Meshes.Ball, new Material(Shaders.Lit)));
    }

    void Change(Actor thing)
    {
        if (thing.IsDestroyed) return;
        // A case whose condition fails falls through to the default and recolours instead, so
        // nearly every call changes something visible.
        switch (random.Next(11))
        {
            case 0 or 1 or 2: thing.Rect.AnchoredPosition += new Vector2(random.Next(-60, 60), random.Next(-60, 60)); break;
            case 3: thing.ActiveSelf = !thing.ActiveSelf; break;
            case 4: thing.Transform.LocalAngles = new(0, 0, random.Next(90)); break;
            case 5: thing.Transform.LocalScale = new(0.5f + random.NextSingle() * 2); break;
            // Values below 0 are cut off, so a little under a quarter of the draws, 0.3 of 1.3,
            // hide the thing completely.
            case 6: thing.GetOrAdd<CanvasGroup>().Alpha = MathF.Max(0, random.NextSingle() * 1.3f - 0.3f); break;
            // Takes the other thing as parent only if that makes no loop, and then only half of
            // the time; otherwise the thing goes back to the canvas.
            case 7: thing.SetParent(things[random.Next(things.Count)] is { IsDestroyed: false } other && !IsBelow(other, thing) && random.Next(2) == 0 ? other : Canvas.Actor); break;
            case 8 when random.Next(3) == 0: thing.Destroy(); break;
            case 9 when thing.Get<Label>() is { } label: label.Text = $"Number {random.Next(1000)}"; break;
            case 10 when thing.Get<Graphic>() is { } graphic && random.Next(3) == 0: graphic.Destroy(); break;
            default: thing.Get<Graphic>()?.Color = new(random.NextSingle(), random.NextSingle(), random.NextSingle()); break;
        }
    }

    static bool IsBelow(Actor actor, Actor above)
    {
        // Starts with the actor itself, so a thing counts as below itself and can't become its own
        // parent.
        for (var at = actor; at != null; at = at.Parent)
            if (at == above) return true;
        return false;
    }

    /// <summary>Between what is shown and the same painted afresh, once everything has come to rest.</summary>
    string Differences(string when)
    {
        // Needs three steps in a row without a new frame; any frame starts the count again, as
        // pictures may still be arriving.
        for (var quiet = 0; quiet < 3;)
        {
            var drawn = Host.Display.DrawnFrames;
            Thread.Sleep(1);
            Step();
            quiet = Host.Display.DrawnFrames == drawn ? quiet + 1 : 0;
        }
        var shown = Screen.Capture()!;
        // Forces a full repaint of the same state, which makes the second capture the measure for
        // the first.
        Host.Display.Refresh();
        var fresh = Screen.Capture()!;
        var (a, b) = (shown.ToPixels(270, 480), fresh.ToPixels(270, 480));
        var wrong = Enumerable.Range(0, a.Length).Where(i => Math.Abs(a[i] - b[i]) > 2).ToArray();
        if (wrong.Length == 0) return "";
        Save(shown, "repaint-shown");
        Save(fresh, "repaint-fresh");
        // Four values make a pixel and 270 pixels a row: value 1084 is pixel 271, at 1, 1.
        return $"{when}: {wrong.Length} values, first at {wrong[0] / 4 % 270}, {wrong[0] / 4 / 270}";
    }

    void Add(Actor parent)
    {
        // Reaches further than the masked list, which is 560 by 704, so some things there are cut
        // at its edge or lie wholly outside.
        var place = new Vector2(random.Next(-450, 450), random.Next(-850, 850));
        var thing = random.Next(3) switch
        {
            0 => Plain(120, 80, Color.Hex("40A060")),
            1 => Make(new Label { Text = "Hello", Style = new("Regular", 50) }, 200, 60),
            _ => Make(new Image { Picture = disc }, 100, 100)
        };
        thing.Rect.AnchoredPosition = place;
        parent.With(thing);
        things.Add(thing);
    }

    static Actor Plain(float width, float height, Color color) => Make(new Image { IsPlain = true, Color = color }, width, height);

    static Actor Make(Graphic graphic, float width, float height)
    {
        var actor = Actor.WithRect(graphic.GetType().Name, rect => rect.Place(new(0.5f), default, new(width, height)));
        actor.Add(graphic);
        return actor;
    }
}
