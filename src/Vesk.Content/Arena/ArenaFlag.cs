/*
 * Builds one flag as an actor at the top of its pole, with a cloth mesh shared by the flags on
 * that side and a material of its own. Build reads the measures, paints the stadium's own picture
 * and hangs up cloth and pole. Afterwards Show swaps only the material's texture and Glow only its
 * colour, while the waving happens in ArenaShaders.Flag.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content.Arena;

/// <summary>One of the two flags behind the player. Its pole stands at the edge of the picture, the cloth flies inwards.</summary>
public sealed class ArenaFlag : Component
{
    const int Across = 20, Down = 12, Pixels = 384;

    /// <summary>
    /// Built on first use, then shared. The left cloth runs towards +x from its pole and the right
    /// one towards -x, so both fly inwards.
    /// </summary>
    static readonly Lazy<Mesh> left = new(() => MakeCloth(1)), right = new(() => MakeCloth(-1));

    readonly Dictionary<Picture, Texture> textures = [];
    readonly Material cloth = new(ArenaShaders.Flag);
    Texture? plain;
    /// <summary>
    /// The colour at Glow 0. It is kept apart because Glow overwrites the material's colour and has
    /// to start from the same value each time.
    /// </summary>
    Color light;

    /// <summary>The middle of the cloth, relative to the top of the pole.</summary>
    public Vector3 Middle { get; private init; }

    internal static ArenaFlag Build(ArenaLook look, bool isRight)
    {
        var side = isRight ? 1 : -1;
        var pole = ArenaLook.Measures("cameras").GetProperty("visit").GetProperty("flagPoles");
        var (x, height, z) = (pole[0].GetSingle(), pole[1].GetSingle(), pole[2].GetSingle());
        var size = Size();
        var flag = new ArenaFlag { Middle = new(-side * size.X / 2, -size.Y / 2, -0.3f) };
        flag.cloth.Color = flag.light = look.Tint;
        flag.plain = Paint(SkiaPictures.Draw(new(300, 200), (canvas, area) =>
        {
            canvas.Fill(area, 0, look.Second);
            canvas.Fill(new SkiaSharp.SKRect(area.Left, area.Top + area.Height * 0.34f, area.Right, area.Top + area.Height * 0.66f), 0, Color.White);
            Draw.Icon("ball", 60, look.Second, look.Second).PaintOn(canvas, Strokes.Around(area.Middle(), area.Height * 0.13f));
        }));
        flag.cloth.Texture = flag.plain;
        var actor = new Actor(isRight ? "FlagR" : "FlagL");
        actor.Transform.LocalPosition = new(side * x, height, z);
        actor.Add(new MeshRenderer(isRight ? right.Value : left.Value, flag.cloth));
        // The actor sits at the top of the pole, so the post starts at -height, on the ground, and
        // ends 0.1 above the cloth.
        var post = ArenaPart.Of("Pole", new(Shaders.Unlit) { Color = Color.Hex("E4ECE7") * look.Tint }, builder => builder.Cylinder(new(0, -height, 0), 0.028f, 0.022f, height + 0.1f, 8));
        post.Show(actor);
        actor.Add(flag);
        return flag;
    }

    /// <summary>From 0 (lit by the time of day) to 1 (shining by itself).</summary>
    public float Glow
    {
        set => cloth.Color = Color.Lerp(light, new(1.2f, 1.2f, 1.2f), value);
    }

    /// <param name="picture">Null shows the stadium's own.</param>
    public void Show(Picture? picture)
    {
        if (picture == null) cloth.Texture = plain;
        else if (textures.TryGetValue(picture, out var known)) cloth.Texture = known;
        else cloth.Texture = textures[picture] = Paint(picture);
    }

    static Texture Paint(Picture picture) => new(Pixels, Pixels * 2 / 3, picture.ToPixels(Pixels, Pixels * 2 / 3));

    static Vector2 Size()
    {
        var size = ArenaLook.Measures("cameras").GetProperty("visit").GetProperty("flag");
        return new(size[0].GetSingle(), size[1].GetSingle());
    }

    static Mesh MakeCloth(int side)
    {
        var size = Size();
        // Extra.y tells the shader to mirror the picture: on the right flag u still grows away
        // from the pole, which there runs from right to left.
        var builder = new MeshBuilder { Extra = new(side, side < 0 ? 1 : 0, 0, 0) };
        for (var i = 0; i <= Across; i++)
            for (var j = 0; j <= Down; j++)
            {
                var (u, v) = ((float)i / Across, (float)j / Down);
                builder.Corner(new(side * u * size.X, -v * size.Y, 0), -Vector3.UnitZ, new(u, v));
            }
        for (var i = 0; i < Across; i++)
            for (var j = 0; j < Down; j++)
            {
                // Corners are stored column by column, 13 to a column. For i = 2, j = 3 this gives
                // 29, and the triangles are 29, 42, 43 and 29, 43, 30.
                var at = i * (Down + 1) + j;
                builder.Triangle(at, at + Down + 1, at + Down + 2);
                builder.Triangle(at, at + Down + 2, at + 1);
            }
        return builder.Build("Flag");
    }
}
