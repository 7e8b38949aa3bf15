/*
 * Checks screen effects by stepping time and reading the alpha, height, colour or scale that
 * results. Most of them are components which change the object they are attached to or its
 * children, so each test builds a small tree, adds the effect and lets frames pass. Where nothing
 * is stepped, the effect has to be there as soon as the call returns.
 */
using Kiln;
using Vesk.Effects;

namespace Vesk.Tests.Pictures;

public sealed class ScreenEffectTests : UiTest
{
    [Fact]
    public void A_fade_without_time_ends_inside_the_call_and_a_new_one_replaces_the_old()
    {
        var told = new List<string>();
        var image = Actor.WithRect("Image").Add(new Image());
        var child = Actor.WithRect("Child").Add(new Image());
        child.Actor.Add(new FaderChild());
        var fader = Actor.WithRect("Fader").With(image.Actor.With(child.Actor)).Add(new Fader());
        fader.On(Canvas.Actor);
        // No frame is stepped before the check, so both the alpha and the callback must be done
        // when the call returns.
        fader.RequestFade(0.25f, 0, () => told.Add("at once"));
        Assert.Equal((0.25f, "at once"), (image.Alpha, Assert.Single(told)));

        fader.RequestFadeOut(0.2, () => told.Add("out"));
        StepSeconds(0.1);
        // The fade out is half over here. Its callback is dropped with it, so "out" is never told.
        fader.RequestFadeIn(0.2, () => told.Add("in"));
        StepSeconds(0.1);
        Assert.InRange(child.Alpha, 0.05f, 0.6f);
        StepSeconds(0.2);
        // Fading in ends at 0: the image goes away and uncovers what lies behind it. The child
        // follows through its FaderChild.
        Assert.Equal((0f, 0f), (image.Alpha, child.Alpha));
        Assert.Equal(["at once", "in"], told);
    }

    [Fact]
    public void Bands_share_the_height_and_follow_their_sizes()
    {
        RawImage[] bands = [.. Enumerable.Range(0, 3).Select(_ => Actor.WithRect("Band").Add(new RawImage()))];
        var control = Actor.WithRect("Bands").With(bands[0].Actor, bands[1].Actor, bands[2].Actor).Add(new AlphaBGControl { Images = bands });
        control.On(Canvas.Actor).At(0, 0, 300, 400);
        Step();
        Assert.Equal([50, 300, 50], bands.Select(band => band.Rect.Height));
        // The sizes are shares of the height: 400 split as 1 : 2 : 1 gives 100, 200 and 100.
        // Before, the split was 1 : 6 : 1.
        control.Sizes = new(1, 2, 1);
        Step();
        Assert.Equal([100, 200, 100], bands.Select(band => band.Rect.Height));
    }

    [Fact]
    public void A_tint_fades_with_its_alpha_and_stays_on_its_own_model()
    {
        var shared = new Material(Shaders.Toon);
        var part = new Actor("Hidden part") { ActiveSelf = false };
        part.Add(new MeshRenderer(Meshes.Ball, shared, null));
        var tint = Scene.Add(new Actor("Model").With(part)).Add(new AddColorController());
        tint.SetColor(Color.White.WithAlpha(0.5f));
        var own = part.Get<Renderer>()!.Material!;
        // The alpha is multiplied into the colour, so half-transparent white becomes 0.5
        // throughout. The hidden part is tinted too, on a material of its own.
        Assert.Equal(new(0.5f, 0.5f, 0.5f, 0.5f), own.GetColor("_AddColor"));
        Assert.Equal(new(0, 0, 0, 0), shared.GetColor("_AddColor"));
    }

    [Fact]
    public void A_flash_longer_than_its_round_gets_a_longer_round()
    {
        var flash = Ui.Picture(null).On(Canvas.Actor).Actor.Add(new ImageFlashEffect { Duration = 4 });
        // A flash of 4 seconds doesn't fit its round, which is stretched to half a second more.
        Assert.Equal(4.5f, flash.Interval);
        Ui.Text(Content.TextStyles.Body, "Text").On(Canvas.Actor).Actor.Add(new ImageFlashEffect());
        Assert.Single(Errors);
    }

    [Fact]
    public void A_swelling_thing_rests_and_begins_again()
    {
        var actor = Scene.Add(new Actor("Sprite"));
        actor.Transform.LocalScale = new(2);
        actor.Add(new EzSpriteBounder());
        var scales = new List<float>();
        for (var i = 0; i < 4; i++)
        {
            // Short steps catch it swelling, long ones at rest. It must come back to its own scale
            // of 2, not to 1.
            StepSeconds(i % 2 == 0 ? 0.05 : 1.25);
            scales.Add(actor.Transform.LocalScale.X);
        }
        Assert.True(scales[0] > 2.01f && scales[2] > 2.01f, string.Join(' ', scales));
        Assert.Equal((2f, 2f), (MathF.Round(scales[1], 3), MathF.Round(scales[3], 3)));
    }
}
