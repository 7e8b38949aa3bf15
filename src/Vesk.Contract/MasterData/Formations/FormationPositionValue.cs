namespace Vesk.Contract;

/// <summary>A slot in a formation. Its position is in units of 1/65536 of the board, y downwards.</summary>
public partial class FormationPositionValue
{
    const double MaxXY = 65536.0;

    [Key("pos")] public POSITION_ID Position { get; set; }
    [Key("ui_x")] public int UiX { get; set; }
    [Key("ui_y")] public int UiY { get; set; }

    public double UiXPos => UiX / MaxXY;

    public double UiYPos => UiY / MaxXY;
}
