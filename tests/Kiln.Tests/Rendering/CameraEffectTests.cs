/*
 * Checks effects that work on a camera's finished picture, and shaders that replace those of the
 * objects. Each test puts coloured boards before the camera, adds an effect or a replacement, and
 * reads colours back with ColorAt as one hexadecimal digit each for red, green, blue and alpha, so
 * F00F is opaque red.
 */
namespace Kiln.Tests;

public sealed class CameraEffectTests : DrawnTest
{
    sealed class Inversion : CameraEffect
    {
        static readonly Material invert = new(new("Invert", "uniform sampler2D _MainTex; vec4 paint() { return vec4(1.0 - texture(_MainTex, texCoord).rgb, 1.0); }"));

        protected internal override void Draw(CameraPicture picture)
        {
            // The effect reads the picture while it paints over it, so it needs a copy to read
            // from. The material is shared by all instances, hence the texture is set for each
            // drawing.
            invert.Texture = picture.Copy();
            picture.Draw(invert);
        }
    }

    [DrawnFact]
    public void An_effect_changes_only_what_was_drawn_before_its_queue()
    {
        Put(Red, new(-0.5f, 0, 0));
        // One past the effect's queue, so this board is drawn after the inversion and stays red.
        // The other turns from red to cyan, and the black background to white.
        Put(Red, new(0.5f, 0, 0)).Material!.Queue = 2501;
        Camera.Effects.Add(new Inversion { AfterQueue = 2500 });
        Assert.Equal("0FFF", ColorAt(-0.5f, 0.2f));
        Assert.Equal("F00F", ColorAt(0.5f, 0.2f));
        Assert.Equal("FFFF", ColorAt(0, 1));
    }

    [DrawnFact]
    public void Smooth_edges_change_nothing_but_the_edges()
    {
        Host.Display.Device!.Samples = 4;
        Put(Red, new(-0.5f, 0, 0));
        Put(Green, new(0.5f, 0, 0)).Actor.Layer = 3;
        // The green board is left to the second camera, which draws after the inversion and clears
        // only the depth, so the inverted picture stays beneath it.
        Camera.Layers = LayerMask.All.Without(3);
        Camera.Effects.Add(new Inversion());
        var front = AddCamera(depth: 1);
        (front.Clear, front.Layers) = (CameraClear.Depth, LayerMask.Of(3));
        Assert.Equal(["0FFF", "0F0F", "FFFF"], new[] { (-0.5f, 0.2f), (0.5f, 0.2f), (0, 1) }.Select(at => ColorAt(at.Item1, at.Item2)));
        // Upright edges may fall exactly between pixels; turned by 30 degrees, they cross the row
        // and must leave at least one mixed colour there.
        front.Transform.LocalAngles = new(0, 0, 30);
        Step();
        var picture = Screen.Capture()!;
        Assert.Contains(Enumerable.Range(0, 300).Select(x => ColorAt(picture, x, 240)), color => color is not ("0F0F" or "0FFF" or "FFFF"));
    }

    /// <summary>Hides what is farther than 10.5 metres, except one model that it draws again.</summary>
    sealed class Haze(Renderer seen) : CameraEffect
    {
        /// <summary>
        /// Takes the colour from _Seen and lays it over the picture where the depth is beyond 10.5
        /// metres; nearer pixels get alpha 0 and stay as they were.
        /// </summary>
        static readonly Material haze = new(new("Haze", """
            uniform sampler2D _Depths, _Seen;
            vec4 paint() {
                vec4 seen = texture(_Seen, texCoord);
                return vec4(seen.rgb, metresOf(texture(_Depths, texCoord).r) > 10.5 ? 1.0 : 0.0);
            }
            """) { Blend = Blend.Alpha });

        protected internal override void Draw(CameraPicture picture)
        {
            var mask = picture.Temporary(picture.Width / 2, picture.Height / 2);
            // Draws the one model in blue into a picture of half the size, which the haze then
            // shows in place of what it hides.
            picture.Draw(seen, new(Shaders.Unlit) { Color = Blue }, mask);
            haze.Set("_Seen", mask);
            haze.Set("_Depths", picture.Depths());
            picture.Draw(haze);
        }
    }

    [DrawnFact]
    public void An_effect_can_ask_how_far_things_are_and_draw_some_of_them_by_itself()
    {
        // Only this board is near enough to keep its colour. The second is hidden and turns black,
        // and the third, just as far away, comes back in blue.
        Put(Red, new(-0.5f, 0, 0), 0.4f);
        Put(Red, new(0, 0, 1), 0.4f);
        Camera.Effects.Add(new Haze(Put(Red, new(0.5f, 0, 1), 0.4f)));
        // Depths are read with and without multisampling, and both ways must give the same
        // picture.
        foreach (var samples in new[] { 1, 4 })
        {
            Host.Display.Device!.Samples = samples;
            Assert.Equal(["F00F", "000F", "00FF"], new[] { -0.5f, 0, 0.5f }.Select(x => ColorAt(x, 0)));
        }
    }

    [DrawnFact]
    public void A_camera_can_draw_one_kind_of_surface_with_a_shader_of_its_own()
    {
        Put(Red, new(-0.5f, 0, 0), 0.5f, new("Shiny", "vec4 paint() { return vec4(1.0); }") { Tag = "Glow" });
        Put(Red, new(0.5f, 0, 0), 0.5f);
        // Only shaders tagged Glow are replaced, and the rest isn't drawn at all. The replacement
        // reads the colour of the object's own material and swaps red and green, so red comes out
        // as green.
        Camera.Replacement = new("Glow", new("Mask", "uniform vec4 _Color; vec4 paint() { return _Color.grba; }"));
        Assert.Equal("0F0F", ColorAt(-0.5f, 0));
        Assert.Equal("000F", ColorAt(0.5f, 0));
    }
}
