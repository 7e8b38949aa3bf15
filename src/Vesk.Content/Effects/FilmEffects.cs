using System.Numerics;
using Kiln;

namespace Vesk.Content.Effects;

/// <summary>The effects in a duel's films, by the names used there. Particles stay where they were thrown up while the footballer runs on.</summary>
static class FilmEffects
{
    static readonly Color coral = Color.Hex("FF7A59"), soil = Color.Hex("7A5A3C");

    /// <summary>From the chest down to the grass.</summary>
    static readonly Vector3 feet = new(0, -1.05f, 0);

    public static IEnumerable<KeyValuePair<string, Mold>> All() =>
    [
        // Two bodies meet.
        new("dust", Layer.InWorld(
            Left(Mix.Dust(16, 1, 0.34f, [Palette.Chalk0, Palette.Chalk100])),
            new(Left(Mix.Swelling(Sprites.GroundRing, Palette.Chalk0, 2.2f, 0.35f)), feet),
            new(Left(Mix.Thrown(Sprites.Grass, 12, 1, 0.15f, [Palette.Turf400, Palette.Turf600], 0.9f)), feet))),
        // A sliding tackle.
        new("grass", Layer.InWorld(
            Ploughed(Sprites.Grass, 55, 0.15f, [Palette.Turf400, Palette.Turf500, Palette.Turf700]),
            Ploughed(Sprites.Paper, 26, 0.07f, [soil]))),
        // The foot burns before it strikes.
        new("flame", Layer.InWorld(
            Left(Mix.Rising(Sprites.Flame, 60, new(0.1f, 0.1f, 0.1f), 0.22f, 0.36f, [Palette.Gold400, coral, coral], 0.3f).ForSeconds(0.5f)) with { Turn = (-25, 25), SizeOverLife = [new(0, 1), new(1, 0.25f)] })),
        // A special move pushes the air.
        new("wave", Layer.InWorld(
            Left(Mix.Swelling(Sprites.ThinRing, Palette.Chalk0, 2.6f, 0.4f)),
            Left(Mix.Swelling(Sprites.ThinRing, Palette.Turf300, 1.8f, 0.4f)),
            Left(Mix.Swelling(Sprites.Rays, Palette.Chalk0, 2.3f, 0.3f)))),
        // A win.
        new("paper", Layer.InWorld(new Layer(Left(Mix.Thrown(Sprites.Paper, 60, 0.6f, 0.12f, Mix.WinColors, 2.6f)) with
        {
            Shape = ParticleShape.Box,
            BoxSize = new(2.6f, 0.5f, 2.6f),
            Rate = 46,
            Duration = 3,
            Speed = (0, 0.3f),
            Drag = 1.2f,
            Gravity = new(0, -2.6f, 0)
        }, new(0, 3.4f, 0))))
    ];

    static ParticleEffect Left(ParticleEffect effect) => effect with { StaysInWorld = true };

    static ParticleEffect Ploughed(Picture picture, float rate, float size, Color[] colors) => Left(Mix.Thrown(picture, 0, 1, size, colors, 0.9f)) with
    {
        Rate = rate,
        Duration = 0.45f,
        Shape = ParticleShape.Cone,
        Spread = 48,
        Speed = (1.4f, 3.4f),
        Gravity = new(0, -7, 0)
    };
}
