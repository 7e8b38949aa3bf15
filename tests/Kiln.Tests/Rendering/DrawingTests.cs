/*
 * Checks the real drawing of a scene: what covers what, how cameras, canvases, transparent things
 * and skinned meshes come together, and when a frame is drawn at all. Tests put boards into the
 * scene and read colours back with ColorAt, one hexadecimal digit for each channel. Many also
 * compare DrawnFrames before and after some steps, because a still screen must not be drawn again
 * and new things may arrive over several frames.
 */
using System.Numerics;
using SkiaSharp;

namespace Kiln.Tests;

public sealed class DrawingTests : DrawnTest
{
    /// <summary>Hangs on one bone.</summary>
    static readonly Mesh flag = new()
    {
        Name = "Flag",
        Positions = Meshes.Quad.Positions,
        Normals = Meshes.Quad.Normals,
        Parts = Meshes.Quad.Parts,
        Bones = ["Tip"],
        BindPoses = [Matrix4x4.Identity],
        Weights = [.. Enumerable.Repeat(new BoneWeights(0, 0, 0, 0, Vector4.UnitX), 4)]
    };

    [DrawnFact]
    public void What_something_else_hides_is_drawn_as_soon_as_it_can_be_seen()
    {
        Put(Red, default, size: 3);
        // Leaves out the lower half of the view. The red board fills both halves, so once this is
        // 0 again the lower one must be drawn anew without any other change.
        Camera.HiddenBottom = 0.5f;
        Assert.Equal((true, false), (ColorAt(0, 0.3f) == "F00F", ColorAt(0, -0.3f) == "F00F"));
        Camera.HiddenBottom = 0;
        Assert.Equal("F00F", ColorAt(0, -0.3f));
    }

    [DrawnFact]
    public void The_nearer_covers_the_farther_and_one_sees_only_fronts()
    {
        Put(Red, new(0, 0, 1), 2);
        Put(Green, new(0.25f, 0, 0), 0.5f);
        // Nearest of all, but turned by half a circle, so it shows its back, which isn't drawn;
        // the red board is seen through it.
        Put(Blue, new(-0.5f, 0, -1), 0.5f).Transform.LocalAngles = new(0, 180, 0);
        Assert.Equal("F00F", ColorAt(-0.5f, 0));
        Assert.Equal("0F0F", ColorAt(0.25f, 0.1f));
        // Above the edge of the red board, which reaches up to 1, only the background is left.
        Assert.Equal("000F", ColorAt(0, 1.3f));
        Assert.Empty(Lines);
    }

    [DrawnFact]
    public void What_shines_through_is_laid_over_the_rest_from_far_to_near_and_queues_come_first()
    {
        Put(Red.WithAlpha(0.4f), new(0, 0, -1), 1, Shaders.Transparent);
        Put(Blue.WithAlpha(0.4f), new(0, 0, 1), 1, Shaders.Transparent);
        var solid = Put(Green, new(0, 0, 2), 1);
        // Blue goes over green first: 0.6 green and 0.4 blue. Then red goes over that: 0.4 red,
        // 0.36 green and 0.24 blue, which are 6, 5 and 4 out of 15. The near board was put first,
        // so the order must come from the distance.
        Assert.Equal("654F", ColorAt(0, 0));
        // A queue after the transparent ones draws the solid board last, and its new place in
        // front of them lets it cover both.
        solid.OwnMaterial().Queue = 3500;
        solid.Transform.LocalPosition = new(0, 0, -2);
        Assert.Equal("0F0F", ColorAt(0, 0));
    }

    [DrawnFact]
    public void Cameras_draw_by_depth_what_is_on_their_layers()
    {
        Put(Red, new(0, 0, 0));
        var near = Put(Green, new(0, 0, 5), 0.5f);
        near.Actor.Layer = 3;
        Camera.Layers = LayerMask.All.Without(3);
        // Draws later and clears only the depth, so the green board covers the red one although it
        // stands farther away, while red stays wherever green doesn't reach.
        var front = AddCamera(depth: 1);
        (front.Clear, front.Layers) = (CameraClear.Depth, LayerMask.Of(3));
        Assert.Equal("0F0F", ColorAt(0, 0));
        Assert.Equal("F00F", ColorAt(0.4f, 0));
        front.Enabled = false;
        Assert.Equal("F00F", ColorAt(0, 0));
    }

