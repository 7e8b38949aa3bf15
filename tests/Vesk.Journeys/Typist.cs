using Kiln;
using Vesk.Desktop;
using Vesk.Duel;

namespace Vesk.Journeys;

/// <summary>Plays by keys alone, and presses only what is marked on the screen.</summary>
sealed class Typist(Visitor visitor)
{
    /// <summary>More buttons than anybody would go through.</summary>
    const int Patience = 60;

    static readonly Key[] cards = [Key.D1, Key.D2, Key.D3, Key.D4];

    Key held, stackOnto;
    bool isStacking;
    double pause;

    static InputQueue Keys => KilnHost.Current.Input;

    public async Task Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Keys.KeyDown(key);
            await visitor.Rests(0.06);
            Keys.KeyUp(key);
            await visitor.Rests(0.06);
        }
    }

    public async Task Hold(Key key, double seconds)
    {
        Keys.KeyDown(key);
        await visitor.Rests(seconds);
        Keys.KeyUp(key);
    }

    public async Task Write(string text)
    {
        Keys.Text(text);
        await visitor.Rests(0.1);
    }

    /// <summary>Goes to a button by the Tab key: by one of its texts, or its icon's name.</summary>
    public async Task Mark(string button)
    {
        Assert.True(await visitor.Waits(() => UILockManager.Instance!.GetLockCount() == 0), "The screen stays locked.");
        var way = new List<string>();
        Assert.True(await Finds(button, way), $"No key leads to \"{button}\": {string.Join(", ", way)}");
    }

    public async Task<bool> Finds(string button, List<string> way)
    {
        var seen = new Dictionary<Component, int>();
        for (var i = 0; i < Patience; i++)
        {
            await Press(Key.Tab);
            var marked = Scenes.All<TextField>().FirstOrDefault(field => field.IsFocused) ?? KeyFocus.Button;
            if (marked != null && (marked.Actor.Name == "Button " + button || marked.Actor.Name == button || marked.Actor.AllInChildren<Label>().Any(label => label.Text == button))) return true;
            // More than once round; long lists show others in the same cells.
            if (marked != null && (seen[marked] = seen.GetValueOrDefault(marked) + 1) > 3) return false;
            way.Add(marked == null ? "nothing" : NameOf(marked));
        }
        return false;
    }

    public async Task Choose(string button)
    {
        await Mark(button);
        await visitor.Rests(0.2);
        await Press(Key.Enter);
    }

    /// <summary>Once a frame, in duels: holds a card until the circle is green, skips films and reads what wants to be read.</summary>
    public void PlayDuel()
    {
        if (Time.UnscaledNow < pause) return;
        var table = Scenes.First<EnergyController>();
        if (stackOnto != Key.None)
        {
            Keys.KeyDown(stackOnto);
            Keys.KeyUp(stackOnto);
            stackOnto = Key.None;
            isStacking = true;
            pause = Time.UnscaledNow + 0.3;
        }
        else if (held != Key.None)
        {
            if (!isStacking && table is { IsPlaying: true, Held: not null } && !(table.IsAiming && table.Timing.IsInGreen)) return;
            Keys.KeyUp(held);
            (held, isStacking, pause) = (Key.None, false, Time.UnscaledNow + 0.5);
        }
        else if (table is not { IsPlaying: true })
        {
            // The page of a new teammate has nothing to confirm.
            var key = Scenes.IsLoaded(SceneNames.FriendDetail) ? Key.Escape : Key.Enter;
            Keys.KeyDown(key);
            Keys.KeyUp(key);
            pause = Time.UnscaledNow + 0.7;
        }
        else if (table.Cards.FirstOrDefault(card => card is { IsSelectable: true, HoldDisable: false }) is { } card)
        {
            Keys.KeyDown(held = cards[card.Slot]);
            pause = Time.UnscaledNow + 0.2;
        }
        else if (table.Cards.FirstOrDefault(card => card.IsSelectable && table.Cards.Any(card.Fits)) is { } fitting)
        {
            // The tutorial wants to see it before anything is thrown.
            Keys.KeyDown(held = cards[fitting.Slot]);
            stackOnto = cards[table.Cards.First(fitting.Fits).Slot];
            pause = Time.UnscaledNow + 0.2;
        }
    }

    static string NameOf(Component thing) => thing.Actor.AllInChildren<Label>().FirstOrDefault()?.Text ?? thing.Actor.Name;
}
