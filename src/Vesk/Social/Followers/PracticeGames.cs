namespace Vesk.Social;

static class PracticeGames
{
    /// <summary>Prepares a practice game against somebody whom the user follows. Completes when the user is back.</summary>
    public static async Task OpenPracticeGameMenu(this DialogStage stage, Ulid user)
    {
        // The opponent may have found a team, or lost it, since the list was made.
        var opponent = await stage.Own(ZRConnectionManager.Instance!.GetUserDetail(user));
        if (opponent?.OtherUserState?.Deck == null)
        {
            await stage.Own(stage.Tell(GameText.GetText("Cant_PracticeGame_Enemy")));
            await stage.Own(stage.Close());
            return;
        }
        WorldManager.BeginDuel(new DuelInformation(DuelMode.Practice) { Opponent = new(user) });
        await stage.Own(Doors.Visit(SceneNames.ChallengerBattleMenu));
    }
}
