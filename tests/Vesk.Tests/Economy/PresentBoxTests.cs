/*
 * Receives presents singly and all together, and checks that nothing leaves the box when the bag
 * is full. The constructor clears the box at the server, puts in 25 presents of one ball each and
 * opens the scene, which shows them as a page of 20 and a page of 5. After each press CloseDialog
 * answers the dialog and waits for the errand, and Waiting then counts what the server still
 * keeps.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Economy;

namespace Vesk.Tests.Economy;

/// <summary>Takes presents out of a box with two pages, at the real server.</summary>
public sealed class PresentBoxTests : UserTest
{
    const int Balls = 10001;

    public PresentBoxTests()
    {
        SignIn();
        var user = Connection.GetUserKey();
        Await(Connection.TestClearPresentBox(user));
        for (var i = 0; i < 25; i++)
            Await(Connection.TestAddPresentBox(user, new() { Type = PRESENT_TYPE.Item, Id = Balls, Number = 1 }, Time.UtcNow, Time.UtcNow.AddDays(1)));
        KilnSceneManager.Instance.LoadScene(SceneNames.PresentBox);
        StepUntil(() => Scenes.First<PresentBoxCtr>() != null);
        StepUntil(() => Rows.Length > 0 && IsIdle);
    }

    static PresentBoxCtr Box => Scenes.First<PresentBoxCtr>()!;

    /// <summary>
    /// Collected anew at each use, so an index always refers to the rows as they are now.
    /// </summary>
    static ItemPresentWindow[] Rows => [.. Box.List.Actor.AllInChildren<ItemPresentWindow>()];

    static bool IsIdle => !Box.Errand.IsBusy;

    [Fact]
    public void What_is_received_leaves_the_box_and_a_page_that_is_empty_with_it()
    {
        Assert.Equal(20, Rows.Length);
        Trigger(Box.Pager.Last);
        // Page 1 shrinks from five rows to one. When its last present goes, the box must fall back
        // to page 0 with 20 rows.
        for (var left = 5; left > 0; left--)
        {
            Assert.Equal((1, left), (Box.Pager.Page, Rows.Length));
            Trigger(Rows[0].ReceiveButton);
            // Only one at a time.
            Trigger(Rows[^1].ReceiveButton);
            CloseDialog();
        }
        Assert.Equal((0, 20, 20), (Box.Pager.Page, Rows.Length, Waiting()));

        Trigger(Box.AllReceiveButton);
        CloseDialog();
        Assert.Equal((0, 0), (Rows.Length, Waiting()));
        Assert.True(Box.None.ActiveSelf);
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_does_not_fit_stays_in_the_box()
    {
        var world = WorldManager.Instance!;
        Await(world.FetchPurse());
        var bag = world.UserInfomation.ItemBox;
        // The number held plus the free room leaves no place for even one more ball.
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), Balls, bag.GetNumber(Balls) + bag.FreeRoom));

        foreach (var button in new[] { Rows[1].ReceiveButton, Box.AllReceiveButton })
        {
            Trigger(button);
            StepUntil(() => Front() is { } dialog && dialog.Title.Text == GameText.GetText("Label_Items_FullTitle"));
            CloseDialog();
            // Both buttons must leave the 20 visible rows and all 25 presents at the server.
            Assert.Equal((20, 25), (Rows.Length, Waiting()));
        }
        Assert.Empty(Errors);
    }

    int Waiting() => Await(Connection.GetPresentBoxList())!.ItemList!.Length;

    /// <summary>By its first button, which never buys anything.</summary>
    void CloseDialog()
    {
        StepUntil(() => Front() != null);
        Trigger(Front()!.Buttons.GetInChildren<SimplePressButton>()!);
        StepUntil(() => IsIdle);
    }
}
