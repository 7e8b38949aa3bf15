/*
 * Draws a card with the duel's score on top and a row for each match below. Build makes the empty
 * card once; Show can be called again and again, as it clears the old rows and reads the current
 * state from WorldManager. What a row looks like follows from its index compared with the number
 * of results: played, next or still to come.
 */
namespace Vesk.Duel;

/// <summary>The score between the matches of a duel: who has beaten whom, and who plays next.</summary>
sealed class DuelRoundResultController : Component
{
    const float Width = 1008, Head = 130, Row = 158;

    public required Label Score { get; init; }
    public required Actor Content { get; init; }

    public static DuelRoundResultController Build(int matches)
    {
        var card = Ui.Picture(Draw.DarkCard());
        // Three matches give 130 + 3 * 158 + 24 = 628.
        card.Rect.SizeDelta = new(Width, Head + matches * Row + 24);
        var score = Ui.Text(TextStyles.NumberL with { Size = 110, Wraps = false }, "", Palette.TextOnDark).On(card).Across(14, Head, 40);
        // Show writes colour tags into this label, which would otherwise appear as text.
        score.ReadsTags = true;
        var room = Ui.Group("Matches").On(card);
        return card.Actor.Add(new DuelRoundResultController { Score = score, Content = room });
    }

    /// <summary>The last match's trophy pops into place.</summary>
    public void Show()
    {
        var duel = WorldManager.DuelInformation;
        // Goes through a copy, since destroying a child changes the list being read.
        foreach (var last in Content.Children.ToArray()) last.Destroy();
        var won = duel.MatchResults.Count(static match => match.IsWon);
        // Each match that the user has not won counts for the opponent.
        Score.Text = $"<color=#{Palette.TextOnDarkAccent.ToHex()}>{won}</color> : <color=#{Palette.Rival200.ToHex()}>{duel.MatchResults.Count - won}</color>";
        for (var i = 0; i < duel.Match.TotalMatch; i++) ShowMatch(duel, i);
    }

    void ShowMatch(DuelInformation duel, int index)
    {
        var played = duel.MatchResults.ElementAtOrDefault(index);
        // With one of three matches played, row 0 has a result, row 1 is next and lit up, and row
        // 2 is shown at half strength.
        var isNext = index == duel.MatchResults.Count;
        var row = Ui.Group("Match").Add(new CanvasGroup { Alpha = played != null || isNext ? 1 : 0.5f }).On(Content).Across(Head + index * Row, Row, 12);
        if (isNext) Ui.Picture(Draw.Flat(Palette.Chalk0.WithAlpha(0.1f), 28)).On(row).Fill(0, 2, 0, 2);
        var mark = Ui.RoundResult(index + 1).On(row).Pin(Corner.Middle);
        mark.SetStatus(played?.Player.Result ?? GAME_RESULT_STATUS.None);
        var isLast = index == duel.MatchResults.Count - 1;
        // Members are paired by index, so both teams need at least as many members as the duel has
        // matches.
        ShowSide(row, duel.MyTeamData.Members[index], played?.Player, isUser: true, isLast);
        ShowSide(row, duel.EnemyTeamData.Members[index], played?.Enemy, isUser: false, isLast);
    }

    /// <summary>Shows a footballer's points, or the combat power before the match.</summary>
    static void ShowSide(Component row, DuelPlayerData player, EnergyBattleResultData? result, bool isUser, bool isLast)
    {
        // The sign mirrors the offsets: 186 from the left edge for the user becomes -186 from the
        // right edge for the opponent.
        var (corner, sign) = isUser ? (Corner.Left, 1) : (Corner.Right, -1);
        var face = Ui.PlayerIcon(isUser ? Palette.Turf400 : Palette.Rival200, 124).On(row).Pin(corner, 12 * sign, -31);
        face.Setup(Footballer.Of(player));
        face.Plate.Actor.ActiveSelf = false;
        var (names, numbers) = (TextStyles.Row.InOneLine() with { Size = 36, MinSize = 28 }, TextStyles.NumberM with { Size = 66, Wraps = false });
        Ui.Text(isUser ? names.Left() : names.Right(), "", Palette.TextOnDark).On(row).Pin(corner, 186 * sign, 36, 256, 50).SetText(Footballer.Of(player).ShortName);
        // Grey marks a power before the match; the side's own colour marks points that were really
        // scored.
        var color = result == null ? Palette.TextOnDarkSecond : isUser ? Palette.TextOnDarkAccent : Palette.Rival200;
        Ui.Text(isUser ? numbers.Left() : numbers.Right(), (result?.Point ?? player.EnergyParameter.TotalPower).Show(), color).On(row).Pin(corner, 186 * sign, -26, 260, 72);
        if (result?.Result != GAME_RESULT_STATUS.Win) return;
        var trophy = Ui.Picture(Draw.Disc(Icons.Trophy, Palette.Gold400, Palette.TextOnLight, 5, Palette.Chalk0)).On(row).Pin(corner, 98 * sign, -40, 62, 62);
        if (!isLast) return;
        // Starts at nothing and grows after 0.4 seconds. Nobody waits for it, so Show returns at
        // once.
        trophy.Transform.LocalScale = new(0);
        _ = trophy.Transform.ScaleTo(1, 0.35).Ease(Ease.OutBack).Delay(0.4);
    }
}
