/*
 * Shows the common controls on one page, divided into four bands that are each built by their own
 * method. The bands begin at 30, 498, 828 and 1352 and share no state, only the page they are
 * added to. Because positions are fixed, a band that grows has to push the ones below it. Most of
 * the controls are there to be looked at; the one handler links the two toggles.
 */
namespace Vesk;

/// <summary>Every control in its states.</summary>
public sealed class ControlsScene : ShowcasePage
{
    public override string Name => "Controls";

    protected override void Build(Actor page)
    {
        Buttons(page);
        Inputs(page);
        Rows(page);
        Dark(page);
    }

    static void Buttons(Actor page)
    {
        Ui.Section("Buttons").On(page).At(30, 30);
        (ButtonKind Kind, string Text, string Name)[] kinds =
        [
            (ButtonKind.Primary, "Confirm", "primary"), (ButtonKind.Secondary, "Cancel", "secondary"),
            (ButtonKind.Danger, "Release", "danger"), (ButtonKind.Disabled, "Locked", "disabled")
        ];
        for (var i = 0; i < kinds.Length; i++)
        {
            // The columns begin at 44, 296, 548 and 800. Buttons are 236 wide, so 16 remains
            // between them and the last ends at 1036, the right edge that other lines of this page
            // keep as well.
            var x = 44 + i * 252;
            Ui.Button(kinds[i].Kind, ButtonSize.Medium, kinds[i].Text).On(page).At(x, 104, 236);
            Label(page, kinds[i].Name, x, 208, 236);
        }

        Ui.Button(ButtonKind.Primary, ButtonSize.Medium, "Save", Icons.Check).On(page).At(44, 298, 236);
        Label(page, "with icon", 44, 402, 236);
        Ui.CloseButton().On(page).At(380, 290);
        Label(page, "close", 356, 410, 160);
        Ui.HudButton(Icons.Present, "Presents", 3).On(page).At(564, 280);
        var toggles = Ui.Toggle(true).On(page).At(748, 308);
        var off = Ui.Toggle().On(page).At(900, 308);
        // After a change the second toggle takes the opposite value of the first. The link goes
        // one way: using the second leaves the first as it is.
        toggles.Changed += value => off.Value = !value;
        Label(page, "toggle", 748, 410, 288);
    }

    static void Inputs(Actor page)
    {
        Ui.Section("Tabs, fields, sliders").On(page).At(30, 498);
        Ui.TabBar("Items", "Boosts", "Stadium").On(page).At(44, 570, 992);
        // The three inputs share the width from 44 to 1036: the field ends at 420, the slider runs
        // from 454 to 740 and the stepper from 770.
        var field = Ui.TextField("Your name", 12).On(page).At(44, 692, 376);
        field.Text = "Mika";
        Ui.Slider(value: 0.64f).On(page).At(454, 706, 286);
        Ui.Stepper(0, 99, 12).On(page).At(770, 686, 266);
    }

    static void Rows(Actor page)
    {
        Ui.Section("Rows, gauges, plates").On(page).At(30, 828);
        var row = Ui.Row(Draw.Face(null), "Leni Falkrath", "Level 24, last seen 2 h ago", opens: true).On(page).At(44, 902, 992);
        // The rank picture goes into the row's end area, and the width of that area is set to suit
        // it, here 100.
        Ui.Picture(Draw.Rank(Contract.ABILITY_ID.BB)).On(row.End).Pin(Corner.Right);
        row.EndWidth = 100;
        Ui.Gauge(1240, 2000, "EXP").On(page).At(44, 1110, 640);
        Ui.Ring(0.72f).On(page).At(724, 1084);
        // The three shares add up to 1: 0.45 + 0.3 + 0.25.
        Ui.Rings(0.45f, 0.3f, 0.25f).On(page).At(900, 1084);
        Ui.Tag("LV 37", Palette.Turf500, Palette.TextOnTurf, 60).On(page).At(52, 1250);
        Ui.Tag("New", Palette.Flare500).On(page).At(220, 1256);
        Ui.Chip(Icons.Timer, "18:42").On(page).At(350, 1246);
        Ui.Chip(Draw.Coin(paid: true), "1,850").On(page).At(560, 1246);
        Ui.Countdown(4).On(page).At(764, 1234, 272, 96);
    }

    static void Dark(Actor page)
    {
        // The area covers the page from 1352 to 1352 + 568 = 1920. Its Actor is kept because the
        // label call takes one, as with the page. Positions of its children count from its own
        // corner, so 284 here is 1636 on the page.
        var dark = Ui.Picture(Draw.MenuFrame()).On(page).At(0, 1352, 1080, 568).Actor;
        Ui.Connecting().On(dark).At(170, 54);
        Ui.Text(TextStyles.Section.Centered(), "Connecting…", Palette.TextOnDark).On(dark).At(40, 284, 460, 70);
        Label(dark, "connecting overlay", 40, 354, 460, onDark: true);
        Ui.Empty("No presents yet", "Missions and events fill this box.", onDark: true).On(dark).At(560, 96, 500);
        Ui.TugGauge(0.62f).On(dark).At(90, 470);
    }
}
