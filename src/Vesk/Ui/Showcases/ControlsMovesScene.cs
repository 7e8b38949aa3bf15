/*
 * Shows three things that change by hand: cards that are dragged to swap places on a board, a
 * dropdown and a stepper. Below them stand blocks that group icons by rank, and marks for three
 * rounds. The only logic is the handler that highlights the card at a chosen place, which reads
 * the current order from the drag object.
 */
namespace Vesk;

/// <summary>Cards that swap places, a list to choose from, and things grouped by rank.</summary>
public sealed class ControlsMovesScene : ShowcasePage
{
    public override string Name => "ControlsMoves";

    protected override void Build(Actor page)
    {
        Ui.Section("Drag to change places").On(page).At(30, 30);
        var board = Ui.Picture(Draw.MenuFrame(), takesTouches: true).On(page).At(0, 110, 1080, 420);
        string[] names = ["Mika", "Joaquín Barrelo", "みかづき"];
        var cards = new Image[names.Length];
        for (var i = 0; i < names.Length; i++)
        {
            // Places lie at -346, 0 and 346 from the middle. With cards 304 wide that leaves gaps
            // of 42, and the outer edges at 498 stay inside the board's half width of 540.
            cards[i] = Ui.Card(304, 340).On(board).Pin(Corner.Middle, (i - 1) * 346);
            Ui.Picture(Draw.Face(null)).On(cards[i]).Pin(Corner.Top, 0, -28, 190, 190);
            Ui.Text(TextStyles.Row.Centered().InOneLine(), names[i]).On(cards[i]).Pin(Corner.Bottom, 0, 34, 268, 56);
        }
        var dragging = Ui.DragAndDrop(board, cards);
        dragging.PlaceChosen = place =>
        {
            // The chosen place is looked up in the drag object's items, not in the array, because
            // the array keeps the first order while cards swap. Each card is redrawn, so the one
            // highlighted before loses its mark.
            foreach (var card in cards) card.Picture = Draw.Card(30, card == dragging.Items.ElementAt(place));
        };

        Ui.Section("Mannschaft").On(page).At(30, 570);
        Ui.Dropdown("Klassische Karte 4-4-2", "Angriffskarte 4-3-3 mit hängender Spitze", "5-3-2", "カード 3-5-2").On(page).At(44, 650, 620);
        Ui.Stepper(0, 9999, 9999).On(page).At(700, 644);

        var ranks = Ui.Group("Ranks");
        ranks.SetParent(page);
        ranks.Rect.Fill(36, 790, 36);
        ranks.Add(new VerticalLayout { StretchesChildren = true });
        // The first block gets four icons and an empty text; the second gets a text and no icons.
        var first = Ui.RankBlock(Contract.ABILITY_ID.C, "").On(ranks);
        foreach (var icon in new[] { Icons.Ball, Icons.Boot, Icons.Whistle, Icons.Cone }) first.Add(Ui.Icon(icon, 160));
        Ui.RankBlock(Contract.ABILITY_ID.SSS, GameText.GetText("Skill_Has_NoSkill")).On(ranks);

        for (var i = 0; i < 3; i++)
        {
            // Rounds 1, 2 and 3 stand at -84, 0 and 84 and show a win, a loss and no result.
            var match = Ui.RoundResult(i + 1).On(page).Pin(Corner.Bottom, (i - 1) * 84, 30);
            match.SetStatus(i == 0 ? Contract.GAME_RESULT_STATUS.Win : i == 1 ? Contract.GAME_RESULT_STATUS.Lose : Contract.GAME_RESULT_STATUS.None);
        }
    }
}
