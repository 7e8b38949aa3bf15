using System.Diagnostics;
using System.Numerics;
using Kiln;
using Vesk.Content;
using Vesk.Duel;
using Vesk.Map;
using Vesk.Tests.Duel;
using Vesk.Tutorial;

namespace Vesk.Tests.Tutorial;

/// <summary>
/// Knows nothing of the game and does what the screen offers: reads, fills in what is empty, mostly presses the largest button and now
/// and then another one.
/// </summary>
sealed class Newcomer(Temper temper, int seed = 1)
{
    const string Name = "Lena";

    readonly Random dice = new(seed);
    readonly TestPointer finger = new();
    readonly Hand calm = new(Temper.Calm);
    Hand hand = new(temper);
    readonly Stopwatch last = Stopwatch.StartNew();
    int pause;

    /// <summary>The guide's rows that have been read, by their places.</summary>
    public SortedSet<int> Read { get; } = [];

    /// <summary>How long there was nothing to do. By the clock on the wall, like the server's answers; the game runs faster here.</summary>
    public TimeSpan Idle => last.Elapsed;

    /// <summary>Once a frame.</summary>
    public void Act()
    {
        if (IsInDuel && !Scenes.First<ScriptPlayer>()!.Small.IsShown) hand.Act();
        else if (--pause <= 0 && (Listen() || FillIn() || Choose() || Press())) pause = temper == Temper.Hasty ? 5 : 30;
        else return;
        last.Restart();
    }

    static bool IsInDuel => Scenes.First<DuelSystem>() != null && !Scenes.IsLoaded(SceneNames.FriendDetail);

    bool Listen()
    {
        if (Scenes.First<ScriptPlayer>() is not { NextButton.Actor.ActiveSelf: true } script || !CanTouch(script.NextButton)) return false;
        // The same words again: this time without haste.
        if (!Read.Add(script.Now + 1) && IsInDuel) hand = calm;
        finger.Click(script.NextButton);
        return true;
    }

    bool FillIn()
    {
        if (Scenes.All<TextField>().LastOrDefault(field => field.Text.Length == 0 && CanTouch(field)) is not { } field) return false;
        field.Text = Name;
        return true;
    }

    /// <summary>A stadium on the map that can become a home.</summary>
    static bool Choose()
    {
        if (Scenes.First<MapTutorialController>() is not { SelectHomeStadiumText.ActiveSelf: true } || ZRMapMain.Instance is not { Touch.Tapped: { } tap } map) return false;
        var icon = map.Stadiums.Icons.Where(icon => icon.Information.Type == Contract.STADIUM_TYPE.UserStadium).MinBy(icon => (icon.Transform.Position - map.AvaterController.Position).Length())!;
        var at = map.MapOrbit.MainCamera.WorldToScreen(icon.Transform.Position);
        tap(new(at.X, at.Y));
        return true;
    }

    bool Press()
    {
        var buttons = Scenes.All<Button>().Where(button => button.Interactable).Concat<Component>(Scenes.All<GestureButton>().Where(button => button.Enabled)).Where(CanTouch).ToArray();
        var main = buttons.LastOrDefault(button => button.Get<ButtonFace>()?.Kind == ButtonKind.Primary);
        if (buttons.Length == 0) return false;
        var button = main != null && dice.NextDouble() < 0.75 ? main : buttons[dice.Next(buttons.Length)];
        // Seldom turns back, and never from the map: that way leads out of the game.
        if (button.Actor.Name != "Button close" || (!Scenes.IsLoaded(SceneNames.Map) && dice.NextDouble() < 0.1)) finger.Click(button);
        return true;
    }

    static bool CanTouch(Component thing)
    {
        var place = thing.Rect.ScreenCenter();
        return place == Vector2.Clamp(place, Vector2.Zero, Screen.Size) && thing.Rect.IsInReach();
    }
}
