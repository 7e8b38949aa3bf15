/*
 * Matches the members of a team with the friendship entries of a result and builds a card for each
 * match. `Of` hands out the gauges of these cards, which the reward page then places and plays. A
 * gauge already has its texts, its start and end values and its reaction to a new level when it
 * leaves `Build`, so the page needs to know nothing about hearts.
 */
namespace Vesk.Duel;

/// <summary>Shows how playing along has deepened a teammate's friendship.</summary>
static class FriendRow
{
    const float Height = 164, Heart = 128;

    /// <summary>Leaves out members without an entry, such as the user.</summary>
    public static IReadOnlyList<RewardExpGauge> Of(DuelTeamData team, GameResultValue reward) =>
    [
        .. from member in team.Members
           join bonds in reward.FriendBondsList ?? [] on member.FriendKey equals bonds.FriendKey
           select Build(Footballer.Of(member), bonds)
    ];

    static RewardExpGauge Build(Footballer player, GameResultFriendBonds bonds)
    {
        var row = Ui.Picture(Draw.DarkCard(30));
        row.Rect.SizeDelta = new(ResultPages.Width, Height);
        Ui.Picture(null).On(row).Pin(Corner.Left, 24, 0, 120, 120).ShowFace(player.Bust(), Palette.Flare300);
        var name = Ui.Marquee(TextStyles.Row with { Size = 46 }, player.ShortName, Palette.TextOnDark).On(row).At(178, 20, 480, 60);
        name.ScrollStart();
        var gained = Ui.Text(TextStyles.NumberM.Right() with { Size = 46, Wraps = false }, "", Palette.Flare300).On(row).At(658, 22, 172, 56);
        var track = Ui.Picture(null).On(row).At(178, 84, 656, 22);
        var caption = TextStyles.Caption with { Font = TextStyles.Bold, Wraps = false };
        var numbers = Ui.Text(caption, "", Palette.TextOnDarkSecond, readsTags: true).On(row).At(178, 114, 300, 40);
        var risen = Ui.Text(TextStyles.Chip.Right() with { Size = 32, Wraps = false }, GameText.GetText("Label_Reward_LevelUp"), Palette.Flare300).On(row).At(484, 114, 350, 40);
        // Holds its place unseen until a level is gained.
        risen.Alpha = 0;
        var heart = Ui.Picture(Paint(isBright: false)).On(row).Pin(Corner.Right, -26, 0, Heart, Heart);
        var level = Ui.Text(TextStyles.NumberM with { Size = 58, MinSize = 30, Wraps = false }, "", Palette.TextOnDark).On(heart).Fill(24, 14, 24, 26);
        var gauge = row.Actor.Add(new RewardExpGauge { Level = level, Plate = heart, Gained = gained, Track = track, Kind = GaugeKind.Hearts, Numbers = numbers });
        gauge.Risen = () =>
        {
            // Only the picture changes; the level number is a child of this heart and stays on it.
            heart.Picture = Paint(isBright: true);
            _ = risen.FadeTo(1, 0.2);
            for (var i = 0; i < 5; i++) Rise(heart, i);
        };
        gauge.Setup(bonds.BeforeBonds, bonds.AfterBonds);
        return gauge;
    }

    /// <summary>
    /// The dull heart is the bright colour mixed half and half with dark ink, so that a new level
    /// can light it up.
    /// </summary>
    static Picture Paint(bool isBright)
    {
        var color = isBright ? Palette.Flare500 : Color.Lerp(Palette.Flare500, Palette.Ink900, 0.5f);
        return Draw.Icon(Icons.Heart, Heart, color, color);
    }

    /// <summary>
    /// The number, 0 to 4, sets the place from -52 to 52 around the middle, the sizes 28, 36, 44,
    /// 28 and 36, and the delay. The last heart starts after 0.32 s and ends after 1.22 s. Each
    /// destroys itself then, so none pile up.
    /// </summary>
    static void Rise(Image heart, int number)
    {
        var small = Ui.Icon(Icons.Heart, 28 + 8 * (number % 3), Palette.Flare300, Palette.Flare300).On(heart).Pin(Corner.Middle, (number - 2) * 26);
        // The share is counted from the start, not from the last step, so the starting place has
        // to be kept.
        var place = small.Rect.AnchoredPosition;
        Tweens.Play(small, 0.9, share =>
        {
            small.Rect.AnchoredPosition = place + new System.Numerics.Vector2(0, 170 * share);
            small.Color = Color.White.WithAlpha(1 - share);
        }).Delay(number * 0.08).OnComplete(small.Actor.Destroy);
    }
}
