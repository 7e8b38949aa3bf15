/*
 * Lets the user rearrange an eleven on the pitch and its bench. Dragging swaps two places at once,
 * while a pair picked by presses goes through a comparing dialog first; both paths change the
 * draft and then redraw through Change. The field changing decides what a press means: while it is
 * null a press opens the player's dialog, otherwise the press names the partner for the waiting
 * place. The draft holds the team, and Show copies it to the facts, the bench and the deck, so
 * each change to the draft must be followed by Show.
 */
using System.Numerics;

namespace Vesk.Team;

/// <summary>An eleven on its formation. A player who is dragged or sent to another place swaps with whoever stands there.</summary>
sealed class FormationEditController : DraftPage
{
    const float BoardTop = 326;

    /// <summary>The place to swap with the one pressed next.</summary>
    int? changing;

    public required TeamFacts Facts { get; init; }
    public required SimplePressButtonPane SwapButton { get; init; }
    public required DeckFrame Deck { get; init; }
    public required BenchBar Bench { get; init; }
    public required SimplePressButtonPane BenchClose { get; init; }
    public required PlayerSelectController PlayerSelect { get; init; }
    public required DialogStage Stage { get; init; }

    public static FormationEditController Build(PlayerSelectController playerSelect, DialogStage stage)
    {
        var page = Ui.MenuPage(nameof(FormationEditController), "", hasSheet: false);
        var facts = TeamFacts.Build(DeckFrame.Width - 124).On(page.Frame).At(40, 200);
        var swap = Ui.RoundButton(Icons.Swap, RoundButtonKind.Dark, 96).On(page.Frame).Pin(Corner.TopRight, -44, -195);
        var bench = BenchBar.Build().On(page.Frame).Pin(Corner.Top, 0, -1578);
        var deck = DeckFrame.Build().On(page.Frame);
        deck.Rect.Anchor = Corner.Top;
        deck.Rect.AnchoredPosition = new(0, -BoardTop);
        var close = Ui.RoundButton(Icons.Down, size: 88).On(deck.Bench).Pin(Corner.TopRight, 16, 44);
        close.SEName = UiSound.Back;
        var save = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Team_Save"), Icons.Check).On(page.Frame).Pin(Corner.Bottom, 0, 56, 984, 124);
        return page.Window.Actor.Add(new FormationEditController
        {
            Page = page,
            SaveButton = save,
            Board = Ui.DragAndDrop(deck.Board),
            Facts = facts,
            SwapButton = swap,
            Deck = deck,
            Bench = bench,
            BenchClose = close,
            PlayerSelect = playerSelect,
            Stage = stage
        });
    }

    protected override void Awake()
    {
        base.Awake();
        Board.PlaceChosen = Deck.Mark;
        Board.PlacePressed = Press;
        Board.WayOut = LeadToBench;
        Board.CanTake = place => Draft[place] != null;
        Board.Fits = (one, other) => Draft.CanSwap(one, other);
        // The draft and the deck swap the same pair before Change redraws, so that icons and
        // players still match by index.
        Board.Swapped = (one, other) =>
        {
            Draft.Swap(one, other);
            Deck.Swap(one, other);
            Change(null);
        };
        Bench.Button.OnReactionComplete = _ => ShowBench(true);
        BenchClose.OnReactionComplete = _ => ShowBench(false);
        // With nothing waiting and place 4 marked, changing becomes 4. A second press finds it set
        // and clears it, and with no place marked it stays null.
        SwapButton.OnReactionComplete = _ => Change(changing == null && Board.Chosen >= 0 ? Board.Chosen : null);
    }

    /// <summary>
    /// The mark is cleared before ShowBench, which would otherwise carry the last team's mark over.
    /// </summary>
    protected override void Begin()
    {
        changing = null;
        Draft.MoveUser();
        Deck.Setup(Draft, Press);
        Board.Chosen = -1;
        ShowBench(false);
    }

    protected override void Show()
    {
        base.Show();
        Page.Frame.Title.SetText(Draft.Name);
        Facts.Show(Draft);
        Bench.Show(Draft);
        // A waiting place takes precedence over the board's own mark.
        Deck.Show(Draft, changing ?? Board.Chosen, changing != null);
        (SwapButton.RoundButtonFace().Icon, SwapButton.SEName) = changing == null ? (Icons.Swap, UiSound.Press) : (Icons.Close, UiSound.Back);
    }

    /// <summary>
    /// While a swap waits, going back just ends the swap and the page stays open.
    /// </summary>
    protected override Task Back()
    {
        if (changing == null) return base.Back();
        Change(null);
        return Task.CompletedTask;
    }

    /// <summary>Opens the bench when the arrow keys lead down off the pitch, even while they carry a player.</summary>
    void LeadToBench(Vector2 way)
    {
        if (way.Y >= 0 || Deck.IsBenchOpen) return;
        // Read before ShowBench, which puts a carried player back; he is then taken up again from
        // the same place.
        var carried = Board.Carried;
        ShowBench(true);
        if (carried >= 0) Board.TakeByKeys(carried);
    }

    /// <summary>
    /// The board gets its items anew, so a carried player is put back first. The mark survives if
    /// its index still exists: with 11 icons left, 4 stays 4 but 13 becomes -1.
    /// </summary>
    void ShowBench(bool isOpen)
    {
        Board.PutBack();
        Deck.ShowBench(isOpen);
        Bench.Actor.ActiveSelf = !isOpen;
        var chosen = Board.Chosen;
        Board.SetItems([.. Deck.Icons]);
        Board.Chosen = chosen < Deck.Icons.Length ? chosen : -1;
    }

    void Change(int? place)
    {
        changing = place;
        Show();
    }

    /// <summary>
    /// Pressing the waiting place again cancels. A partner that can't be swapped is marked but
    /// otherwise ignored, and the first place goes on waiting.
    /// </summary>
    void Press(int place)
    {
        Board.Chosen = place;
        if (changing is not { } from) Errand.Begin(() => Ask(place));
        else if (from == place) Change(null);
        else if (Draft.CanSwap(from, place)) Errand.Begin(() => Compare(from, place));
    }

    /// <summary>
    /// The dialog is closed before the page for choosing a player opens. A wish to change position
    /// does no swap yet; it makes this place the waiting one for the next press.
    /// </summary>
    async Task Ask(int place)
    {
        var wish = await Own(Stage.Ask<PlayerDialogs.Wish>(default, answer => PlayerDialogs.Info(Draft[place], Draft.PositionAt(place), answer)));
        await Own(Stage.Close());
        if (wish == PlayerDialogs.Wish.ChangePosition) changing = place;
        if (wish == PlayerDialogs.Wish.ChoosePlayer) await Own(PlayerSelect.Place(Draft, place));
        Show();
    }

    async Task Compare(int one, int other)
    {
        var isSure = await Own(Stage.Ask(false, answer => PlayerDialogs.Compare(Draft[one], Draft.PositionAt(one), Draft[other], Draft.PositionAt(other), answer)));
        await Own(Stage.Close());
        // After a refusal changing is still set, so another partner can be pressed.
        if (!isSure) return;
        Draft.Swap(one, other);
        Change(null);
    }
}
