/*
 * Stands twenty stadiums in five rows of four to compare grades 1 to 10 in one picture, lit for
 * hour 12 with no night. Each grade comes twice in its row, in the left half and in the right
 * half, where the mesh is asked for with the other flag.
 */
using System.Numerics;
using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <summary>The stadiums of all grades as they stand on the map, near, far and by night.</summary>
public sealed class StadiumGradesScene : Showcase
{
    const float Column = 56, Row = 78;

    static readonly string[] areas = ["Asia", "Europe", "SouthAmerica", "NorthAmerica", "Africa"];

    public override string Name => "StadiumGrades";

    public override void Build(Scene scene)
    {
        GameContent.Open();
        var light = TownLight.NewLighting();
        light.FogDensity = 0;
        TownLight.At(12, 0).Shine(light);
        // On the map CircleRadar.Show writes _Avatar as centre and reach. There is no radar here,
        // so the scene sets the origin and a reach of 60 itself.
        MaterialValues.Everywhere.Set("_Avatar", new Vector4(0, 0, 0, 60)).Set("_TownDrift", Vector4.Zero).Set("_TownSite", Vector4.Zero);
        var eye = new Actor("Eye");
        var turn = Angles.ToRotation(new(37, 0, 0));
        // Turning the offset by the same rotation as the eye keeps the origin on the middle ray,
        // 680 away; the eye ends up about 409 high.
        eye.Transform.Position = Vector3.Transform(new(0, 0, -680), turn);
        eye.Transform.Rotation = turn;
        eye.Add(new Camera { FieldOfView = 36, Near = 20, Far = 1900, Clear = CameraClear.Color, Background = Color.Hex("C2E1A6"), Lighting = light });
        scene.Add(eye);
        for (var i = 0; i < 20; i++)
        {
            // Integer division gives the row, and each row holds two grades: i = 6 is in row 1 and
            // gets 1 * 2 + 0 + 1 = 3, as does i = 4.
            var grade = i / 4 * 2 + i % 2 + 1;
            var stadium = new Actor($"Stadium {grade}");
            // The columns lie at -84, -28, 28 and 84, and the rows run from 132.6 in the back to
            // -179.4 in front.
            stadium.Transform.Position = new((i % 4 - 1.5f) * Column, 0, (1.7f - i / 4) * Row);
            var court = Forecourt.Build(30);
            court.Tint = Forecourt.TintOf(30, i % 4 < 2 ? 1 : 0, 0);
            var model = new Actor("Model");
            model.Transform.LocalScale = new(0.9f);
            model.Transform.LocalRotation = Angles.ToRotation(new(0, 20, 0));
            // Five areas against four columns shift the area from row to row, so the two stadiums
            // of a grade differ in it. The power goes from 1 to 7 and starts over at grade 8.
            model.Add(new MeshRenderer(StadiumModels.Mesh(grade, i % 4 > 1), StadiumModels.Material(areas[i % 5])) { Tint = StadiumModels.TintOf((POWER_TYPE_FLAG)((grade - 1) % 7 + 1)) });
            var ground = new Actor("Court");
            ground.Add(court);
            scene.Add(stadium.With(ground, model));
        }
    }
}
