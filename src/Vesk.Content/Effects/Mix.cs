using System.Numerics;
using Kiln;

namespace Vesk.Content.Effects;

/// <summary>What effects are made of. Sizes and reaches are in the effect's units, so the same dust works on canvases and among models.</summary>
static class Mix
{
    /// <summary>Long enough to give off one burst.</summary>
    const float Moment = 0.05f;

    const float Drag = 3;

    static readonly Keyframe<Color>[] fading = [new(0, Color.White), new(0.45f, Color.White), new(1, Color.Clear)];
    static readonly Keyframe<Color>[] comingAndGoing = [new(0, Color.Clear), new(0.25f, Color.White), new(0.6f, Color.White), new(1, Color.Clear)];

    /// <summary>The colours of a win.</summary>
    public static Color[] WinColors { get; } = [Palette.Turf400, Palette.Chalk0, Palette.Turf400, Palette.Chalk0, Palette.Gold400];

    /// <summary>One picture that grows to its size and fades.</summary>
    public static ParticleEffect Swelling(Picture? picture, Color color, float size, float life = 0.45f, float delay = 0) => Once(1, life, delay) with
    {
        Speed = 0,
        Picture = picture,
        Size = size,
        Colors = [color],
        SizeOverLife = [new(0, 0.2f), new(0.25f, 0.7f), new(0.5f, 0.89f), new(0.75f, 0.97f), new(1, 1)]
    };

    /// <summary>One picture that pops up, stays and fades.</summary>
    /// <param name="from">The size it starts with, as a share of its full size.</param>
    public static ParticleEffect Popping(Picture picture, float size, float life, float from = 0, float delay = 0)
    {
        var pop = 0.3f / life;
        var over = from > 1 ? 0.93f : 1.1f;
        return Once(1, life, delay) with
        {
            Speed = 0,
            Picture = picture,
            Size = size,
            SizeOverLife = [new(0, from), new(pop * 0.6f, over), new(pop, 1), new(1, 1)],
            ColorOverLife = [new(0, Color.White.WithAlpha(0.4f)), new(pop * 0.4f, Color.White), new(1 - 0.2f / life, Color.White), new(1, Color.Clear)]
        };
    }

    /// <summary>Chalk dust that flies apart and hangs for a moment.</summary>
    public static ParticleEffect Dust(int count, float reach, float size, Color[] colors, float life = 0.7f) => Once(count, life) with
    {
        Shape = ParticleShape.Disc,
        Radius = reach * 0.12f,
        Speed = (reach * Drag * 0.5f, reach * Drag * 1.1f),
        Drag = Drag,
        Life = (life * 0.6f, life),
        Size = (size * 0.6f, size),
        Turn = (0, 360),
        Picture = Sprites.Chalk,
        Colors = colors,
        SizeOverLife = [new(0, 0.6f), new(1, 1.6f)],
        ColorOverLife = fading
    };

    /// <summary>Small things that are thrown up and fall, turning.</summary>
    public static ParticleEffect Thrown(Picture picture, int count, float reach, float size, Color[] colors, float life = 1.1f, float delay = 0) => Once(count, life, delay) with
    {
        Shape = ParticleShape.Ball,
        Radius = reach * 0.1f,
        Speed = (reach * 1.2f, reach * 3),
        Drag = 2,
        Gravity = new(0, -reach * 2.2f, 0),
        Life = (life * 0.6f, life),
        Size = (size * 0.6f, size),
        Turn = (0, 360),
        Spin = (-400, 400),
        Picture = picture,
        Colors = colors,
        ColorOverLife = fading
    };

    /// <summary>Small things that rise out of a flat box as long as the effect goes on.</summary>
    public static ParticleEffect Rising(Picture? picture, float rate, Vector3 box, float height, float size, Color[] colors, float life = 1) => new()
    {
        Shape = ParticleShape.Box,
        BoxSize = box,
        Spread = 6,
        Rate = rate,
        Speed = (height / life * 0.7f, height / life * 1.1f),
        Life = (life * 0.7f, life),
        Size = (size * 0.6f, size),
        Picture = picture,
        Colors = colors,
        ColorOverLife = comingAndGoing
    };

    /// <summary>Glints that come and go in place.</summary>
    public static ParticleEffect Glints(float rate, Vector3 box, float size, Color[] colors) => Rising(Sprites.Glint, rate, box, 0, size, colors, 0.6f) with
    {
        SizeOverLife = [new(0, 0), new(0.4f, 1), new(1, 0)],
        Turn = (-12, 12)
    };

    public static ParticleEffect ForSeconds(this ParticleEffect effect, float seconds) => effect with { Duration = seconds };

    /// <summary>Goes on until it is stopped.</summary>
    public static ParticleEffect Endless(this ParticleEffect effect, float round = 1) => effect with { Loops = true, Duration = round };

    static ParticleEffect Once(int count, float life, float delay = 0) => new() { Bursts = [new(0, count)], Duration = Moment, Delay = delay, Life = life, ColorOverLife = fading };
}