    [DrawnFact]
    public void A_still_screen_is_not_drawn_again_and_every_change_is()
    {
        var board = Put(Red, default);
        var texture = new Texture(1, 1, [0, 255, 0, 255]);
        var builder = new MeshBuilder();
        builder.Box(default, Vector3.One);
        var mesh = builder.Build("Box");
        // Lets everything new arrive first, so that the count below starts from a still screen.
        Step(2);
        Assert.Equal(0, DrawnIn(() => Step(5)));
        Assert.Equal(1, DrawnIn(() => board.Transform.LocalPosition = new(0.1f, 0, 0)));
        Assert.Equal(1, DrawnIn(() => board.Material!.Color = Color.White));
        Assert.Equal(1, DrawnIn(() => board.Material!.Texture = texture));
        Assert.Equal(1, DrawnIn(() => texture.SetPixels([0, 0, 255, 255])));
        Assert.Equal(1, DrawnIn(() => board.Mesh = mesh));
        Assert.Equal(1, DrawnIn(() =>
        {
            mesh.Positions[0] += Vector3.UnitX;
            // The positions are written straight into the array, which the mesh can't notice by
            // itself.
            mesh.MarkChanged();
        }));
        Assert.Equal(1, DrawnIn(() => Camera.OrthographicSize = 1));
        Assert.Equal(1, DrawnIn(() => Lighting.Everywhere.FogDensity = 0.5f));
        Assert.Equal(1, DrawnIn(() => board.Actor.ActiveSelf = false));
        // Everywhere is shared, so the fog must not stay behind for other tests.
        Lighting.Everywhere.FogDensity = 0;

        // Makes the change and steps three frames; a result of 1 means that it was drawn once and
        // that the screen was still again afterwards.
        int DrawnIn(Action change)
        {
            var before = Host.Display.DrawnFrames;
            change();
            Step(3);
            return Host.Display.DrawnFrames - before;
        }
    }

    [DrawnFact]
    public void What_is_new_comes_bit_by_bit_but_a_capture_has_it_all()
    {
        // With no time allowed, uploads are spread over as many frames as possible: the five
        // textures need at least five drawn frames, and the rest of the twenty must stay still.
        Host.Display.Device!.Uploads.Budget = TimeSpan.Zero;
        for (var i = 0; i < 5; i++) Put(Color.White, new(i * 0.3f - 0.6f, 0, 0), 0.2f).Material!.Texture = new(1, 1, [255, 0, 0, 255]);
        var before = Host.Display.DrawnFrames;
        Step(20);
        Assert.InRange(Host.Display.DrawnFrames - before, 5, 8);

        Put(Red, new(0, 1, 0), 0.2f).Material!.Texture = new(1, 1, [255, 255, 255, 255]);
        Put(Green, new(0.5f, 1, 0), 0.2f).Material!.Texture = new(1, 1, [255, 255, 255, 255]);
        Step();
        // One step isn't enough for both new boards, so the capture has to bring in what is still
        // waiting before it draws.
        Assert.Equal("0F0F", ColorAt(Screen.Capture()!, 225, 100));
    }

    [DrawnFact]
    public void What_was_prepared_is_there_at_once_and_nobody_saw_it()
    {
        Host.Display.Device!.Uploads.Budget = TimeSpan.Zero;
        var slopes = new Shader("Slopes", "float slope(vec2 at) { return dFdx(at.x) + dFdy(at.y); } vec4 paint() { return vec4(0.0, 1.0, 0.001 * slope(texCoord), 1.0); }");
        var hidden = new Actor("Hidden") { ActiveSelf = false };
        for (var i = 0; i < 5; i++)
        {
            var board = Put(Color.White, new(i * 0.3f - 0.6f, 0, 0), 0.2f, slopes);
            board.Material!.Texture = new(1, 1, [255, 0, 0, 255]);
            // Under an inactive parent the boards leave the scene's view, so whatever is uploaded
            // for them from here on comes from Prepare.
            board.Actor.SetParent(hidden);
        }
        Scene.Add(hidden);
        Step();
        var before = Host.Display.DrawnFrames;
        var ready = Renderer.Prepare(hidden);
        // Preparing goes on inside the frames, so the task can't finish without steps; the limit
        // keeps a task that never ends from hanging the test. DrawnFrames must not move meanwhile.
        for (var i = 0; i < 100 && !ready.IsCompleted; i++) Step();
        Assert.True(ready.IsCompletedSuccessfully);
        Assert.Equal(before, Host.Display.DrawnFrames);
        hidden.ActiveSelf = true;
        Step(5);
        // All five appear in a single drawn frame, even with a budget of zero, because nothing is
        // left to upload.
        Assert.Equal(before + 1, Host.Display.DrawnFrames);
        Assert.Equal("0F0F", ColorAt(0.6f, 0));
        Assert.Empty(Lines);
    }

