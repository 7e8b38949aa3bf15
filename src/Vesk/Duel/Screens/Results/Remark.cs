namespace Vesk.Duel;

/// <summary>A word on a result: somebody much weaker has won, or what would have helped the user.</summary>
static class Remark
{
    /// <param name="top">Of the tag that says so.</param>
    /// <param name="isTight">A whole sentence finds room only at the page's upper edge.</param>
    public static async Task Show(Actor page, Haste haste, float top, JudgedRound round, bool isTight = false)
    {
        if (IsGiantKilling(round))
        {
            var word = GameText.GetText("Label_Result_GiantKilling");
            await GiantKilling.Celebrate(page.GetInParents<Canvas>()!.Actor, word, haste);
            await Show(Ui.Tag(word, Palette.Flare500, height: 84));
            return;
        }
        var wasPlayed = round.Player.Battle.PlaySide != GAME_OFFENSIVE_MODE.None;
        if (round.IsWon || !wasPlayed) return;
        if (isTight) top = 0;
        await Show(Ui.Tag(GameText.GetText(Advice.For(round)), Palette.Chalk0, Palette.TextOnLight, isTight ? 52 : 72));

        Task Show(Chip tag)
        {
            tag.On(page).Pin(Corner.Top, 0, -top).Transform.LocalScale = new(0);
            return haste.Play(tag.Transform.ScaleTo(1, 0.35).Ease(Ease.OutBack));
        }
    }

    static bool IsGiantKilling(JudgedRound round) => WorldManager.DuelInformation.Mode is DuelMode.Single or DuelMode.Challenge && round.IsWon
        && Judgement.IsGiantKilling(round.Player.Battle.Player.EnergyParameter.TotalPower, round.Enemy.Battle.Player.EnergyParameter.TotalPower);
}
