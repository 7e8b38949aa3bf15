/*
 * Shows each interface effect in three neighbouring cells of a six-column page, one cell per age.
 * Every cell holds a scaled-down place with one or two EffectSpecimens, whose delay lets the
 * effect reach its age when Seconds have passed.
 */
using System.Numerics;

namespace Vesk;

/// <summary>The effects of the interface, at three stages each.</summary>
public sealed class EffectsOnCanvasScene : ShowcasePage
{
    const int Columns = 6;
    /// <summary>
    /// The 45 cells fill eight rows, 8 × 236 = 1888 high.
    /// </summary>
    const float Width = 1080f / Columns, Height = 236;

    static readonly string[] effects =
    [
        "bad", "good", "great", "excellent", "perfect", "Eff_NameEffects", "Eff_FinalizedFlash", "Eff_EliteSupport_shot", "Eff_EliteSupport_bullet",
        "Eff_EliteSupport_Landing", "Eff_UseItem_2D", "Eff_Nice", "Eff_IconRay", "Eff_iconpulse_Flash", "Eff_Achievement"
    ];

    public override string Name => "EffectsOnCanvas";

    public override double Seconds => 2;

    protected override void Build(Actor page)
    {
        page.Add(new Image { Picture = Draw.Flat(Palette.Ink800) });
        for (var i = 0; i < effects.Length * EffectSpecimen.Ages.Count; i++)
        {
            var (name, age) = (effects[i / EffectSpecimen.Ages.Count], EffectSpecimen.Ages[i % EffectSpecimen.Ages.Count]);
            var (x, y) = (i % Columns * Width, i / Columns * Height);
            var place = Actor.WithRect(name);
            place.SetParent(page);
            // Anchored to the page's top left corner, where up is positive, hence the negated y.
            place.Rect.Place(new(0, 1), new(x + Width / 2, -y - Height / 2), Vector2.Zero);
            place.Transform.LocalScale = new(0.34f);
            // A grade is a burst and a word.
            foreach (var part in i < 5 * EffectSpecimen.Ages.Count ? (string[])[name + "_tapeff_vui", name + "_moji_vui"] : [name])
            {
                var specimen = Actor.WithRect(part);
                specimen.Add(new EffectSpecimen(part, Seconds - age));
                place.With(specimen);
            }
            if (i % EffectSpecimen.Ages.Count == 1) Label(page, name, x - 160, y + Height - 44, Width + 320, onDark: true);
        }
    }
}
