/*
 * Opens nine canvases with sample data in a grid of three columns. Each one gets a full 1080 by
 * 1920 rectangle that is scaled to a third, so it is laid out as on a whole screen, over a flat
 * background in alternating colours.
 */
namespace Vesk.Cutscene;

/// <summary>All words, names and stars that come over cut-scenes, each on a small screen of its own.</summary>
sealed class FilmCanvasesScene : ShowcasePage
{
    const int Columns = 3;
    const float Share = 1f / Columns, Width = 1080, Height = 1920;

    public override string Name => "FilmCanvases";

    public override double Seconds => 2;

    protected override void Build(Actor page)
    {
        // The second sample is an opponent with a long name, so PlayerEntry and the round titles
        // are shown for both sides.
        var (player, other) = (new PlayerStatusParameter("Idris Okavu", 3840, 30, 30, 40), new PlayerStatusParameter("Bartholomäus Wiesengrund", 12450, 55, 25, 20) { isOpponent = true });
        (string, object?)[] panels =
        [
            ("PlayerEntry", player), ("PlayerEntry", other), ("TeamViewVS", new PlayerStatusParameter("Harbour Lights", 31200) { isOpponent = true }),
            ("RoundTitleWE", new RoundTitleParameter(player, 0)), ("RoundTitleVS", new RoundTitleParameter(other, 2)), ("PlayerGet", new PlayerGetParameter(player.name)),
            ("ThreeStar0", new ThreeStarParameter([true, false, true])), ("ThreeStar0", new ThreeStarParameter([true, false])), ("Goal", null)
        ];
        for (var i = 0; i < panels.Length; i++)
        {
            var screen = Actor.WithRect(panels[i].Item1).On(page);
            // Scaled about its middle.
            screen.At((i % Columns + 0.5f) * Width * Share - Width / 2, (i / Columns + 0.5f) * Height * Share - Height / 2, Width, Height);
            // The first screen is placed at -360, -640, so its middle is at 180, 320. Scaled to a
            // third, it covers 0 to 360 across and 0 to 640 down.
            screen.Transform.LocalScale = new(Share);
            Ui.Picture(Draw.Flat(i % 2 == 0 ? Palette.Turf700 : Palette.Ink600)).On(screen).Fill();
            // Each name in the table must be one that Make can build, as its result is used
            // without a check.
            var panel = DemoUI.Make(panels[i].Item1)!;
            panel.On(screen);
            panel.Open(panels[i].Item2);
        }
    }
}
