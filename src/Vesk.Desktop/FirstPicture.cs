using System.Numerics;
using Kiln;
using Vesk.Town;

namespace Vesk.Desktop;

/// <summary>What the window shows while everything else starts: the game's name on its own dark green.</summary>
sealed class FirstPicture : SceneRecipe
{
    public const string SceneName = "FirstPicture";

    static readonly TextStyle lettering = new("Lettering", 150) { Align = TextAlign.Center, Lean = 0.14f };

    public override string Name => SceneName;

    public override void Build(Scene scene)
    {
        // The game's fonts are still on their way; this one is small.
        if (!Fonts.Has(lettering.Font)) Fonts.Add(lettering.Font, Path.Combine(GameData.Installed.Folder, "look/fonts/Display.ttf"), 1);
        var ground = Actor.WithRect("Ground", rect => rect.Fill());
        ground.Add(new Image { IsPlain = true, Color = Color.Hex("041C18") });
        var name = Actor.WithRect("Name", rect => rect.Place(new(0.5f), Vector2.Zero, new(1000, 200)));
        name.Add(new Label { Text = GameName.Read(), Style = lettering });
        var canvas = Actor.WithRect("Canvas").With(ground, name);
        canvas.Add(new Canvas { Order = int.MinValue, FillsScreen = true });
        scene.Add(canvas);
    }
}