    [DrawnFact]
    public void What_is_made_ready_may_change_meanwhile()
    {
        AddCamera();
        var tree = new Actor("Tree") { ActiveSelf = false };
        Scene.Add(tree);
        // Each shader has a name and a text of its own, so none can share work with another and
        // preparing takes many frames.
        for (var i = 0; i < 40; i++) Put(Color.White, default, 0.2f, new Shader("Many" + i, $"vec4 paint() {{ return vec4({i}.0); }}")).Actor.SetParent(tree);
        var ready = Renderer.Prepare(tree);
        var frames = 0;
        for (; frames < 400 && !ready.IsCompleted; frames++)
        {
            Step();
            // Takes away one board and adds another in every frame, so the preparation meets
            // objects that are gone and children it didn't know.
            tree.Children[0].Destroy();
            Put(Color.White, default, 0.2f).Actor.SetParent(tree);
        }
        Assert.True(ready.IsCompletedSuccessfully);
        // Had it been done in three frames or fewer, hardly anything would have changed meanwhile
        // and the test would show nothing.
        Assert.True(frames > 3, "It was ready at once.");
        Assert.Empty(Lines);
    }

    [DrawnFact]
    public void A_picture_of_a_texture_is_upright_and_can_be_read_back_at_once()
    {
        Put(Red, new(0.25f, 0.5f, 0));
        Put(Green.WithAlpha(0.4f), new(0, -0.5f, 0), 1, Shaders.Transparent);
        var camera = AddCamera();
        // A disabled camera isn't drawn with the frames, only when Render is called.
        camera.Enabled = false;
        (camera.Target, camera.Background, camera.OrthographicSize) = (new(10, 20), Color.Clear, 1);
        camera.Render();
        var picture = camera.Target.ToPicture();
        // Rows count from the top. Red stands in the upper half of the view, so finding it in row
        // 2 shows that the picture isn't upside down.
        Assert.Equal("F00F", ColorAt(picture, 7, 2));
        // Green with an alpha of 0.4 over a clear background: the colour is already multiplied by
        // its alpha, so both give 6 out of 15.
        Assert.Equal("0606", ColorAt(picture, 5, 17));
        Assert.Equal("0000", ColorAt(picture, 0, 2));

        var screen = Put(Color.White, new(0, 0, -5), 2);
        // Used as a texture, the same target must be upright too, with red at the upper right.
        screen.Material!.Texture = camera.Target;
        Assert.Equal("F00F", ColorAt(0.3f, 0.5f));
    }

    [DrawnFact]
    public void Missing_values_and_broken_shaders_are_seen_and_told_once()
    {
        // Its triangle asks for corners 1 and 2, but there is only one position.
        Put(Red, new(0, 0.8f, 0), 0.5f).Mesh = new() { Name = "Torn", Positions = [default], Normals = [default], Parts = [[0, 1, 2]] };
        Put(Red, new(-0.5f, 0, 0), 0.5f, new("Needy", "uniform vec4 _Nobody; vec4 paint() { return _Nobody; }"));
        Put(Red, new(0.5f, 0, 0), 0.5f, new("Bad", "vec4 paint() { return nonsense; }"));
        // A value nobody has set and a shader that doesn't compile both lead to the same striking
        // colour, so the board isn't simply missing.
        Assert.Equal("F0CF", ColorAt(-0.5f, 0));
        Assert.Equal("F0CF", ColorAt(0.5f, 0));
        // Several frames have been drawn by now, so a count of 1 shows that the message isn't
        // repeated with each.
        Assert.Equal(1, Lines.Count(line => line.Text.Contains("_Nobody")));
        Assert.Equal(1, Lines.Count(line => line.Text.Contains("\"Torn\"")));
        Assert.Equal(1, Lines.Count(line => line.Text.Contains("\"Bad\"")));
        Assert.DoesNotContain(Lines, line => line.IsError);
    }

    [DrawnFact]
    public void Canvases_lie_above_their_camera_by_order_and_those_without_one_above_all()
    {
        Put(Red, default, 2);
        var front = AddCamera(depth: 5);
        (front.Clear, front.Layers) = (CameraClear.Depth, LayerMask.None);
        Host.Display.Add(new Strip(0, null, 0.2f, SKColors.White));
        Host.Display.Add(new Strip(9, Camera, 0.8f, SKColors.Black));
        Host.Display.Add(new Strip(3, Camera, 1, SKColors.Yellow));
        Host.Display.Add(new Strip(1, front, 0.5f, SKColors.Blue));
        // From the left, each strip ends where the next below it comes out. White has no camera
        // and lies on top; blue belongs to the later camera; black and yellow share the first
        // camera, where order 9 lies above 3. The order of adding plays no part.
        Assert.Equal(["FFFF", "00FF", "000F", "FF0F"], new[] { -0.9f, -0.3f, 0.3f, 0.9f }.Select(x => ColorAt(x, 0)));
    }

