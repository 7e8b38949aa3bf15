namespace Vesk.Duel;

/// <summary>Somebody much weaker has won.</summary>
static class GiantKilling
{
    /// <param name="top">Of the tag that says so.</param>
    public static Task Show(Actor page, Haste haste, float top)
    {
        var tag = Ui.Tag(GameText.GetText("Label_Result_GiantKilling"), Palette.Flare500, height: 84).On(page).Pin(Corner.Top, 0, -top);
        tag.Transform.LocalScale = new(0);
        UiSound.Play("Battle_LvUp");
        return haste.Play(tag.Transform.ScaleTo(1, 0.35).Ease(Ease.OutBack));
    }

    public static bool IsIn(JudgedRound round) => round.IsWon
        && Judgement.IsGiantKilling(round.Player.Battle.Player.EnergyParameter.TotalPower, round.Enemy.Battle.Player.EnergyParameter.TotalPower);
}
