/*
 * Builds four sample screens from the same pictures and text styles as the game, and writes them
 * side by side into one image. Screens wraps each of the methods Shop, Dialog, Result and Map in a
 * PageScene, loads it, steps the host and takes a snapshot. Loading the scene calls its Build,
 * which hands the method a Page. Show and Say then turn each call into an actor under the root.
 * Positions are counted from the upper left corner of a screen of 1080 by 1920, and parts are
 * added from back to front.
 */
using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content.Tests;

/// <summary>Parts of real screens, put together as controls will do it, to look at beside their designs.</summary>
static class ScreenSheets
{
    [Sheet]
    public static void Screens()
    {
        // Fonts and pictures are registered before any scene is built, as the pages use both text
        // styles and Assets.Load.
        TextStyles.AddFonts();
        PictureAssets.Register();
        using var host = new KilnHost();
        // Select is lazy and ToArray runs it page by page, so each snapshot is taken before the
        // next scene is loaded.
        var pages = new Action<Page>[] { Shop, Dialog, Result, Map }.Select(build =>
        {
            var scene = new PageScene(build);
            Scenes.Learn(scene);
            Scenes.LoadAlone(scene.Name);
            // Lets four frames pass after loading, so the snapshot shows the page as it stands
            // after them.
            for (var frame = 0; frame < 4; frame++) host.Step();
            // 810 by 1440 is three quarters of the 1080 by 1920 that the pages count in.
            return UiSnapshot.Take(810, 1440);
        }).ToArray();
        using var surface = SKSurface.Create(new SKImageInfo(810 * pages.Length, 1440));
        // Page i starts at i * 810, so the four fill a surface 3240 wide in the order of the array
        // above.
        for (var i = 0; i < pages.Length; i++) pages[i].PaintOn(surface.Canvas, SKRect.Create(i * 810, 0, 810, 1440));
        ContactSheet.Write(surface, nameof(Screens));
    }

    static void Shop(Page page)
    {
        page.Show(Draw.MenuFrame(), 0, 0, 1080, 1920);
        page.Say("Shop", TextStyles.Title, Palette.TextOnDark, 56, 48, 500, 92);
        page.Show(Draw.Sheet(), 0, 204, 1080, 1716);
        page.Show(Draw.RoundButton(), 920, 46, 112, 112).Show(Draw.Icon("close"), 950, 76, 52, 52);
        // The number is aligned right and its area ends at 878, which keeps it 14 short of the
        // chip's edge at 892.
        foreach (var (y, coin, number) in (ReadOnlySpan<(float, bool, string)>)[(50, true, "1.850"), (112, false, "24.600")])
            page.Show(Draw.Chip(shadow: false), 684, y, 208, 54).Show(Draw.Coin(coin), 692, y + 6, 42, 42).Say(number, TextStyles.Chip with { Align = TextAlign.Right }, Palette.TextOnDark, 740, y, 138, 54);
        var x = 36f;
        // Tabs are 326 wide and 340 apart, so they start at 36, 376 and 716 with 14 between them,
        // and the last ends at 1042.
        foreach (var (text, icon, chosen) in (ReadOnlySpan<(string, string, bool)>)[("Sets", "present", true), ("Gegenstände", "bag", false), ("Ausbau", "boost", false)])
        {
            page.Show(Draw.Tab(chosen), x, 240, 326, 104);
            // The chosen tab gives its icon a second colour; in the others both colours are that
            // of the text, so the icon looks like one piece.
            page.Show(Draw.Icon(icon, 48, Draw.TextOnTab(chosen), chosen ? Palette.Turf300 : Draw.TextOnTab(false)), x + 44, 268, 48, 48);
            page.Say(text, TextStyles.Tab, Draw.TextOnTab(chosen), x + 90, 240, 220, 104);
            x += 340;
        }
        page.Show(Draw.Sash(), 52, 380, 22, 44).Say("Sets", TextStyles.Section, Palette.TextOnLight, 94, 372, 600, 60);
        var top = 446f;
        // Rows are 200 high and 216 apart, so they start at 446, 662, 878, 1094 and 1310. The
        // names differ in length and the last row is Japanese, which tries the same styles and
        // areas on other text.
        foreach (var (icon, name, about, price, count) in (ReadOnlySpan<(string, string, string, string, string)>)[
            ("Set_Energy", "Energie-Starterpaket", "50 Energiebälle und je 3 Hochenergie-Karten", "300", "×1"),
            ("Icon_InvitationTicketB", "Einladungsticket-Bündel", "Fünf Tickets ab Rang B", "900", "×5"),
            ("Icon_EnergyBall", "Energieball", "Füllt den Vorrat für Duelle auf", "500", "×50"),
            ("Icon_CheckinBoosterGold", "Check-in-Verstärker", "Mehr Stadionpunkte für alle Gäste", "1.200", "×1"),
            ("Icon_MovingCandy", "カナル通りのスタジアム", "選手に勝負を挑もう。勝てば仲間になるよ。", "100", "×20")])
        {
            page.Show(Draw.Card(), 36, top, 1008, 200).Show(Assets.Load<Picture>("ItemIcon/" + icon), 58, top + 22, 156, 156);
            page.Show(Draw.CountPlate(), 168, top + 136, 62, 50).Say(count, TextStyles.ButtonS, Palette.TextOnDark, 168, top + 136, 62, 50);
            page.Say(name, TextStyles.Row, Palette.TextOnLight, 240, top + 18, 540, 60);
            page.Say(about, TextStyles.Caption with { Anchor = TextAnchor.Top }, Palette.TextOnLightSecond, 240, top + 78, 520, 90);
            page.Show(Draw.Button(ButtonKind.Primary, ButtonSize.Medium), 810, top + 50, 212, 98).Show(Draw.Coin(true), 850, top + 70, 50, 50);
            // The price gets 90 of the button's 98 units, counted from the top, as the lower edge
            // of a button is left free of text.
            page.Say(price, TextStyles.ButtonM with { Lean = 0 }, Draw.TextOn(ButtonKind.Primary), 896, top + 50, 110, 90);
            top += 216;
        }
    }

