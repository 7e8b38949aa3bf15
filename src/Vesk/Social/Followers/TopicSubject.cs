/*
 * Shows the subject of a TopicNews as scrolling text, with a mark and a colour if it has a power.
 * Show needs the component's own width to be settled, since it limits the name to that.
 */
namespace Vesk.Social;

/// <summary>The name of a footballer, or of a skill in its colour and with its mark.</summary>
sealed class TopicSubject : Component
{
    const float MarkSize = 34, Gap = 10;

    public required Image Mark { get; init; }
    public required AutoScrollText Name { get; init; }

    /// <param name="isAtRight">False aligns it to the left.</param>
    public static TopicSubject Build(bool isAtRight = false)
    {
        var actor = Actor.WithRect("Subject");
        actor.Add(new HorizontalLayout { Spacing = Gap, Alignment = isAtRight ? Corner.Right : Corner.Left });
        var mark = Ui.Picture(null).On(actor);
        mark.Rect.SizeDelta = new(MarkSize);
        var name = Ui.Marquee(TextStyles.Row with { Size = 38 }, " ").On(actor);
        return actor.Add(new TopicSubject { Mark = mark, Name = name });
    }

    public void Show(TopicNews news)
    {
        // None and values above Yellow get no mark, and neither does an empty subject, which would
        // leave a mark without a name.
        var hasPower = news.Power is > POWER_TYPE.None and <= POWER_TYPE.Yellow && news.Subject.Length > 0;
        Mark.Actor.ActiveSelf = hasPower;
        if (hasPower) Mark.Picture = Draw.Mark(news.Power, size: MarkSize);
        Name.Text = news.Subject;
        Name.Label.Color = hasPower ? Palette.Energy(news.Power).Text : Palette.TextOnLight;
        // Measured after the text is set. With a mark, 34 + 10 = 44 is taken off: in a width of
        // 400 the name gets at most 356, or its own rounded-up width if that is less.
        Name.Rect.SizeDelta = new(MathF.Min(Rect.Width - (hasPower ? MarkSize + Gap : 0), MathF.Ceiling(Name.Label.PreferredWidth)), 46);
        Name.ScrollStart();
    }
}
