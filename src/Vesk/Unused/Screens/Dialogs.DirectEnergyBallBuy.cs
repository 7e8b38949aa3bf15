using System.Globalization;

namespace Vesk;

public sealed partial class Dialogs
{
    static readonly int[] energyBallUnits = [50, 100, 200];

    /// <summary>Sells energy balls in three sizes for silver coins. The action finds the number in <see cref="BuyCount"/>.</summary>
    /// <param name="price">Of one.</param>
    public void OpenDirectEnergyBallBuyMessageDialog(int price, string message, DialogButton no, DialogButton yes,
        bool bgCloseEnable = false, Action? onClose = null)
    {
        var purse = new DialogPurse();
        var units = Ui.TabBar([.. energyBallUnits.Select(unit => unit.ToString(CultureInfo.CurrentCulture))]);
        units.Changed = Choose;
        Choose(units.Chosen);
        Show(Ui.Dialog(Icons.Ball, "", message, DialogParts.Stack(20, units.Actor, purse.Actor), No(no), Yes(yes)), bgCloseEnable, onClose);

        void Choose(int unit)
        {
            BuyCount = energyBallUnits[unit];
            purse.ShowCost(BuyCount * price);
        }
    }
}
