/*
 * Lays out a grid in which each effect takes three neighbouring cells, one per age, so two effects
 * share a row. Build makes an orthographic camera, a canvas for the names and one EffectSpecimen
 * per cell. Each specimen waits so long that its effect has reached its age when Seconds have
 * passed.
 */
namespace Vesk;

/// <summary>The effects around footballers and stadiums, at three stages each. The boxes are as tall as a player.</summary>
public sealed class EffectsInWorldScene : Showcase
{
    const int Columns = 6;
    const float Cell = 3.2f;

    /// <summary>Cut-ins last longer.</summary>
    static readonly double[] acts = [0.4, 3, 6.2];

    static readonly string[] effects =
    [
        "Eff_Hissastsu_Red", "Eff_Hissastsu_Blue", "Eff_Hissastsu_Yellow", "Appearance", "Eff_Exit_3D", "Waitting", "Eff_UseItem_3D",
        "dust", "grass", "flame", "wave", "paper", "Appearance_A", "Appearance_SS", "Eff_SetStadium", "Eff_HexagonZone", "Eff_HexagonZone_Rainbow",
        "PositionFlag", "EliteStone_White", "EliteStone_Rainbow"
    ];

    public override string Name => "EffectsInWorld";

    public override double Seconds => 7;

    public override void Build(Scene scene)
    {
        GameContent.Open();
        var eye = new Actor("Eye");
        eye.Transform.Position = new(0, 0, -20);
        // Half the view's height: 3.2 × 6 × 16 / 9 / 2 ≈ 17.07, so a 9:16 screen is exactly six
        // cells wide.
        eye.Add(new Camera { IsOrthographic = true, OrthographicSize = Cell * Columns * 16 / 9 / 2, Clear = CameraClear.Color, Background = Palette.Ink700 });
        scene.Add(eye);
        var canvas = Ui.Canvas("Names", CanvasOrder.FrontUi);
        scene.Add(canvas.Actor);
        for (var i = 0; i < effects.Length * EffectSpecimen.Ages.Count; i++)
        {
            var name = effects[i / EffectSpecimen.Ages.Count];
            // Names with the underscore take the longer ages; plain "Appearance" does not. Both
            // lists need equally many entries, all below Seconds, or the delay turns negative.
            var age = (name.StartsWith("Appearance_", StringComparison.Ordinal) ? acts : EffectSpecimen.Ages)[i % EffectSpecimen.Ages.Count];
            var (column, row) = (i % Columns, i / Columns);
            var place = new Actor(name);
            place.Transform.Position = new((column - (Columns - 1) / 2f) * Cell, (4.5f - row) * Cell, 0);
            // Counts effects, so it depends on the order of the names: the first twelve get a box.
            if (i < 12 * EffectSpecimen.Ages.Count) place.With(Player(name.StartsWith("Eff_His", StringComparison.Ordinal) ? 0.23f : 0.88f));
            place.Add(new EffectSpecimen(name, Seconds - age));
            scene.Add(place);
            // The middle specimen carries the name for all three. One world unit is 56.25 canvas
            // units (1080 / 19.2).
            if (i % EffectSpecimen.Ages.Count == 1)
                Ui.Text(TextStyles.Caption.Centered(), name, Palette.TextOnDarkSecond).On(canvas.Actor).At(column * 180 - 160, 960 - (4.5f - row) * Cell * 56.25f + 50, 500, 40);
        }
    }

    static Actor Player(float middle)
    {
        var player = new Actor("Player");
        player.Transform.LocalPosition = new(0, middle, 0.2f);
        player.Transform.LocalScale = new(0.45f, 1.75f, 0.2f);
        player.Add(new MeshRenderer(Meshes.Box, new Material(Shaders.Lit) { Color = Palette.Chalk300 }));
        return player;
    }
}