    static void Dialog(Page page)
    {
        // The dimming has to come between the backdrop and the dialog, or it would darken the
        // dialog too.
        page.Show(Assets.Load<Picture>("Backdrop/Town_Day"), 0, 0, 1080, 1920).Show(Draw.Dim(), 0, 0, 1080, 1920);
        // The icon is 148 high and starts at 526, so its middle lies at 600, right on the upper
        // edge of the dialog, and across at 540, the middle of the screen.
        page.Show(Draw.Dialog(), 70, 600, 940, 780).Show(Draw.DialogIcon("card"), 466, 526, 148, 148);
        page.Say("Spieler freigeben?", TextStyles.Heading, Palette.TextOnLight, 126, 700, 828, 90);
        page.Say("Möchtest du Joaquín Barrelo wirklich freigeben? Er verlässt alle Mannschaften. Das lässt sich nicht rückgängig machen.", TextStyles.BodyL, Palette.TextOnLight, 126, 800, 828, 170);
        page.Show(Draw.Strip(), 126, 1004, 828, 156).Show(Draw.Face(null, ground: Draw.GoldGround), 158, 1024, 112, 112).Say("Joaquín Barrelo", TextStyles.Row, Palette.TextOnLight, 296, 1028, 400, 60);
        page.Say("Freundschaftsstufe 6", TextStyles.Caption, Palette.TextOnLightSecond, 296, 1086, 400, 40).Show(Draw.Coin(false), 776, 1060, 48, 48).Say("+240", TextStyles.Row, Palette.TextOnLight, 836, 1050, 100, 66);
        // The two buttons run from 126 to 528 and from 552 to 954, so together with the gap of 24
        // they are as wide as the text above them.
        page.Show(Draw.Button(ButtonKind.Secondary), 126, 1204, 402, 124).Say("Abbrechen", TextStyles.ButtonL, Draw.TextOn(ButtonKind.Secondary), 126, 1204, 402, 114);
        page.Show(Draw.Button(ButtonKind.Danger), 552, 1204, 402, 124).Say("Freigeben", TextStyles.ButtonL, Draw.TextOn(ButtonKind.Danger), 552, 1204, 402, 114);
    }

    static void Result(Page page)
    {
        page.Show(Assets.Load<Picture>("Backdrop/Stadium_Night_Soft"), 0, 0, 1080, 1920).Show(Draw.WinPage(), 0, 0, 1080, 1920).Show(Draw.Burst(0, 0.5f, 0.28f), 0, 0, 1080, 1920);
        page.Show(Assets.Load<Picture>("TextImage/German/Text_Win"), 250, 150, 580, 230).Show(Assets.Load<Picture>("TextImage/German/giant_killing"), 380, 400, 320, 84);
        page.Show(Draw.DarkCard(), 36, 640, 1008, 1058);
        // The faces come after the card because they overlap its upper edge at 640. Both keep 96
        // from their side of the screen: the right one ends at 984.
        page.Show(Draw.Face(null, Palette.Turf400), 96, 548, 212, 212).Show(Draw.Face(null, Palette.Rival400, Draw.RivalGround), 772, 548, 212, 212);
        page.Say("5,412", TextStyles.NumberM, Palette.TextOnDarkAccent, 60, 850, 220, 90).Say("3,977", TextStyles.NumberM, Palette.Rival200, 800, 850, 220, 90);
        // The share fits the two scores above: 5,412 of 9,389 is about 0.576. It is written by
        // hand, so it has to change along with them.
        page.Show(Draw.TugGauge(0.57f), 72, 960, 936, 44);
        page.Show(Draw.EnergyCard(POWER_TYPE.Red, 4), 164, 1052, 120, 120).Show(Draw.EnergyCard(POWER_TYPE.Yellow, 3), 796, 1052, 120, 120).Say("Energie", TextStyles.Body with { Align = TextAlign.Center }, Palette.TextOnDark, 400, 1080, 280, 60);
        page.Show(Draw.Rings(0.46f, 0.22f, 0.32f, true), 164, 1240, 160, 160).Show(Draw.Gauge(0.6f, GaugeKind.Hearts, true), 380, 1300, 600, 26).Show(Draw.Steps(3, 5, Palette.Red.Base), 380, 1360, 360, 10);
        page.Show(Draw.Button(ButtonKind.Primary), 46, 1740, 988, 124).Say("Weiter", TextStyles.ButtonL, Draw.TextOn(ButtonKind.Primary), 46, 1740, 988, 114);
    }