    [DrawnFact]
    public void What_a_canvas_hides_is_not_drawn_until_it_lets_it_be_seen()
    {
        var board = Put(Red, default, 2);
        Host.Display.Add(new Strip(0, null, 0.2f, SKColors.White));
        var cover = new Strip(1, null, 0.5f, SKColors.Blue) { HidesOthers = true };
        Host.Display.Add(cover);
        // The cover paints only the left half but claims to hide everything, so the right half
        // stays empty: the board beneath isn't drawn even where it could be seen.
        Assert.Equal(["00FF", "0000"], new[] { -0.5f, 0.5f }.Select(x => ColorAt(x, 0)));
        Step();
        var before = Host.Display.DrawnFrames;
        // A change beneath the cover must not cause a frame.
        board.Transform.LocalPosition = new(0.1f, 0, 0);
        Step();
        Assert.Equal(before, Host.Display.DrawnFrames);
        // The version of the strip stays the same, so the display has to notice this switch by
        // itself and draw the board at its new place.
        cover.HidesOthers = false;
        Assert.Equal(["00FF", "F00F"], new[] { -0.5f, 0.5f }.Select(x => ColorAt(x, 0)));
    }

    /// <summary>Covers a share of the target from the left.</summary>
    sealed class Strip(int order, Camera? camera, float share, SKColor color) : ICanvasPainter
    {
        public int Order => order;
        public Camera? Camera => camera;
        public bool HidesOthers { get; set; }
        public long Version => 1;

        public void Paint(SKCanvas canvas, Vector2 size)
        {
            using var paint = new SKPaint { Color = color };
            canvas.DrawRect(0, 0, size.X * share, size.Y, paint);
        }
    }

    [DrawnFact]
    public void Many_of_a_kind_keep_their_own_places_and_colours()
    {
        var material = new Material(Shaders.Unlit);
        foreach (var (x, color) in new[] { (-0.5f, Blue), (0.5f, Color.White) })
        {
            var board = Put(color, new(x, -0.5f, 0), 0.2f);
            (board.Material, board.Tint) = (material, color);
        }
        Assert.Equal(["00FF", "FFFF"], new[] { -0.5f, 0.5f }.Select(x => ColorAt(x, -0.5f)));
    }

    [DrawnFact]
    public void A_skinned_mesh_follows_its_bones()
    {
        // The flag finds its bone by the name Tip. All four corners hang on it with full weight,
        // so the mesh goes wherever the bone goes and leaves its old place black.
        var skeleton = new Actor("Root").With(new Actor("Tip"));
        skeleton.Add(new Skeleton());
        skeleton.Add(new SkinnedMeshRenderer { Mesh = flag, Material = new(Shaders.Unlit) });
        Scene.Add(skeleton);
        Assert.Equal("FFFF", ColorAt(0, 0));
        skeleton.Find("Tip")!.Transform.LocalPosition = new(0, 1, 0);
        Assert.Equal("000F", ColorAt(0, 0));
        Assert.Equal("FFFF", ColorAt(0, 1));
    }
    [DrawnFact]
    public void Somebody_dressed_in_prepared_parts_is_seen_as_a_whole()
    {
        Host.Display.Device!.Uploads.Budget = TimeSpan.Zero;
        var model = new Actor("Root").With(new Actor("Tip"));
        var skeleton = model.Add(new Skeleton());
        // Makes four renderers that name their skeleton directly, because their actors aren't part
        // of the model yet. Without a mesh they show nothing.
        SkinnedMeshRenderer[] Parts(Mesh? mesh) => [.. Enumerable.Range(0, 4).Select(_ => new Actor("Part").Add(new SkinnedMeshRenderer { Skeleton = skeleton, Mesh = mesh, Material = new(Shaders.Unlit) }))];
        var (worn, ready) = (Parts(null), Parts(flag));
        Scene.Add(model.With([.. worn.Select(part => part.Actor)]));
        // These actors never join the scene; they only serve to have their meshes and materials
        // uploaded.
        var preparing = Renderer.Prepare(new Actor("Ready").With([.. ready.Select(part => part.Actor)]));
        for (var i = 0; i < 100 && !preparing.IsCompleted; i++) Step();
        var before = Host.Display.DrawnFrames;
        // Each worn part takes what its prepared counterpart holds. With a budget of zero, four
        // parts that still needed uploads would appear one by one; here a single drawn frame shows
        // them all.
        foreach (var (part, next) in worn.Zip(ready)) part.TakeOver(next);
        Step(5);
        Assert.Equal(before + 1, Host.Display.DrawnFrames);
        Assert.Equal("FFFF", ColorAt(0, 0));
        // The parts must still follow the model's skeleton after the takeover.
        model.Find("Tip")!.Transform.LocalPosition = new(0, 1, 0);
        Assert.Equal("000F", ColorAt(0, 0));
    }
}
