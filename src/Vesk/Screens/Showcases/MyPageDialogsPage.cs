/*
 * Opens four dialogs at once, each on its own stage inside a half-size screen, so that all can be
 * seen together.
 */
using System.Numerics;

namespace Vesk;

/// <summary>The dialogs of one's own page and about footballers, each on a small screen.</summary>
sealed class MyPageDialogsPage() : GamePage("DialogsMyPage")
{
    const int NameTicket = 30003;

    protected override void Fill(Actor page)
    {
        // None of the four is awaited, since each task waits for an answer and would hold back the
        // next dialog.
        Stage(page, 0).OpenUseItemDialog(NameTicket, GameText.GetText("Label_MyPage_UseNameTicket")).Forget();
        Stage(page, 1).OpenBuyItemDialog(NameTicket, GameText.GetText("Label_MyPage_UseNameTicket")).Forget();
        Stage(page, 2).OpenNameChangeDialog().Forget();
        Stage(page, 3).Ask<bool>(true, answer => FriendDialogs.Transfer(12500, answer)).Forget();
    }

    static DialogStage Stage(Actor page, int place)
    {
        var stage = DialogStage.Build("Stage");
        var screen = Ui.Group("Screen", stage.Fill().Actor).On(page).At(0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        screen.Rect.LocalScale = new Vector3(0.5f);
        // Replaces the position set by At. The remainder gives the column and the whole division
        // the row: place 3 lands at 0.75 of the width and 0.75 of the height down.
        screen.Rect.AnchoredPosition = new(Canvas.Reference.X * (0.25f + place % 2 * 0.5f), -Canvas.Reference.Y * (0.25f + place / 2 * 0.5f));
        return stage;
    }
}
