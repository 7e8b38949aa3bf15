/*
 * Paints samples of controls, icons, effects and artwork from Draw, so that their states can be
 * compared by eye. Each public method fills a ContactSheet of its own and ends with Save, which
 * takes the file name from that method. The private helpers join several pictures into one before
 * it goes onto a sheet: they put a word on a button, an icon on a ground, or whole layers over
 * each other. Many loops walk an enum or the icon tokens, so a value added there shows up without
 * a change here.
 */
using Kiln;
using SkiaSharp;
using Vesk.Content.People;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content.Tests;

static class ControlSheets
{
    [Sheet]
    public static void Controls()
    {
        var sheet = new ContactSheet().Heading("Buttons");
        // The kind goes in twice, for the face and for the colour of its text. All faces are
        // squeezed into 240 by 98 here, whatever size Draw gives them.
        foreach (var kind in Enum.GetValues<ButtonKind>()) sheet.Add(Labelled(Draw.Button(kind), kind), kind.ToString(), 240, 98);
        sheet.Add(Labelled(Draw.Button(ButtonKind.Primary, held: true), ButtonKind.Primary), "held", 240, 98);
        sheet.Add(Labelled(Draw.Button(ButtonKind.Secondary, ButtonSize.Small), ButtonKind.Secondary), "small", 180, 78);
        sheet.NewRow();
        // An inset of a quarter of the width on either side leaves the icon half as wide as the
        // button. Only the dark kind asks for a light icon; null leaves the colour to Draw.Icon.
        foreach (var kind in Enum.GetValues<RoundButtonKind>()) sheet.Add(Over(Draw.RoundButton(kind), Draw.Icon("present", 60, kind is RoundButtonKind.Dark ? Palette.Chalk0 : null), 0.25f), kind.ToString());
        sheet.Add(Draw.Toggle(1), "on").Add(Draw.Toggle(0), "off").Add(Draw.Toggle(0.4f), "between").Add(Draw.Toggle(1, false), "disabled");
        sheet.Add(Draw.MenuTile(), "menu tile", 300, 226);

        // Heading closes the open row itself, so no NewRow is needed before it.
        sheet.Heading("Tabs, fields, sliders");
        sheet.Add(Draw.Tab(true), "chosen").Add(Draw.Tab(false), "idle").Add(Draw.Tab(true, true), "on dark").NewRow();
        // Only the width is given, so the height stays that of the picture.
        foreach (var state in Enum.GetValues<FieldState>()) sheet.Add(Draw.TextField(state), state.ToString(), 220);
        sheet.Add(Draw.Slider(0.6f), "slider").Add(Draw.Slider(0), "least", 200).Add(Draw.Slider(1, false), "disabled", 200);

        sheet.Heading("Surfaces");
        sheet.Add(Draw.Card(), "card", 230, 150).Add(Draw.Card(chosen: true), "chosen", 230, 150).Add(Draw.Strip(), "strip", 230, 150).Add(Draw.DisabledCard(), "disabled", 160, 150);
        sheet.Add(Draw.DarkCard(), "dark card", 230, 150).Add(Draw.SideCard(false), "own side", 320, 200).Add(Draw.SideCard(true), "opponent", 320, 200);
        sheet.Add(Draw.Dialog(), "dialog", 420, 240).Add(Draw.DialogIcon("card"), "dialog icon").Add(Draw.Sheet(), "sheet", 200, 240);
        sheet.Add(Draw.MenuSheet(), "menu sheet", 400, 300).Add(Draw.MenuFrame(), "menu frame", 200, 300).Add(Draw.PersonPage(), "person", 140, 300).Add(Draw.PersonPage(true), "with text", 140, 300);

        sheet.Heading("Plates, gauges");
        sheet.Add(Draw.Plate(Palette.Turf400, ring: 5), "plate", 130, 60).Add(Draw.Plate(Palette.Prism, ring: 5), "prism", 130, 60).Add(Draw.Chip(), "chip", 200, 64).Add(Draw.CountPlate(), "count", 72, 48);
        sheet.Add(Draw.Badge(), "badge").Add(Draw.Toast(), "toast", 300, 92).NewRow();
        sheet.Add(Draw.Gauge(0.62f), "gauge").Add(Draw.Gauge(0.01f, GaugeKind.Hearts), "hearts", 300).NewRow();
        sheet.Add(Draw.TugGauge(0.58f), "tug of war").NewRow();
        sheet.Add(Draw.Ring(0.7f), "ring").Add(Draw.Rings(0.45f, 0.3f, 0.25f), "rings");
        foreach (var state in Enum.GetValues<TickState>()) sheet.Add(Draw.Tick(state), state.ToString());
        sheet.Add(Draw.Disc("lock", Palette.Ink800, Palette.Chalk0), "lock");
        sheet.Save();
    }

