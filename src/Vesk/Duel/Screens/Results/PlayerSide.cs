namespace Vesk.Duel;

/// <summary>One footballer at the head of the figures.</summary>
sealed class PlayerSide : Component
{
    public required PlayerIconWindow Icon { get; init; }
    public required Image Trophy { get; init; }
    public required Label Points { get; init; }
    public required Image Energy { get; init; }
    public required Image Colour { get; init; }

    public void Show(EnergyBattleResultData side)
    {
        var player = side.Battle.Player;
        Icon.Setup(Footballer.Of(player));
        Trophy.Actor.ActiveSelf = side.Result == GAME_RESULT_STATUS.Win;
        var thrown = side.Battle.Throw;
        Energy.Picture = thrown.Type == POWER_TYPE.None ? null : Draw.EnergyCard(thrown.Type, Math.Clamp(thrown.Level, 1, 5));
        Colour.Picture = Draw.Compared(side.CompatibilityBonusValue.CompareTo(1));
    }

    /// <returns>The points that it shows.</returns>
    public int ShowPoints(EnergyBattleResultData side, float share)
    {
        var power = side.Battle.Player.EnergyParameter.TotalPower;
        var points = power + (int)((side.Point - power) * share);
        Points.Text = points.Show();
        return points;
    }
}
