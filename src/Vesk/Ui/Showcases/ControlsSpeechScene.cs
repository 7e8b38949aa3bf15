/*
 * Shows speech bubbles, rows of items and marks on tabs, and at the bottom a guide figure with a
 * speech card. The rows are built from a table of texts; the rest is placed one by one. The guide
 * is added before the card, and the card's text is set last.
 */
namespace Vesk;

/// <summary>Speech, items in a list and marks.</summary>
public sealed class ControlsSpeechScene : ShowcasePage
{
    public override string Name => "ControlsSpeech";

    protected override void Build(Actor page)
    {
        Ui.Section("Speech").On(page).At(30, 30);
        Ui.Bubble("カナル通りのスタジアムにAランクの選手が来てるよ！").On(page).At(44, 110);
        Ui.Bubble("On my way. Who has a check-in booster?").On(page).At(44, 270);
        // The player's own bubble is pinned to the right edge, so its offsets are negative: 44 to
        // the left and 380 down.
        Ui.Bubble("Ich habe einen! In zwei Minuten da, wenn mir die Fußgängerampel keinen Strich durch die Rechnung macht.", own: true).On(page).Pin(Corner.TopRight, -44, -380);

        Ui.Section("Items in a list").On(page).At(30, 560);
        // Each entry holds, in this order, the picture's path, the count, the name, the
        // description and the time. The loop reads indexes 0 to 4, so an entry without a time
        // still needs an empty text, as the second has; a shorter one would throw.
        string[][] items =
        [
            ["ItemIcon/Icon_MovingCandy", "1", "Moving candy", "Walk the map by joystick", "Today 23:59"],
            ["ItemIcon/Icon_ItemZC", "9,999", "Spielmünzen", "Tägliche Anmeldebelohnung für besonders treue Mitspieler", ""],
            ["ItemIcon/Icon_ItemZR", "50", "50マネーコイン", "称号「夜の散歩者」を獲得しました", "受取期限 2026/02/28 23:59"]
        ];
        for (var i = 0; i < items.Length; i++)
        {
            // Rows start at 640, 842 and 1044, before the next section at 1270.
            var row = Ui.ItemRow(Assets.Load<Picture>(items[i][0]), items[i][1], items[i][2], items[i][3], items[i][4]).On(page).Across(640 + i * 202);
            Ui.Button(ButtonKind.Row, ButtonSize.Small, "受け取る").On(row.End).Pin(Corner.Right);
            row.EndWidth = 240;
        }

        Ui.Section("Marks").On(page).At(30, 1270);
        var tabs = Ui.TabBar("Tutorial", "Daily", "Positions").On(page).At(44, 1340, 992);
        // Indexes count from 0, so Daily gets the dot and Positions the badge with 3.
        tabs.Tabs[1].SetDot();
        tabs.Tabs[2].SetBadge(3);

        Ui.Picture(Draw.Guide(GuidePose.Explains, half: true)).On(page).Pin(Corner.BottomRight, -20, 330, 380, 380).KeepsAspect = true;
        var speech = Ui.SpeechCard("コルヴィン", 300).On(page).Pin(Corner.Bottom, 0, 70);
        // The colour comes from the palette as hex digits, and the text below adds the # itself,
        // so the highlighted words follow a change of the palette.
        var accent = Palette.TextOnLightAccent.ToHex();
        speech.Say($"ようこそ！ ぼくはコーチのコルヴィン。街を歩いてスタジアムに入り、<color=#{accent}>そこにいる選手に勝負を挑もう。</color>");
    }
}
