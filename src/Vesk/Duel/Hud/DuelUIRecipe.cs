/*
 * Puts together the actors, pictures and texts of the duel's display and hands them to the
 * components that run it; it keeps no state of its own. Build makes two canvases with three
 * panels, fills these through the private helpers, and returns a DuelUI that opens and closes the
 * panels together. Comparison, Tap and Debug instead add to a canvas that the caller passes in.
 * Helpers with isOpponent mirror one layout: the corner changes side, horizontal offsets change
 * sign, and left and right margins swap.
 */
namespace Vesk.Duel;

/// <summary>Builds the head-up display: the user on the left in green, the opponent on the right in violet, both at the window's edges.</summary>
static class DuelUIRecipe
{
    /// <summary>
    /// The clock's canvas takes the next number up, so that it lies over the rest of the display.
    /// </summary>
    const int Order = CanvasOrder.BackUi + 10;

    public static DuelUI Build(Scene scene)
    {
        var canvas = Ui.Canvas("DuelUI", Order, fillsScreen: true);
        var clock = Ui.Canvas("Clock", Order + 1, fillsScreen: true);
        var upper = Ui.Panel("Upper", PanelMotion.FromTop).On(canvas);
        // Buttons stay near the cards.
        var lower = Ui.Panel("Lower", PanelMotion.FromBottom).On(canvas).Pin(Corner.Middle, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        var time = Ui.Panel("Time", PanelMotion.FromTop).On(clock);
        var (mine, enemy) = (Panel(false).On(upper), Panel(true).On(upper));
        // Near the cards, too.
        var column = Actor.WithRect("Column").On(time).Pin(Corner.Top, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        var (mySkills, enemySkills) = (Skills(false).On(column), Skills(true).On(column));
        var ui = canvas.Actor.Add(new DuelUI
        {
            Panels = [upper, lower, time],
            Timer = Timer(clock, time),
            Mine = mine,
            Enemy = enemy,
            MySkills = mySkills,
            EnemySkills = enemySkills,
            Items = Items(lower),
            Stock = Stock(lower),
            Buffs = Buffs(upper),
            Matches = Matches(time),
            Role = Ui.Tag("", Palette.Ink800, height: 58).On(time).Pin(Corner.Top, 0, -206)
        });
        // The clock isn't a child of the first canvas and has to be added on its own.
        scene.Add(canvas.Actor);
        scene.Add(clock.Actor);
        return ui;
    }

    /// <summary>
    /// CPCompare opens and closes this panel in Play, and there scales the boost tag and both
    /// arrows to zero before it shows them.
    /// </summary>
    public static CPCompare Comparison(Canvas canvas)
    {
        var panel = Ui.Panel("Comparison", PanelMotion.Fade).On(canvas);
        Ui.Picture(Draw.Shade(fromTop: false)).On(panel).Fill(0, 1020);
        var column = Actor.WithRect("Column").On(panel).Pin(Corner.Bottom, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        // The second Pin replaces the upper corner set in Panel and widens the card from 360 to
        // 440.
        var (mine, enemy) = (Panel(false).On(column).Pin(Corner.BottomLeft, 70, 420, 440, 140), Panel(true).On(column).Pin(Corner.BottomRight, -70, 420, 440, 140));
        // The gauge shows both powers here, so the cards leave out theirs.
        foreach (var side in new[] { mine, enemy }) side.Power.Actor.ActiveSelf = false;
        return panel.Actor.Add(new CPCompare
        {
            Panel = panel,
            Mine = mine,
            Enemy = enemy,
            Gauge = Ui.DoubleGauge().On(column).Pin(Corner.Bottom, 0, 230),
            Boost = Ui.Tag(GameText.GetText("CpBoost"), Palette.Turf300, Palette.TextOnTurf, 96).On(column).Pin(Corner.Bottom, 0, 620),
            Arrows = (Ui.Picture(null).On(mine).Pin(Corner.BottomLeft, 138, 10, 64, 64), Ui.Picture(null).On(enemy).Pin(Corner.BottomRight, -138, 10, 64, 64))
        });
    }

    /// <summary>
    /// The button sits on the group and not on the word; the word's CanvasGroup lets touches pass,
    /// so that the plate doesn't swallow them. The group starts hidden.
    /// </summary>
    public static ScreenTap Tap(Canvas canvas)
    {
        var prompt = Ui.Group("Tap");
        prompt.SetParent(canvas.Actor);
        var area = prompt.Add(new Button());
        prompt.Add(new KeyRole(KeyMeaning.Confirm));
        // On a plate: white shirts and the goal's net pass behind it.
        var word = Ui.Chip("", GameText.GetText("Label_Common_Skip"), 72).On(prompt).Pin(Corner.Bottom, 0, 110);
        prompt.ActiveSelf = false;
        return canvas.Actor.Add(new ScreenTap { Prompt = prompt, Word = word.Actor.Add(new CanvasGroup { BlocksTouches = false }), Area = area });
    }

    public static DuelDebug Debug(Canvas canvas) => canvas.Actor.Add(new DuelDebug
    {
        Text = Ui.Text(TextStyles.Caption.Centered(), "", Palette.TextOnDark).On(canvas).Pin(Corner.Bottom, 0, 0, 1000, 76)
    });

    static PlayerParam Panel(bool isOpponent)
    {
        var actor = Actor.WithRect(isOpponent ? "Enemy" : "Mine");
        actor.Add(new Image { Picture = Draw.SideCard(isOpponent, 28), TakesTouches = false });
        var corner = isOpponent ? Corner.TopRight : Corner.TopLeft;
        actor.Pin(corner, isOpponent ? -24 : 24, -36, 360, 140);
        var face = Ui.Picture(null).On(actor).Pin(isOpponent ? Corner.Right : Corner.Left, isOpponent ? -14 : 14, 0, 112, 112);
        // The margin on the face's side comes first: the face ends at 14 + 112 = 126, which leaves
        // a gap of 8 before the text. The user's name gets 134 on the left and 14 on the right,
        // the opponent's the reverse.
        var (near, far) = (134, 14);
        var name = Ui.Marquee(TextStyles.Row with { Size = 32 }, "", Palette.TextOnDark, isRight: isOpponent);
        name.ScrollPause = true;
        // Of the card's height of 140 the name keeps 50 and the power below 68.
        name.On(actor).Fill(isOpponent ? far : near, 16, isOpponent ? near : far, 74);
        var power = Ui.Text(TextStyles.NumberM with { Size = 56, Wraps = false, Align = isOpponent ? TextAlign.Right : TextAlign.Left }, "", isOpponent ? Palette.Rival200 : Palette.Turf300);
        power.On(actor).Fill(isOpponent ? far : near, 60, isOpponent ? near : far, 12);
        var rings = Ui.Rings(0, 0, 0, onDark: true).On(actor).Pin(isOpponent ? Corner.BottomLeft : Corner.BottomRight, isOpponent ? 16 : -16, 14, 62, 62);
        return actor.Add(new PlayerParam
        {
            Face = face,
            Name = name,
            Power = power,
            Rings = rings.Actor.Add(new CircleParameterUI { Rings = rings, OnDark = true, Numbers = [] }),
            IsOpponent = isOpponent
        });
    }

    static DuelTimer Timer(Canvas canvas, Component panel)
    {
        // The edges hang on the canvas and not on the time panel, so that the panel's motion
        // doesn't carry them along.
        var edges = new[] { false, true }.Select(right =>
        {
            // Anchored to the lower and upper corner of one side, the picture stretches with the
            // window's height, and a SizeDelta of 110 by 0 sets only the width. Moving it 55
            // inwards, half that width, lines its outer border up with the window's.
            var edge = Ui.Picture(Draw.HurryEdge(right)).On(canvas);
            (edge.Rect.AnchorMin, edge.Rect.AnchorMax) = right ? (Corner.BottomRight, Corner.TopRight) : (Corner.BottomLeft, Corner.TopLeft);
            (edge.Rect.SizeDelta, edge.Rect.AnchoredPosition) = (new(110, 0), new(right ? -55 : 55, 0));
            edge.Alpha = 0;
            return edge;
        }).ToArray();
        var plate = Ui.Picture(Draw.Plate(Palette.Chalk0)).On(panel).Pin(Corner.Top, 0, -30, 272, 120);
        var text = Ui.Text(TextStyles.NumberL.FixedDigits() with { Size = 98, Wraps = false }, "").On(plate).Fill();
        text.ReadsTags = true;
        return plate.Actor.Add(new DuelTimer { Plate = plate, Text = text, Edges = edges });
    }

    /// <summary>
    /// Makes one gauge for each of EnergyCycle.Colors. Their vertical place is left to
    /// EnergySkillParam.Arrange, which stacks them in its current order.
    /// </summary>
    static EnergySkillParam Skills(bool isOpponent)
    {
        var actor = Actor.WithRect("Skills");
        actor.Pin(isOpponent ? Corner.TopRight : Corner.TopLeft, isOpponent ? -24 : 24, -212, 360, 66);
        return actor.Add(new EnergySkillParam { Elements = [.. EnergyCycle.Colors.Select(color => Skill(color, isOpponent).On(actor))] });
    }

    static SkillGauge Skill(POWER_TYPE color, bool isOpponent)
    {
        var actor = Actor.WithRect("Skill " + color);
        var plate = actor.Add(new Image { TakesTouches = false });
        var name = Ui.Text(TextStyles.Chip.InOneLine() with { Size = 34, MinSize = 26, Align = isOpponent ? TextAlign.Right : TextAlign.Left }, "", Palette.TextOnDark).On(actor);
        // The name keeps 66 free on the outer side and 56 on the inner one.
        name.Fill(isOpponent ? 56 : 66, 4, isOpponent ? 66 : 56, 24);
        return actor.Add(new SkillGauge
        {
            Type = color,
            IsOpponent = isOpponent,
            Plate = plate,
            Mark = Ui.Picture(Draw.Mark(color, onDark: true)).On(actor),
            Name = name,
            Bar = Ui.Picture(null).On(actor),
            Arrow = Ui.Picture(null).On(actor)
        });
    }

    static ItemSlotElement[] Items(Component panel)
    {
        (POWER_TYPE Power, int Item, Key Key)[] kinds =
        [
            (POWER_TYPE.Red, LocalItemUtility.RED_HIGH_ENERGY, Key.D5), (POWER_TYPE.Blue, LocalItemUtility.BLUE_HIGH_ENERGY, Key.D6), (POWER_TYPE.Yellow, LocalItemUtility.YELLOW_HIGH_ENERGY, Key.D7)
        ];
        return [.. kinds.Select((kind, i) =>
        {
            // Steps of 196 leave 24 between chips 172 wide, as much as at the left edge: they
            // start at 24, 220 and 416.
            var chip = Ui.Chip(Draw.Mark(kind.Power, onDark: true), "", 84).On(panel).Pin(Corner.BottomLeft, 24 + i * 196, 26, 172, 84);
            // The halo reaches 12 beyond the chip on each side and starts out unseen.
            var light = Ui.Picture(Draw.Halo(30)).On(chip).Fill(-12, -12, -12, -12);
            light.Alpha = 0;
            var plate = Ui.Picture(Draw.Plate(Palette.Chalk0, 10, shadow: false)).On(chip).Pin(Corner.TopRight, 10, 22, 44, 44);
            var count = Ui.Text(TextStyles.Chip with { Size = 34, Wraps = false }, "").On(plate).Fill();
            var button = chip.Actor.Add(new SimplePressButtonPane { TouchMargin = 12 });
            return chip.Actor.Add(new ItemSlotElement
            {
                Type = kind.Power, ItemId = kind.Item, Key = kind.Key, Button = button, Levels = chip.Label, Count = count, Light = light, Group = chip.Actor.Add(new CanvasGroup())
            });
        })];
    }

    static EnergyStock Stock(Component panel)
    {
        var chip = Ui.Chip(Icons.Ball, "000").On(panel).Pin(Corner.BottomRight, -24, 36);
        // Hands over the chip's own label, so that EnergyStock can write straight into it.
        return chip.Actor.Add(new EnergyStock { Text = chip.Label });
    }

    static ItemBuffSlot Buffs(Component panel)
    {
        var actor = Actor.WithRect("Buffs");
        actor.SetParent(panel.Actor);
        actor.Pin(Corner.TopLeft, 24, -452, 360, 72);
        // Four places in steps of 80, each 72 wide with a gap of 8; the last ends at 312 of 360.
        return actor.Add(new ItemBuffSlot { Icons = [.. Enumerable.Range(0, 4).Select(i => Ui.Picture(null).On(actor).Pin(Corner.Left, i * 80, 0, 72, 72))] });
    }

    static DuelRoundResult Matches(Component panel)
    {
        var actor = Actor.WithRect("Matches");
        actor.SetParent(panel.Actor);
        actor.Pin(Corner.Top, 0, -168, 200, 18);
        // Indexes 0 to 2 give offsets of -66, 0 and 66, so the marks run from left to right with
        // 12 between them. DuelRoundResult looks up results by the same index, which makes this
        // order matter; a fourth match would have no mark.
        return actor.Add(new DuelRoundResult { Marks = [.. Enumerable.Range(0, 3).Select(i => Ui.Picture(null).On(actor).Pin(Corner.Middle, (i - 1) * 66, 0, 54, 16))] });
    }
}
