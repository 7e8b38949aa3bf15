using System.Numerics;
using Kiln;
using Vesk.Contract;

namespace Vesk.Content.Effects;

/// <summary>Effects around a life-size footballer.</summary>
static class PlayerEffects
{
    /// <summary>Auras follow a point at this height.</summary>
    const float Hip = 0.65f;

    static readonly Vector3 ground = new(0.9f, 0, 0.9f);

    public static IEnumerable<KeyValuePair<string, Mold>> All() =>
    [
        new("Eff_Hissastsu_Red", Aura(POWER_TYPE.Red)),
        new("Eff_Hissastsu_Blue", Aura(POWER_TYPE.Blue)),
        new("Eff_Hissastsu_Yellow", Aura(POWER_TYPE.Yellow)),
        new("Appearance", Layer.InWorld(
            // A column of light made of small pieces: large particles that are mostly empty cost the most.
            Mix.Rising(null, 36, new(0.25f, 0, 0.1f), 2.2f, 0.48f, [Palette.Chalk0.WithAlpha(0.6f), Palette.Turf300.WithAlpha(0.5f)], 0.5f).ForSeconds(0.45f),
            new(Mix.Swelling(Sprites.GroundRing, Palette.Chalk0, 1.7f, 0.6f), new(0, 0.03f, 0)),
            new(Mix.Dust(10, 0.9f, 0.3f, [Palette.Chalk0]), new(0, 0.15f, 0)),
            new(Mix.Thrown(Sprites.Grass, 18, 1.1f, 0.15f, [Palette.Turf400, Palette.Turf500]), new(0, 0.2f, 0)),
            new(Mix.Thrown(Sprites.Paper, 18, 1.4f, 0.13f, Mix.WinColors, 1.4f, 0.15f), new(0, 1, 0)))),
        new("Eff_Exit_3D", Layer.InWorld(
            Mix.Rising(Sprites.Chalk, 44, ground with { Y = 1.4f }, 0.7f, 0.42f, [Palette.Chalk0], 0.8f).ForSeconds(0.5f) with { Turn = (0, 360) },
            new(Mix.Dust(8, 0.8f, 0.3f, [Palette.Chalk100]), new(0, 0.15f, 0)))),
        // Circles that rise where a player is about to appear.
        new("Waitting", Layer.InWorld(
            Mix.Rising(Sprites.GroundRing, 0, default, 1.8f, 1.3f, [Palette.Turf300]).Endless(0.6f) with { Bursts = [new(0, 1)], Size = 1.3f, Speed = 1.2f, Life = 1.5f, Spread = 0 },
            Mix.Rising(null, 14, ground, 1.7f, 0.1f, [Palette.Chalk0, Palette.Turf300], 1.3f).Endless())),
        new("Eff_UseItem_3D", Layer.InWorld(
            Mix.Swelling(Sprites.Rays, Palette.Gold200, 1.7f, 0.7f) with { Spin = 25 },
            Mix.Thrown(Sprites.Paper, 24, 1.5f, 0.13f, Mix.WinColors, 1.4f),
            Mix.Glints(14, new(1.6f, 1.2f, 0.4f), 0.3f, [Palette.Chalk0, Palette.Gold200]).ForSeconds(1)))
    ];

    /// <summary>Light that rises from the ground, with the energy's sign for players who can't tell its colour.</summary>
    static Mold Aura(POWER_TYPE power)
    {
        var colors = Palette.Energy(power);
        var feet = new Vector3(0, 0.1f - Hip, 0);
        return Layer.InWorld(
            new(Mix.Rising(Sprites.Flame, 16, new(0.9f, 0.2f, 0.5f), 1.5f, 0.7f, [colors.Base, colors.Base, colors.Light], 0.8f).Endless() with
            {
                // Visible at once.
                Bursts = [new(0, 4)],
                SizeOverLife = [new(0, 0.8f), new(0.3f, 1), new(1, 0.3f)]
            }, feet with { Y = feet.Y + 0.25f }),
            new(Mix.Rising(Sprites.Mark(power), 3, new(1.3f, 0.5f, 0.2f), 1.4f, 0.26f, [Color.White], 1.3f).Endless() with { Bursts = [new(0, 2)] }, feet + new Vector3(0, 0.35f, -0.3f)));
    }
}
