/*
 * Drives a drag-and-drop board by finger and keys and checks where the cards end up. The
 * constructor builds a new board for each test case, and the board tells its exchanges through
 * Swapped into swaps. A released card needs time to settle, so the tests step 0.3 seconds before
 * they read Places.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Tests;

/// <summary>Three cards in a row, 300 apart, and a board that swaps them.</summary>
public sealed class DragTests : UiTest
{
    readonly List<(int, int)> swaps = [];
    readonly Component[] cards;
    readonly DragAndDropCtr board;

    public DragTests()
    {
        var ground = Ui.Card(1000, 600).On(Canvas.Actor).Pin(Corner.Middle);
        cards = [.. Enumerable.Range(-1, 3).Select(i => Ui.Card(200, 260).On(ground).Pin(Corner.Middle, i * 300))];
        board = Ui.DragAndDrop(ground, cards);
        board.Swapped = (one, other) => swaps.Add((one, other));
        Step();
    }

    /// <summary>
    /// Ordered by card, not from left to right: after cards 0 and 2 have changed it reads 300, 0,
    /// -300.
    /// </summary>
    float[] Places => [.. cards.Select(card => card.Rect.AnchoredPosition.X)];

    [Theory]
    [InlineData(600, 0, new[] { 300f, 0, -300 })]
    [InlineData(600, 200, new[] { -300f, 0, 300 })]
    [InlineData(330, -60, new[] { 0f, -300, 300 })]
    public void What_is_dropped_near_a_place_changes_with_who_stands_there(float way, float up, float[] places)
    {
        // A quick finger: the card still hangs where it was taken.
        Finger.Press(cards[0].Rect.ScreenCenter() + new Vector2(30, 0));
        Finger.MoveBy(new(way, up));
        // The finger holds the card beside its middle, yet the card moves by exactly the way of
        // the finger: -300 + 330 puts it at 30, nearest to the place at 0.
        Assert.Equal(-300 + way, cards[0].Rect.AnchoredPosition.X, 0.5f);
        Assert.Empty(swaps);
        Finger.Release();
        Assert.True(board.IsDrag);
        StepSeconds(0.3);
        Assert.Equal(places, Places);
        // A card that ends at its own -300 was dropped too far off, here 200 too high, and no
        // exchange may be told.
        Assert.Equal(places[0] == -300 ? 0 : 1, swaps.Count);
        Assert.Equal((1f, false), (cards[0].Rect.LocalScale.X, board.IsDrag));
    }

    [Fact]
    public void Empty_places_stay_unfit_ones_are_passed_and_a_second_finger_takes_nobody()
    {
        // Card 1 may not be taken at all, and place 2 accepts nobody, which its card shows by
        // fading to 0.4 while another is in the air.
        board.CanTake = place => place != 1;
        board.Fits = (_, other) => other != 2;
        Finger.Drag(cards[1], new(-300, 0));
        Finger.Press(cards[0]);
        Finger.MoveBy(new(600, 0));
        Assert.Equal(0.4f, cards[2].Get<CanvasGroup>()!.Alpha);
        Finger.Release();
        StepSeconds(0.3);
        Assert.Equal((0, 1f), (swaps.Count, cards[2].Get<CanvasGroup>()!.Alpha));

        Finger.Press(cards[0]);
        Finger.MoveBy(new(300, 0));
        // The same drag of card 0 by one finger swaps 0 and 1 further down. With a second pointer
        // in between, neither card changes its place.
        new TestPointer(() => Step(), 7).Drag(cards[2], new(-300, 0));
        Finger.Release();
        StepSeconds(0.3);
        Assert.Empty(swaps);
        Assert.Equal([-300f, 0, 300], Places);

        Finger.Drag(cards[0], new(300, 0));
        StepSeconds(0.3);
        Assert.Equal([(0, 1)], swaps);
    }

    [Fact]
    public void Escape_puts_back_what_is_in_the_air_and_leaves_the_screen_open()
    {
        var left = 0;
        var close = Ui.CloseButton().On(Canvas.Actor).Pin(Corner.TopRight);
        close.OnReactionComplete = _ => left++;
        Finger.Press(cards[0]);
        Finger.MoveBy(new(600, 0));
        // The first Escape is used up by the card in the air, so the close button hears nothing
        // and the later release drops nothing. Only the second Escape reaches the button.
        Press(Key.Escape);
        Finger.Release();
        StepSeconds(0.3);
        Assert.Equal((0, 0), (left, swaps.Count));
        Assert.Equal([-300f, 0, 300], Places);
        Press(Key.Escape);
        Assert.Equal(1, left);
    }

    [Fact]
    public void Keys_choose_take_and_set_down()
    {
        var chosen = new List<int>();
        board.PlaceChosen = chosen.Add;
        // The first Right chooses place 0, the second place 1, Space takes that card, Right goes
        // on to place 2 and Space sets it down there.
        foreach (var key in new[] { Key.Right, Key.Right, Key.Space, Key.Right, Key.Space }) Press(key);
        Assert.Equal([(1, 2)], swaps);
        Assert.Equal([0, 1, 2], chosen);
        Assert.Equal([-300f, 300, 0], Places);
        // Items follows the places, while the array given to the board keeps its order.
        Assert.Equal([cards[0], cards[2], cards[1]], board.Items);
    }
}