    [Sheet]
    public static void Marks()
    {
        var sheet = new ContactSheet().Heading("Icons");
        // The names come from the icon tokens, so the sheet follows that list and its order.
        foreach (var icon in Tokens.At("icon").EnumerateObject()) sheet.Add(Draw.Icon(icon.Name), icon.Name, 66, 60);
        sheet.Heading("Energy");
        // The power goes round with the level: levels 1 to 5 get the values 1, 2, 3, 1, 2.
        for (var level = 1; level <= 5; level++) sheet.Add(Draw.EnergyCard((POWER_TYPE)((level - 1) % 3 + 1), level), "", 176, 176);
        sheet.Add(Draw.EnergyCard(POWER_TYPE.Red, 4, CardState.Held), "held", 176, 176).Add(Draw.EnergyCard(POWER_TYPE.Blue, 2, CardState.Dimmed), "dimmed", 176, 176);
        // Counting up with ++ relies on the powers having consecutive values from Red to Yellow;
        // the loops over ranks and positions below rely on the same.
        for (var power = POWER_TYPE.Red; power <= POWER_TYPE.Yellow; power++) sheet.Add(Draw.Mark(power)).Add(Draw.SkillPlate(power));
        sheet.Heading("Ranks, coins, awards");
        for (var rank = ABILITY_ID.D; rank <= ABILITY_ID.SSS; rank++) sheet.Add(Draw.Rank(rank));
        sheet.Add(Draw.Coin(true)).Add(Draw.Coin(false));
        for (var rank = 1; rank <= 5; rank++) sheet.Add(Draw.AwardStars(rank));
        sheet.Heading("Positions");
        for (var position = POSITION_ID.ST; position <= POSITION_ID.GK; position++) sheet.Add(Draw.Position(position));
        foreach (var state in Enum.GetValues<DiscState>()) sheet.Add(Draw.PositionDisc(POSITION_ID.CAM, state: state), state.ToString());
        sheet.Heading("Skills");
        // Leaves out types whose low eight bits are all zero: a value of 0x100 would go, 0x101
        // would stay.
        var types = Enum.GetValues<SPECIAL_SKILL_TYPE>().Where(type => ((int)type & 0xff) != 0).ToArray();
        // Varies the other arguments with the index instead of showing every combination. The
        // division is one of integers, so i = 0, 1, 2, 3, 4 gives the abilities 1, 2, 4, 5, 7.
        // Power and state both follow i % 3, so a given power comes with the same state each time.
        for (var i = 0; i < types.Length; i++)
            sheet.Add(Draw.Skill(types[i], (POWER_TYPE)(i % 3 + 1), (ABILITY_ID)(i * 3 / 2 + 1), 0.2f + i * 0.1f, (SkillState)(i % 3)), types[i].ToString(), 160, 160);
        sheet.Save();
    }

    [Sheet]
    public static void Effects()
    {
        var sheet = new ContactSheet(true);
        // The first layer sets the size and lies lowest, so the page has to come before the burst
        // and the confetti.
        sheet.Add(Stack(Draw.WinPage(), Draw.Burst(0, 0.5f, 0.28f), Draw.Confetti(0.9f)), "win", 480, 850).Add(Draw.LossPage(), "loss", 480, 850);
        sheet.Add(Draw.Banner("WIN!"), "banner", 480, 220).Add(Draw.Banner("Verloren", false), "lost", 480, 220);
        sheet.Add(Timing(POWER_TYPE.Red), "timing", 560, 560).Add(Draw.Connecting(0.3f), "connecting").Add(Draw.WaitingBall(0.2f), "waiting").NewRow();
        sheet.Add(Draw.EmptyGoal(true), "empty list");
        sheet.NewRow().Add(Draw.Pitch(), "pitch", 500, 598).Add(Draw.TimingShade(), "shade", 300, 300);
        sheet.Save();
    }