    /// <summary>
    /// Lays the controls over a town at night, with a shade at the top and the bottom between them
    /// and the backdrop.
    /// </summary>
    static void Map(Page page)
    {
        page.Show(Assets.Load<Picture>("Backdrop/Town_Night"), 0, 0, 1080, 1920).Show(Draw.Shade(true), 0, 0, 1080, 300).Show(Draw.Shade(false), 0, 1500, 1080, 420);
        // The face comes after the chip, because it covers the chip's left end from 150 to 208.
        page.Show(Draw.Chip(), 150, 66, 444, 124).Show(Draw.Face(null), 40, 44, 168, 168).Say("Mika", TextStyles.Heading with { Align = TextAlign.Left }, Palette.TextOnDark, 228, 72, 300, 66);
        page.Show(Draw.Gauge(0.62f, onDark: true), 228, 150, 150, 16).Show(Draw.Plate(Palette.Turf400, 16, 5), 62, 178, 112, 52).Say("LV 37", TextStyles.ButtonS, Palette.TextOnTurf, 62, 178, 112, 52);
        // One pass builds a whole button, with everything placed from its x. The icon of 60 sits
        // 26 in from each side of the 112. The badge comes last, as it lies over the button and
        // sticks out 10 to the right and 6 above.
        foreach (var (x, icon, text) in (ReadOnlySpan<(float, string, string)>)[(46, "mission", "Missions"), (198, "event", "Event"), (350, "present", "Presents")])
            page.Show(Draw.RoundButton(RoundButtonKind.Dark), x, 1590, 112, 112).Show(Draw.Icon(icon, 60, Palette.TextOnDark, Palette.Turf400), x + 26, 1616, 60, 60)
                .Show(Draw.Plate(Palette.Hud, 10, shadow: false), x - 8, 1692, 126, 44).Say(text, TextStyles.ButtonS with { Size = 30 }, Palette.TextOnDark, x - 8, 1692, 126, 44)
                .Show(Draw.Badge(), x + 78, 1584, 44, 44).Say("3", TextStyles.Chip with { Size = 30 }, Palette.TextOnDark, x + 78, 1584, 44, 44);
        page.Show(Draw.RoundButton(RoundButtonKind.Turf), 876, 1540, 168, 168).Show(Draw.Icon("menu", 88, Palette.TextOnTurf, Palette.TextOnTurf), 916, 1580, 88, 88);
        page.Show(Draw.Chip(), 36, 1774, 1008, 100).Show(Draw.Icon("chat", 56, Palette.TextOnDark, Palette.Turf300), 60, 1796, 56, 56).Say("カナル通りにAランクの選手が来てる！", TextStyles.Body, Palette.TextOnDark, 236, 1774, 700, 100);
        page.Show(Draw.Toast(), 380, 1380, 320, 92).Show(Draw.Icon("check", 48, Palette.Turf300), 410, 1402, 48, 48).Say("Team saved", TextStyles.Tab, Palette.TextOnDark, 460, 1380, 230, 92);
    }

    sealed class PageScene(Action<Page> build) : SceneRecipe
    {
        /// <summary>
        /// The name is that of the page's method, such as Shop. LoadAlone finds the scene by it, so
        /// no two pages may share one.
        /// </summary>
        public override string Name => build.Method.Name;

        /// <summary>
        /// The root gets its Canvas before the page's method adds parts under it.
        /// </summary>
        public override void Build(Scene scene)
        {
            var root = scene.Add(Actor.WithRect(Name));
            root.Add(new Canvas());
            build(new(root));
        }
    }

    sealed class Page(Actor root)
    {
        /// <summary>
        /// Without a picture the image is marked as plain instead of being left out, so the place
        /// stays visible in the tree of actors.
        /// </summary>
        public Page Show(Picture? picture, float x, float y, float width, float height) => Put(new Image { Picture = picture, IsPlain = picture == null }, x, y, width, height);

        public Page Say(string text, TextStyle style, Color color, float x, float y, float width, float height) =>
            Put(new Label { Text = text, Style = style, Color = color }, x, y, width, height);

        /// <summary>
        /// Show and Say both end here, and the page comes back so that calls can be chained.
        /// </summary>
        Page Put(Component part, float x, float y, float width, float height)
        {
            // The anchor (0, 1) is the upper left corner and y counts upwards from it, so the
            // page's downward y is negated: (56, 48) becomes (56, -48).
            var actor = Actor.WithRect("Part", rect => rect.Place(new(0, 1), new(x, -y), new(width, height)));
            actor.Add(part);
            actor.SetParent(root);
            return this;
        }
    }
}
