/*
 * Builds a pressable strip and fills it from a stadium's map data. Show writes the fixed parts,
 * picks the strongest footballer and stores when he leaves; Tick then keeps the countdown current
 * on each Update. The owner of the strip assigns what pressing it does.
 */
namespace Vesk.Map;

/// <summary>A stadium on one strip: level, country, name, and the strongest footballer there with the time until he leaves.</summary>
sealed class StadiumInfoView : Component
{
    const float Width = 968, Height = 108;

    /// <summary>
    /// In UTC; the default value, long past, stands for a stadium without footballers.
    /// </summary>
    DateTime leavesAt;
    /// <summary>
    /// The countdown text last written, so that Tick touches the label only on a change.
    /// </summary>
    string shown = "";

    public required SimplePressButtonPane Button { get; init; }
    public required Chip StadiumLevel { get; init; }
    public required Image CountryIcon { get; init; }
    public required Label StadiumName { get; init; }
    public required Label RemainTime { get; init; }
    public required Portrait MainStadiumPlayer { get; init; }

    public static StadiumInfoView Build()
    {
        // Takes touches because the button is added to the strip's own actor.
        var strip = Ui.Picture(Draw.Strip(), takesTouches: true);
        strip.Rect.SizeDelta = new(Width, Height);
        strip.Actor.Add(new CardFace { Card = strip });
        var level = Ui.Tag(" ", Palette.Ink600, Palette.TextOnDark, 60).On(strip).Pin(Corner.Left, 14, 0, 130);
        var country = Ui.Picture(null).On(strip).Pin(Corner.Left, 160, 0, 60, 40);
        // Leaves 968 - 238 - 322 = 408 for the name. The right margin clears the timer icon, which
        // reaches 268 + 40 = 308 in from that edge.
        var name = Ui.Text(TextStyles.Row.InOneLine() with { Size = 40 }, " ").On(strip).Fill(238, 0, 322);
        Ui.Icon(Icons.Timer, 40, Palette.TextOnLightSecond).On(strip).Pin(Corner.Right, -268);
        var time = Ui.Text(TextStyles.Chip.FixedDigits() with { Size = 42, Wraps = false }, "00:00").On(strip).Pin(Corner.Right, -154, 0, 108, 50);
        var player = Ui.Portrait(76).On(strip).Pin(Corner.Right, -68);
        Ui.Icon(Icons.Next, 44).On(strip).Pin(Corner.Right, -14);
        return strip.Actor.Add(new StadiumInfoView
        {
            Button = strip.Actor.Add(new SimplePressButtonPane()),
            StadiumLevel = level,
            CountryIcon = country,
            StadiumName = name,
            RemainTime = time,
            MainStadiumPlayer = player
        });
    }

    /// <param name="stadium">Null hides the strip.</param>
    public void Show(StadiumMapInfo? stadium)
    {
        Actor.ActiveSelf = stadium != null;
        // Nothing else is updated for a hidden strip; its old contents stay until the next stadium
        // is shown.
        if (stadium == null) return;
        StadiumLevel.Label.Text = GameText.GetText("Word_Level") + stadium.Level;
        StadiumLevel.Label.Color = Palette.TextOnStadium(stadium.PowerFlag);
        StadiumLevel.Icon.Picture = Draw.Plate(Palette.Stadium(stadium.PowerFlag), 15, 4, shadow: false);
        CountryIcon.Picture = LoadAssetUtility.LoadCountryIconNew(stadium.Country);
        StadiumName.SetText(stadium.Name);
        // A null or empty list gives null here, and of several equally able footballers the first
        // one wins.
        var strongest = (stadium.SimpleStadiumPlayerList ?? []).MaxBy(player => player.Ability);
        leavesAt = strongest?.AppearEndDateTime ?? default;
        MainStadiumPlayer.Actor.ActiveSelf = strongest != null;
        if (strongest != null) MainStadiumPlayer.Show(FaceOf(strongest));
        Tick();
    }

    protected override void Update() => Tick();

    void Tick()
    {
        // Text and colour change together: the accent colour while the leaving time is ahead, the
        // second colour once it has passed. An unchanged text returns early and leaves the colour
        // as it is.
        var text = TimeLeft.Until(leavesAt);
        if (text == shown) return;
        RemainTime.Text = shown = text;
        RemainTime.Color = leavesAt > Time.UtcNow ? Palette.TextOnLightAccent : Palette.TextOnLightSecond;
    }

    /// <summary>
    /// Uses the dummy picture when the footballer has no master data.
    /// </summary>
    static async Task<Picture?> FaceOf(SimpleStadiumPlayer player) =>
        await (MasterDataManager.Instance?.GetPlayerMaster(player.MasterId) is { } master ? LoadAssetUtility.LoadSoccerPlayerImageFront(master) : LoadAssetUtility.LoadSoccerPlayerImageFrontDummy());
}
