/*
 * Builds the card of switches and keeps them in step with the user's settings. Build only lays out
 * the rows; Start reads the stored values and attaches the handlers, so WorldManager must exist by
 * then. A change writes its setting, applies it to the sound where that concerns it, plays the
 * press sound and saves the settings.
 */
namespace Vesk.Profile;

/// <summary>What is on or off on this device. Each change is stored and takes effect at once.</summary>
sealed class OptionSwitches : Component
{
    public required OptionRow Music { get; init; }
    public required OptionRow SoundEffect { get; init; }
    public required OptionRow BatterySaver { get; init; }
    public required OptionRow Notification { get; init; }
    public required OptionRow Vibration { get; init; }

    /// <summary>Unfolds the explanation of the battery saver.</summary>
    public required SimplePressButtonPane BatterySaverButton { get; init; }
    public required Image BatterySaverArrow { get; init; }
    public required Actor BatterySaverText { get; init; }

    /// <summary>
    /// Looked up at each use, so a handler writes to the settings that are current at the change
    /// and not to those Start has read.
    /// </summary>
    static UserSettings Settings => WorldManager.Instance!.UserInfomation.Settings;

    public static OptionSwitches Build()
    {
        var (music, sound, saver) = (Row(Icons.Music, "Music"), Row(Icons.Sound, "Sound"), Row(Icons.Leaf, "BatterySaver"));
        var (bell, buzz) = (Row(Icons.Bell, "Notifications"), Row(Icons.Buzz, "Vibration"));
        var card = Ui.Options(music, sound, saver, bell, buzz);

        var arrow = Ui.Icon(Icons.Down, 40, Palette.TextOnLightSecond, Palette.TextOnLightSecond).On(saver);
        // Sits 20 behind the label, whose width counts up to 640: a label of 300 puts the arrow at
        // 438, one of 900 at 778.
        arrow.Pin(Corner.Left, 118 + MathF.Min(saver.Label.PreferredWidth, 640) + 20);
        var button = saver.Actor.Add(new SimplePressButtonPane());
        saver.Actor.Add(new Image { Picture = Draw.Flat(Palette.Chalk0, 30) });
        var text = Actor.WithRect("Explanation", rect => rect.SizeDelta = new(1008, 110));
        Ui.Text(TextStyles.Body.Left(), OptionScene.Text("BatterySaverText"), Palette.TextOnLightSecond).On(text).Fill(118, 0, 34, 18);
        // The parent has to be set first, since the index counts among the children of the card.
        // With the battery saver at 2, the explanation takes 3 and the rows below move down by
        // one.
        text.SetParent(card);
        text.SiblingIndex = saver.Actor.SiblingIndex + 1;
        text.ActiveSelf = false;
        return card.Add(new OptionSwitches
        {
            Music = music,
            SoundEffect = sound,
            BatterySaver = saver,
            Notification = bell,
            Vibration = buzz,
            BatterySaverButton = button,
            BatterySaverArrow = arrow,
            BatterySaverText = text
        });
    }

    protected override void Start()
    {
        var settings = Settings;
        Bind(Music, settings.Music, value =>
        {
            Settings.Music = value;
            // The setting says "on" and the sound manager wants "mute", hence the negation.
            // Without a sound manager the choice is still stored.
            SoundManager.Instance?.SetMuteBgm(!value);
        });
        Bind(SoundEffect, settings.SoundEffect, value =>
        {
            Settings.SoundEffect = value;
            SoundManager.Instance?.SetMuteSe(!value);
        });
        Bind(BatterySaver, settings.BatterySaver, value => Settings.BatterySaver = value);
        // A desktop has no notifications: the choice is only stored.
        Bind(Notification, settings.MailNotification, value => Settings.MailNotification = value);
        Bind(Vibration, settings.Vibration, value => Settings.Vibration = value);
        BatterySaverButton.OnReactionComplete = _ => Explain(!BatterySaverText.ActiveSelf);
    }

    static OptionRow Row(string icon, string text) => Ui.Option(icon, OptionScene.Text(text), false);

    static void Bind(OptionRow row, bool value, Action<bool> change)
    {
        // Set before the handler is attached, so showing the stored value neither plays a sound
        // nor saves.
        row.Toggle!.SetSilently(value);
        row.Toggle.Changed = changed =>
        {
            // The change comes first: the press sound then already follows a new sound effect
            // setting, and the save includes the new value.
            change(changed);
            UiSound.Play(UiSound.Press);
            WorldManager.Instance!.SaveUserInfomationSettings();
        };
    }

    /// <summary>
    /// Whether the text is active is the only record of the fold, and the button passes its
    /// opposite. The arrow has to change along with it: the first press shows the text and turns
    /// the arrow up.
    /// </summary>
    void Explain(bool isOpen)
    {
        BatterySaverText.ActiveSelf = isOpen;
        BatterySaverArrow.Picture = Draw.Icon(isOpen ? Icons.Up : Icons.Down, 60, Palette.TextOnLightSecond, Palette.TextOnLightSecond);
    }
}
