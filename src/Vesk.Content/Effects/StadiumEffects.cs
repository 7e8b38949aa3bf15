/*
 * Builds the named particle effects that are laid on a canvas, each as one mold. All pairs an
 * effect's name with a Layer.OnCanvas that stacks up to three parts from Mix, such as swelling
 * pictures, thrown scraps and glints. A with expression after a part copies it with other spin,
 * gravity or course over its life. The icon effects and the flying bullet call Endless on each of
 * their parts, while the others are bursts or are limited by ForSeconds.
 */
using Kiln;

namespace Vesk.Content.Effects;

/// <summary>Effects on the canvases of the stadium screens and of the album.</summary>
static class StadiumEffects
{
    /// <summary>
    /// Five effects share this array, so a change recolours the name, the finalized flash, the
    /// landing, the icon pulse and the achievement together.
    /// </summary>
    static readonly Color[] gold = [Palette.Gold400, Palette.Gold200, Palette.Chalk0];
    /// <summary>
    /// An array of one, because Glints takes a list of colours to choose from.
    /// </summary>
    static readonly Color[] chalk = [Palette.Chalk0];

    /// <summary>
    /// A collection expression is filled completely on each call, so every mold here exists before
    /// the caller reads the first pair. In Eff_IconRay the colour goes from clear to white at half
    /// of the life and back to clear, so that each repeat starts and ends unseen. The bullet's
    /// trail shrinks to a fifth while it fades.
    /// </summary>
    public static IEnumerable<KeyValuePair<string, Mold>> All() =>
    [
        // Over the whole width of the stadium's name.
        new("Eff_NameEffects", Layer.OnCanvas(
            Mix.Glints(30, new(620, 90, 0), 90, gold).ForSeconds(1),
            Mix.Rising(Sprites.Paper, 45, new(620, 20, 0), 150, 44, Mix.WinColors, 0.9f).ForSeconds(0.6f) with { Spin = (-300, 300) })),
        new("Eff_FinalizedFlash", Layer.OnCanvas(
            Mix.Swelling(null, Palette.Chalk0, 300, 0.3f),
            Mix.Swelling(Sprites.Rays, Palette.Gold200, 420, 0.55f) with { Spin = 25 },
            Mix.Thrown(Sprites.Star, 9, 200, 46, gold, 0.8f))),
        new("Eff_EliteSupport_shot", Layer.OnCanvas(
            Mix.Swelling(Sprites.Ring, Palette.Gold200, 320),
            Mix.Dust(14, 200, 90, [Palette.Gold200, Palette.Chalk0]))),
        // Its tail stays behind while it flies.
        new("Eff_EliteSupport_bullet", Layer.OnCanvas(
            Mix.Rising(null, 50, new(10, 10, 0), 0, 100, [Palette.Gold400.WithAlpha(0.6f), Palette.Gold200.WithAlpha(0.6f)], 0.45f).Endless() with
            {
                StaysInWorld = true, SizeOverLife = [new(0, 1), new(1, 0.2f)], ColorOverLife = [new(0, Color.White), new(1, Color.Clear)]
            },
            Mix.Glints(14, new(60, 60, 0), 44, chalk).Endless() with { StaysInWorld = true })),
        new("Eff_EliteSupport_Landing", Layer.OnCanvas(
            Mix.Swelling(null, Palette.Gold200, 260, 0.3f),
            Mix.Swelling(Sprites.Ring, Palette.Chalk0, 380),
            Mix.Thrown(Sprites.Paper, 20, 230, 40, gold, 0.9f))),
        new("Eff_UseItem_2D", Layer.OnCanvas(
            Mix.Swelling(Sprites.Rays, Palette.Turf300, 520, 0.7f) with { Spin = 25 },
            Mix.Swelling(Sprites.Ring, Palette.Chalk0, 420),
            Mix.Thrown(Sprites.Paper, 28, 300, 46, Mix.WinColors))),
        new("Eff_Nice", Layer.OnCanvas(
            Mix.Swelling(Sprites.Ring, Palette.Flare300, 200),
            Mix.Thrown(Sprites.Heart, 10, 150, 46, [Palette.Flare500, Palette.Flare300], 1.3f) with { Turn = (-20, 20), Spin = (-30, 30), Gravity = new(0, 60, 0) })),
        // The two that mark an icon on the carousel.
        new("Eff_IconRay", Layer.OnCanvas(
            Mix.Swelling(Sprites.Rays, Palette.Chalk0.WithAlpha(0.8f), 330, 2).Endless(1) with { Turn = (0, 360), Spin = 20, ColorOverLife = [new(0, Color.Clear), new(0.5f, Color.White), new(1, Color.Clear)], SizeOverLife = [new(0, 0.85f), new(1, 1)] },
            Mix.Glints(5, new(220, 220, 0), 44, chalk).Endless())),
        new("Eff_iconpulse_Flash", Layer.OnCanvas(
            Mix.Swelling(Sprites.Ring, Palette.Gold400, 320, 0.9f).Endless(0.8f),
            Mix.Glints(7, new(230, 230, 0), 50, gold).Endless())),
        new("Eff_Achievement", Layer.OnCanvas(
            Mix.Swelling(Sprites.Rays, Palette.Gold200, 460, 1) with { Spin = 25 },
            Mix.Glints(16, new(240, 240, 0), 60, gold).ForSeconds(1.2f),
            Mix.Thrown(Sprites.Paper, 26, 260, 42, Mix.WinColors, 1.3f)))
    ];
}
