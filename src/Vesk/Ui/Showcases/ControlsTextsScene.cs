/*
 * Puts long German and Japanese texts into buttons, tabs, rows, gauges, fields and a dark area, to
 * see how each control copes with them. Widths are fixed on purpose to be tight, so a control has
 * to fit its text to the space instead of growing. No handlers are set; the page is only looked
 * at.
 */
namespace Vesk;

/// <summary>What long German and Japanese texts do to the controls.</summary>
public sealed class ControlsTextsScene : ShowcasePage
{
    public override string Name => "ControlsTexts";

    protected override void Build(Actor page)
    {
        Ui.Section("Schaltflächen mit sehr langen Aufschriften und mehr").On(page).At(30, 30, 1010);
        // The buttons below pick these by index, and the order here is not the order on the page.
        // Changing the order would put texts into widths they were not paired with.
        string[] texts = ["Änderungen speichern", "Mannschaftsaufstellung", "Freundschaftsspiel gegen Nachbarn anbieten", "選手を解放する", "練習試合を申し込んで仲間をふやそう"];
        // This button ends at 664, and the next runs from 688 to 1036. The second line holds three
        // buttons with gaps of 20 and ends at the same edge.
        Ui.Button(ButtonKind.Primary, ButtonSize.Large, texts[2], Icons.Check).On(page).At(44, 110, 620);
        Ui.Button(ButtonKind.Secondary, ButtonSize.Large, texts[1]).On(page).At(688, 110, 348);
        Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, texts[0]).On(page).At(44, 260, 300);
        Ui.Button(ButtonKind.Danger, ButtonSize.Medium, texts[3]).On(page).At(364, 260, 300);
        Ui.Button(ButtonKind.Primary, ButtonSize.Medium, texts[4], Icons.Again).On(page).At(684, 260, 352);
        Ui.Button(ButtonKind.Row, ButtonSize.Small, "受け取る").On(page).At(44, 384, 220);
        Ui.Button(ButtonKind.Row, ButtonSize.Small, "Entgegennehmen").On(page).At(284, 384, 220);
        Ui.Button(ButtonKind.Disabled, ButtonSize.Small, "Nicht verfügbar", Icons.Lock).On(page).At(524, 384, 280);

        // Both bars are 992 wide, but this one divides it among four German words and the next
        // among three Japanese ones.
        Ui.TabBar("Gegenstände", "Verstärkungen", "Stadionausbau", "Zubehör").On(page).At(44, 500, 992);
        Ui.TabBar("アイテム", "ブースト", "スタジアム").On(page).At(44, 624, 992);

        var row = Ui.Row(Draw.Face(null), "Friederike-Charlotte von Oppenheimer-Schwarzenberg", "Zuletzt gesehen vor 2 Stunden im Stadion an der Alten Försterei", opens: true).On(page).At(44, 752, 992);
        Ui.Picture(Draw.Rank(Contract.ABILITY_ID.AAA)).On(row.End).Pin(Corner.Right);
        // The end area gets 130 to hold the picture of a rank with three letters.
        row.EndWidth = 130;
        Ui.Row(Draw.Face(null), "みかづき", "カナル通りにAランクの選手が来てる！", opens: true).On(page).At(44, 920, 992);

        // The two gauges show the limits: one is empty at 0 of 2000, the other full at 9999 of
        // 9999.
        Ui.Gauge(0, 2000, "経験値").On(page).At(44, 1106, 480);
        Ui.Gauge(9999, 9999, "Freundschaft", GaugeKind.Hearts).On(page).At(556, 1106, 480);
        var field = Ui.TextField("名前").On(page).At(44, 1224, 480);
        field.Text = "みかづき";
        // This field has both a text and an error, while the one beside it is left without a text.
        field.SetError("この名前はもう使われています。");
        Ui.TextField("Wie heißt du?").On(page).At(556, 1224, 480);

        // The area reaches from 1410 to 1920, and what is put on it is placed from its own corner.
        var dark = Ui.Picture(Draw.MenuFrame()).On(page).At(0, 1410, 1080, 510).Actor;
        // The tabs are made beforehand here because plain texts, as in the bars above, carry
        // neither an icon nor the setting for a dark ground.
        Ui.TabBar([Ui.Tab("Verlauf", Icons.Log, onDark: true), Ui.Tab("Freunde", Icons.People, onDark: true), Ui.Tab("対戦", Icons.Ball, onDark: true)]).On(dark).At(44, 40, 992);
        Ui.TugGauge(0.62f).On(dark).At(90, 190);
        Ui.Toast("Mannschaft gespeichert").On(dark).At(44, 324, 560);
        Ui.HudButton(Icons.Mission, "ミッション", 120).On(dark).At(672, 310);
        Ui.HudButton(Icons.Event, "Veranstaltungen").On(dark).At(886, 310);
    }
}
