namespace Vesk;

/// <summary>The dialogs of the user's own page and about footballers, each on a small screen.</summary>
sealed class MyPageDialogsShowcase() : GameShowcase("DialogsMyPage")
{
    protected override void Fill(Actor page)
    {
        Quarter(page, 0).OpenUseItemDialog(LocalItemUtility.NAME_TICKET, GameText.GetText("Label_MyPage_UseNameTicket")).Forget();
        Quarter(page, 1).OpenBuyItemDialog(LocalItemUtility.NAME_TICKET, GameText.GetText("Label_MyPage_UseNameTicket")).Forget();
        Quarter(page, 2).OpenNameChangeDialog().Forget();
        Quarter(page, 3).Ask<bool>(true, answer => FriendDialogs.Transfer(12500, answer)).Forget();
    }
}
