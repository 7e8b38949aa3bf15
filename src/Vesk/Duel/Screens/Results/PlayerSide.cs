namespace Vesk.Duel;

/// <summary>One footballer over the figures: his face with what he has thrown, his points, and who he is.</summary>
sealed class PlayerSide : Component
{
    const float Face = 176, Edge = 36, Inner = 264, NameTop = 182;

    static readonly TextStyle names = TextStyles.Row with { Size = 40 }, powers = TextStyles.Chip with { Size = 32, Wraps = false };

    public required EnergyBattleResultData Side { get; init; }
    public required Label Points { get; init; }

    /// <summary>The winner's number is the larger one.</summary>
    public static PlayerSide Build(EnergyBattleResultData side, bool isUser)
    {
        var group = Ui.Group(isUser ? "You" : "Vs");
        var player = Footballer.Of(side.Battle.Player);
        var ring = isUser ? Palette.Turf400 : Palette.Rival200;
        var face = Ui.Picture(null).On(group).At(isUser ? Edge : 1080 - Edge - Face, 40, Face, Face);
        face.ShowFace(player.Bust(), ring, isUser ? Draw.PaleGround : Draw.RivalGround);
        var isWinner = side.Result == GAME_RESULT_STATUS.Win;
        if (isWinner) Ui.Picture(Draw.Disc(Icons.Trophy, Palette.Gold400, Palette.TextOnLight, 5, Palette.Chalk0)).On(group).At(isUser ? 20 : 982, 14, 78, 78);
        var thrown = side.Battle.Throw;
        if (thrown.Type != POWER_TYPE.None) Ui.Picture(Draw.EnergyCard(thrown.Type, Math.Clamp(thrown.Level, 1, 5))).On(group).At(isUser ? 150 : 834, 146, 96, 96);
        AddName(group, player, isUser);

        var (size, room) = isWinner ? (170f, 316f) : (120f, 200f);
        var style = TextStyles.NumberL.Running() with { Size = size, MinSize = 0, Wraps = false, Align = isUser ? TextAlign.Left : TextAlign.Right };
        var points = Ui.Text(style, Math.Max(side.Point, player.Cp).Show(), isUser ? Palette.TextOnDarkAccent : Palette.Rival200);
        // Large from the first figure on, so that it doesn't jump while it runs.
        size *= MathF.Min(1, room / points.PreferredWidth);
        points.Style = style with { Size = size };
        points.On(group).At(isUser ? Inner : 1080 - Inner - room, 196 - size * 0.85f, room, size);
        return group.Add(new PlayerSide { Side = side, Points = points });
    }

    /// <summary>Long names run.</summary>
    static void AddName(Actor group, Footballer player, bool isUser)
    {
        const float room = 268, gap = 12, height = 50;
        var power = Ui.Text(powers, $"{player.Cp.Show()} {GameText.GetText("Label_Common_Cp")}", Palette.TextOnDarkSecond).On(group);
        var name = Ui.Marquee(names, player.ShortName, Palette.TextOnDark).On(group);
        var (wide, beside) = (MathF.Min(name.Rect.Width, room - power.Rect.Width - gap), power.Rect.Width);
        name.At(isUser ? Inner : 1080 - Inner - wide, NameTop + 40, wide, height);
        power.At(isUser ? Inner + wide + gap : 1080 - Inner - wide - gap - beside, NameTop + 43, beside, height);
        name.ScrollStart();
    }

    /// <returns>The points that it shows; none of what wasn't played.</returns>
    public int ShowPoints(float share)
    {
        if (Side.Battle.PlaySide == GAME_OFFENSIVE_MODE.None)
        {
            Points.Text = "–";
            return 0;
        }
        var power = Side.Battle.Player.EnergyParameter.TotalPower;
        var points = power + (int)((Side.Point - power) * share);
        Points.Text = points.Show();
        return points;
    }
}