    [Sheet]
    public static void Art()
    {
        var sheet = new ContactSheet(width: 2000);
        for (var rank = 1; rank <= 5; rank++) sheet.Add(Draw.Award(rank), $"award {rank}", 200, 200);
        // Poses after Waves in the enum are drawn as half figures and get 180 units of height
        // instead of 280. The comparison goes by enum value, so the order of the poses matters
        // here.
        foreach (var pose in Enum.GetValues<GuidePose>()) sheet.Add(Draw.Guide(pose, half: pose > GuidePose.Waves, facesLeft: pose == GuidePose.Explains), pose.ToString(), 210, pose > GuidePose.Waves ? 180 : 280);
        sheet.Add(Stack(Draw.DialogPitch(), Draw.FlatBall()), "flat ball", 940, 460).Add(Draw.MenuTile(Draw.Tactics()), "menu tile", 480, 344).NewRow();
        for (var grade = 1; grade <= 5; grade++) sheet.Add(Draw.GradePlate(grade), $"grade {grade}", 200, 84);
        for (var place = 1; place <= 4; place++) sheet.Add(Draw.PlacePlate(place), $"place {place}", 72, 60);
        sheet.Add(Draw.Bubble(false), "bubble").Add(Draw.Bubble(true), "own").Add(Draw.Steps(3, 5, Palette.Red.Base), "steps");
        // Takes the first card of each of the first five different BaseIds from the installed
        // data. The array keeps the busts, so each is made once although several pictures below
        // use it. At least three are needed, as busts[2] and busts[..3] throw on fewer.
        var busts = GameData.Installed.Read<MD_PlayerMaster[]>("master/player.json").DistinctBy(card => card.BaseId).Take(5).Select(card => Portraits.Bust(FootballerLook.Of(card), 256)).ToArray();
        sheet.Add(Draw.Face(busts[0]), "face").Add(Draw.Face(busts[1], Palette.Rival400, Draw.RivalGround), "rival").Add(Draw.Face(busts[2], Palette.Rank(ABILITY_ID.A), Draw.GoldGround), "gold");
        sheet.Add(Draw.MenuTile(Draw.Group(busts[..3])), "friends").Add(Draw.Group(busts, Fill.Down(Palette.Turf600, Palette.Ink700)), "album", 1008, 264);
        sheet.Add(Draw.Swatch(Color.Hex("B4461C")), "swatch").Add(Draw.Swatch(Color.Hex("B4461C"), true), "chosen");
        sheet.Save(0.6f);
    }

    /// <summary>
    /// Puts the parts of the timing circle together around one middle, from the ring up to the
    /// arrow, with later parts over earlier ones. Sizes are radii here: the ring has 2.4 timing
    /// units, the disc 0.3 of the reach, and the core half its own width.
    /// </summary>
    static Picture Timing(POWER_TYPE power) => SkiaPictures.Draw(new(560, 560), (canvas, area) =>
    {
        var (middle, core) = (area.Middle(), Draw.TimingCore(0.916f, 0.944f));
        void Part(Picture part, float radius) => part.PaintOn(canvas, Strokes.Around(middle, radius));
        Part(Draw.TimingRing(power), Draw.TimingUnit * 2.4f);
        Part(Draw.TimingDisc(power), Draw.TimingReach * 0.3f);
        Part(core, core.Width / 2);
        Part(Draw.TimingCircle(0.36f), Draw.TimingReach);
        // The arrow is 88 wide and so starts 44 left of the middle. It starts 60 above the ring's
        // radius and is 48 high, which leaves 12 between its lower edge and the ring.
        Draw.TimingArrow(power).PaintOn(canvas, SKRect.Create(middle.X - 44, middle.Y - Draw.TimingUnit * 2.4f - 60, 88, 48));
    });

    /// <summary>
    /// Keeps the size of the face, so the result can stand in for the bare button on a sheet.
    /// </summary>
    static Picture Labelled(Picture face, ButtonKind kind) => SkiaPictures.Draw(face.Size, (canvas, area) =>
    {
        face.PaintOn(canvas, area);
        // The area for the text ends 8 units above the lower edge of the face, so the word is
        // placed within the upper part.
        Lettering.Paint(canvas, new(area.Left, area.Top, area.Right, area.Bottom - 8), "Confirm", 42, Draw.TextOn(kind));
    });

    /// <summary>
    /// The inset is a fraction of the width, not of the height, and the size is that of the picture
    /// below.
    /// </summary>
    static Picture Over(Picture below, Picture above, float inset) => SkiaPictures.Draw(below.Size, (canvas, area) =>
    {
        below.PaintOn(canvas, area);
        above.PaintOn(canvas, area.Inset(area.Width * inset));
    });

    /// <summary>
    /// Each layer is stretched over the full area of the first one, and an empty list fails at
    /// layers[0].
    /// </summary>
    static Picture Stack(params Picture[] layers) => SkiaPictures.Draw(layers[0].Size, (canvas, area) =>
    {
        foreach (var layer in layers) layer.PaintOn(canvas, area);
    });
}
