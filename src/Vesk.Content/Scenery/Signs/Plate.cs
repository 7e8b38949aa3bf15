using System.Numerics;
using Kiln;

namespace Vesk.Content.Scenery;

/// <summary>A picture that hangs over a point of the world, always as large as on a canvas.</summary>
public sealed class Plate : Component
{
    /// <summary>One point that the shader spreads out. The bounds leave room for the whole plate.</summary>
    static readonly Lazy<Mesh> mesh = new(static () =>
    {
        var builder = new MeshBuilder();
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-1, -1), (-1, 1), (1, 1), (1, -1)])
        {
            builder.Extra = new(x, y, 0, 0);
            builder.Corner(Vector3.Zero, -Vector3.UnitZ, new((x + 1) / 2f, (1 - y) / 2f));
        }
        builder.Triangle(0, 1, 2);
        builder.Triangle(0, 2, 3);
        return builder.Build("Plate").WithRoom(50, 50);
    });

    readonly MeshRenderer renderer;
    readonly Material material = new(SceneryShaders.Plate);
    Func<Picture>? painter;
    float scale;
    int turns;

    Plate(MeshRenderer renderer) => this.renderer = renderer;

    /// <summary>In pixels.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Canvas units between its point and its lower edge.</summary>
    public float Lift
    {
        get;
        set
        {
            field = value;
            Spread();
        }
    }

    /// <summary>A share of its full size.</summary>
    public float Share
    {
        get;
        set
        {
            field = value;
            Spread();
        }
    } = 1;

    public float Alpha
    {
        get => renderer.Tint.A;
        set => (renderer.Tint, renderer.Enabled) = (Color.White.WithAlpha(value), value > 0);
    }

    public static Plate Build(string name = "Plate")
    {
        var actor = new Actor(name);
        return actor.Add(new Plate(actor.Add(new MeshRenderer(mesh.Value))));
    }

    /// <summary>The last picture stays until the new one is painted.</summary>
    /// <param name="draw">Runs on a worker: lettering takes long the first time it is needed.</param>
    public void Show(Func<Picture> draw)
    {
        painter = draw;
        scale = ScaleNow;
        var turn = ++turns;
        Run(async () =>
        {
            var (units, drawn) = (scale, await Own(Task.Run(() => Paint(draw(), scale))));
            if (turn != turns || units != scale)
            {
                drawn.Dispose();
                return;
            }
            material.Texture?.Dispose();
            material.Texture = drawn;
            Size = new(drawn.Width, drawn.Height);
            Spread();
            renderer.Materials = [material];
        });
    }

    void Spread() => material.Set("_Plate", new Vector3(Size * Share, MathF.Round(Lift * scale) + Size.Y * Share / 2));

    /// <summary>Repaints it when the window's size changes, so that it stays sharp.</summary>
    protected override void Update()
    {
        if (painter != null && scale != ScaleNow) Show(painter);
    }

    /// <summary>Canvas units between the upper edge of the screen and a height on it in pixels.</summary>
    public static float FromTop(float height) => (Screen.Height - height) / ScaleNow;

    static float ScaleNow => MathF.Min(Screen.Width / Canvas.Reference.X, Screen.Height / Canvas.Reference.Y);

    static Texture Paint(Picture picture, float scale)
    {
        return Texture.From(picture, Even(picture.Width), Even(picture.Height), TextureFilter.Smooth);

        // An even number of pixels, so that its middle lies between two.
        int Even(float units) => Math.Max(2, (int)MathF.Ceiling(units * scale / 2) * 2);
    }

    /// <summary>Whether a place on the screen, in pixels, is on the plate.</summary>
    public bool Covers(Vector2 place, Camera camera)
    {
        var at = camera.WorldToScreen(Transform.Position);
        return renderer is { IsLive: true } && at.Z > 0 && MathF.Abs(place.X - at.X) <= Size.X / 2 && place.Y >= at.Y + Lift * scale && place.Y <= at.Y + Lift * scale + Size.Y;
    }

    protected override void OnDestroy() => material.Texture?.Dispose();
}
