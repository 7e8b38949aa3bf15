/*
 * Builds one player's half of a duel result and drives its number. Build lays out everything on a
 * stage 1080 wide, the user on the left and the opponent mirrored on the right, and keeps the
 * points label in the component. ShowPoints then writes the number for a step of the count, and
 * Pop enlarges the number as it stands at that moment.
 */
using System.Numerics;

namespace Vesk.Duel;

/// <summary>One footballer above the figures: face, thrown card, points and name.</summary>
sealed class PlayerSide : Component
{
    /// <summary>
    /// Edge and Inner are distances from the side's own outer edge. The opponent's places are
    /// mirrored as 1080 - distance - width, so the face is at 36 or at 868.
    /// </summary>
    const float Face = 176, Edge = 36, Inner = 264;
    const double PopTime = 0.12, PopRest = 0.2;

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
        AddName(group, player, isUser ? side.Battle.Player.EnergyParameter.BaseCP : player.Cp, isUser);

        var (size, room) = isWinner ? (170f, 316f) : (120f, 200f);
        var style = TextStyles.NumberL.FixedDigits() with { Size = size, MinSize = 0, Wraps = false, Align = isUser ? TextAlign.Left : TextAlign.Right };
        var points = Ui.Text(style, Math.Max(side.Point, player.Cp).Show(), isUser ? Palette.TextOnDarkAccent : Palette.Rival200);
        // Sized for the highest number from the start, so that it doesn't jump while counting.
        size *= MathF.Min(1, room / points.PreferredWidth);
        points.Style = style with { Size = size };
        // The top depends on the size, so that 85% of the height ends at 196 on both sides: size
        // 170 starts at 51.5 and size 120 at 94.
        points.On(group).At(isUser ? Inner : 1080 - Inner - room, 196 - size * 0.85f, room, size);
        return group.Add(new PlayerSide { Side = side, Points = points });
    }

    /// <summary>Long names scroll. The user's power is shown without boosters, although the points count up from the boosted one.</summary>
    static void AddName(Actor group, Footballer player, int cp, bool isUser)
    {
        const float room = 268, top = 222, height = 50;
        var power = Ui.Text(powers, $"{cp.Show()} {GameText.GetText("Label_Common_Cp")}", Palette.TextOnDarkSecond).On(group);
        power.At(isUser ? Edge : 1080 - Edge - power.Rect.Width, top + 8, power.Rect.Width, height);
        var name = Ui.Marquee(names, player.Name, Palette.TextOnDark).On(group);
        var wide = MathF.Min(name.Rect.Width, room);
        name.At(isUser ? Inner : 1080 - Inner - wide, top, wide, height);
        name.ScrollStart();
    }

    /// <summary>Enlarges the number from its middle, in front of everything beside it.</summary>
    public Tween Pop()
    {
        // The label is as wide as its room, so its middle isn't that of the digits. It is cut to
        // the text and moved by half the difference, which keeps the aligned edge in place: 200
        // wide digits in a room of 316 leave 116 to cut, and the user's label moves 58 to the
        // left.
        var (rect, points, spare) = (Points.Rect, Points.Transform, Points.Rect.Width - Points.PreferredWidth);
        rect.SizeDelta -= new Vector2(spare, 0);
        rect.AnchoredPosition -= new Vector2(Points.Style.Align == TextAlign.Left ? spare / 2 : -spare / 2, 0);
        Actor.SiblingIndex = int.MaxValue;
        return Tweens.Sequence(points).Append(points.ScaleTo(1.6f, PopTime)).AppendInterval(PopRest).Append(points.ScaleTo(1, PopTime));
    }

    /// <returns>The points that it shows.</returns>
    public int ShowPoints(float share)
    {
        // Runs from the boosted power at 0 to the final points at 1, without fractions: between
        // 1000 and 1500, a share of 0.333 gives 1166. It counts down if the final points are
        // lower.
        var power = Side.Battle.Player.EnergyParameter.TotalPower;
        var points = power + (int)((Side.Point - power) * share);
        Points.Text = points.Show();
        return points;
    }
}
