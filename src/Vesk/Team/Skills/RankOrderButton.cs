/*
 * Holds the direction in which ranks are ordered and recolours its two arrows whenever that is
 * set. It neither handles the press nor sorts anything: whoever uses Button has to set
 * IsDescending and reorder the ranks.
 */
namespace Vesk.Team;

/// <summary>Reverses the order of the ranks; the arrow of the current order is dark.</summary>
sealed class RankOrderButton : Component
{
    public required SimplePressButtonPane Button { get; init; }
    public required Image AscImage { get; init; }
    public required Image DescImage { get; init; }

    public bool IsDescending
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public static RankOrderButton Build()
    {
        var button = Ui.RoundButton(Icons.Up, size: 104);
        var up = button.RoundButtonFace().IconImage.Pin(Corner.Middle, 0, 20, 52, 52);
        var down = Ui.Icon(Icons.Down, 52).On(button).Pin(Corner.Middle, 0, -20);
        var order = button.Actor.Add(new RankOrderButton { Button = button, AscImage = up, DescImage = down });
        // IsDescending starts as false without its setter running, so the arrows need this first
        // colouring, which makes the upper one dark.
        order.Show();
        return order;
    }

    void Show()
    {
        AscImage.Picture = Draw.Icon(Icons.Up, 60, IsDescending ? Palette.Chalk300 : Palette.TextOnLight);
        DescImage.Picture = Draw.Icon(Icons.Down, 60, IsDescending ? Palette.TextOnLight : Palette.Chalk300);
    }
}
