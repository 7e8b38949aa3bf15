/*
 * Lays out the menu for a battle against another user's team and hands its parts to
 * ChallengerBattleMenu. The opponent's card stands above the user's teams, with the two buttons at
 * the bottom. Nothing is loaded here; the menu fills the parts when it opens.
 */
namespace Vesk.Duel;

sealed class ChallengerBattleMenuScene : SceneRecipe
{
    public override string Name => SceneNames.ChallengerBattleMenu;

    public override void Build(Scene scene)
    {
        // The title stays empty because Open sets it, once it knows whether this is a practice
        // game.
        var menu = DuelMenu.Build(Name, "");
        var dialogs = StadiumMenuItemUseBuyDialogs.Build();
        var page = menu.Frame.Sheet;
        var boost = menu.Frame.AddToHead(StadiumMenuExpBoostTime.Build());
        var opponent = OpponentCard.Build().On(page).Pin(Corner.Top, 0, -2, OpponentCard.Width, OpponentCard.Height);
        // Follows from the card above, which ends at 2 + 860 = 862. A change of
        // OpponentCard.Height has to move this and the tag.
        var team = PlayerTeamInfo.Build().On(page).Pin(Corner.Top, 0, -876, OpponentCard.Width, PlayerTeamInfo.Height);
        Ui.Tag(GameText.GetText("Label_Common_Versus"), Palette.Chalk0, Palette.TextOnLight, 104).On(page).Pin(Corner.Top, 0, -844);
        var next = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Duel_ChooseItems"), Icons.Bag).On(page).Pin(Corner.BottomLeft, 44, 60, 460, 124);
        var start = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Duel_Start"), Icons.Ball).On(page).Pin(Corner.BottomRight, -44, 60, 508, 124);
        next.SEName = start.SEName = UiSound.Confirm;
        // Hangs on the canvas rather than on the sheet, so it is not bound to the sheet's area.
        var items = DuelItemsPage.Build(dialogs, GameText.GetText("Label_Duel_Start"), AnswerSounds.Usual).On(menu.Canvas);
        scene.Add(menu.Canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(nameof(ChallengerBattleMenu))).Add(new ChallengerBattleMenu
        {
            Menu = menu,
            ExpBoost = boost,
            Opponent = opponent,
            PlayerTeamInfo = team,
            NextButton = next,
            StartButton = start,
            Items = items
        });
    }
}
