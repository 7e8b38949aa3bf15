namespace Vesk.Duel;

/// <summary>A word on a result: somebody much weaker has won, or what would have helped the user.</summary>
static class Remark
{
    /// <param name="top">Of the tag that says so.</param>
    public static Task Show(Actor page, Haste haste, float top, JudgedRound round)
    {
        if (IsGiantKilling(round))
        {
            UiSound.Play("Battle_LvUp");
            return Show(Ui.Tag(GameText.GetText("Label_Result_GiantKilling"), Palette.Flare500, height: 84));
        }
        var wasPlayed = round.Player.Battle.PlaySide != GAME_OFFENSIVE_MODE.None;
        return round.IsWon || !wasPlayed ? Task.CompletedTask : Show(Ui.Tag(GameText.GetText(Advice.For(round)), Palette.Chalk0, Palette.TextOnLight, 72));

        Task Show(Chip tag)
        {
            tag.On(page).Pin(Corner.Top, 0, -top).Transform.LocalScale = new(0);
            return haste.Play(tag.Transform.ScaleTo(1, 0.35).Ease(Ease.OutBack));
        }
    }

    static bool IsGiantKilling(JudgedRound round) => WorldManager.DuelInformation.Mode is DuelMode.Single or DuelMode.Challenge && round.IsWon
        && Judgement.IsGiantKilling(round.Player.Battle.Player.EnergyParameter.TotalPower, round.Enemy.Battle.Player.EnergyParameter.TotalPower);
}
