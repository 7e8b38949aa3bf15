/*
 * Shows a stadium's total and weekly check-ins on a card, with a verdict on its level. Build
 * creates the card; SetCheckinCount then compares the counts with NowLevel and the rules. The
 * verdict has three outcomes, falling, staying at the top or able to rise, and decides both the
 * mark and the level step.
 */
namespace Vesk.Stadium;

/// <summary>How often the stadium is visited, and whether that raises, keeps or lowers its level.</summary>
public sealed class CheckInCountUI : Component
{
    public required LevelStepUI LevelStep { get; init; }
    public required Image LevelStateIcon { get; init; }
    public required CheckinCountGaugeUI TotalCheckinCountGauge { get; init; }
    public required CheckinCountGaugeUI WeekCheckInCount { get; init; }
    public required Label KeepCount { get; init; }

    /// <summary>Must be set before the counts.</summary>
    public int NowLevel { get; set; } = 1;

    public static CheckInCountUI Build()
    {
        var card = Ui.Card().Actor;
        card.Add(new VerticalLayout { Padding = new(36, 28), Spacing = 24, StretchesChildren = true, FitsHeight = true });
        var head = Actor.WithRect("Head", rect => rect.SizeDelta = new(936, 72)).On(card);
        Ui.Text(TextStyles.Section.InOneLine(), GameText.GetText("Label_Info_Attendance")).On(head).Fill(0, 0, 270);
        // The inset of 84 leaves room for the disc of 64 at the edge and a gap of 20.
        var step = Ui.LevelStep(1).On(head).Pin(Corner.Right, -84);
        var disc = Ui.Picture(Draw.Flat(Palette.Turf100, 32)).On(head).Pin(Corner.Right, 0, 0, 64, 64);
        var mark = Ui.Picture(null).On(disc).Pin(Corner.Middle, 0, 0, 32, 32);
        var total = Ui.CheckinCountGauge(GameText.GetText("Label_Info_Total")).On(card);
        var week = Ui.CheckinCountGauge(GameText.GetText("Label_Info_Week")).On(card);
        var keep = Ui.Text(TextStyles.Body.Centered().InOneLine(), " ", Palette.TextOnLightSecond).On(card);
        return card.Add(new CheckInCountUI { LevelStep = step, LevelStateIcon = mark, TotalCheckinCountGauge = total, WeekCheckInCount = week, KeepCount = keep });
    }

    public void SetCheckinCount(StadiumCheckinInfo visits, MD_ConfigDataValue? rules)
    {
        // Reaching the threshold exactly keeps the level: with 10 needed, 9 visits fall and 10 do
        // not.
        var falls = visits.WeeklyCount < visits.LevelDownWeeklyCount;
        // Without rules this comparison with null is false, so the level is treated as one that
        // can still rise.
        var isHighest = NowLevel == rules?.MaxStadiumLevel;
        LevelStep.Level = NowLevel;
        // Replaces the text of Next after Level is set. The needs are indexed by level and must
        // ascend: with 0, 0, 5, 10 and 7 visits, the first need above 7 is at index 3, so level 2
        // is shown. If no need is above the visits, Next is left alone.
        if (falls && LevelKeptBy(visits.WeeklyCount, rules) is { } lower) LevelStep.Next.Text = lower.ToString();
        // Hidden at the highest level while it is kept, as there is then no other level to point
        // to.
        LevelStep.Actor.ActiveSelf = falls || !isHighest;
        // A fall wins over the highest level: -1 in a muted colour for falling, 0 for staying at
        // the top, 1 for a level that can rise.
        LevelStateIcon.Picture = falls ? Draw.Compared(-1, color: Palette.TextOnLightSecond) : Draw.Compared(isHighest ? 0 : 1);

        (TotalCheckinCountGauge.NextCheckinCount, TotalCheckinCountGauge.NowCheckinCount) = (visits.NextLevelCount, visits.TotalCount);
        (WeekCheckInCount.NextCheckinCount, WeekCheckInCount.NowCheckinCount) = (visits.NeedWeeklyCount, visits.WeeklyCount);
        WeekCheckInCount.KeepCount = visits.LevelDownWeeklyCount;
        // A threshold of 0 means that nothing is needed to keep the level, so the sentence is
        // hidden.
        KeepCount.Actor.ActiveSelf = visits.LevelDownWeeklyCount > 0;
        KeepCount.Text = GameText.GetText("Label_Info_Keep", visits.LevelDownWeeklyCount, NowLevel);
    }

    /// <summary>The highest level kept by this many check-ins a week; null if they are enough for every level.</summary>
    static int? LevelKeptBy(int checkIns, MD_ConfigDataValue? rules) =>
        Array.FindIndex(rules?.KeepStadiumLevelCheckinCountList ?? [], need => need > checkIns) is var next and >= 0 ? next - 1 : null;
}
