using Kiln;
using Vesk.Duel;
using Vesk.Team;

namespace Vesk.Tests.Duel;

public enum Temper
{
    /// <summary>Watches every film, aims for the green and wants to play on.</summary>
    Calm,

    /// <summary>Taps on whatever can be tapped, and throws as soon as it can.</summary>
    Hasty,

    /// <summary>Never throws, and says no whenever it is asked.</summary>
    Leaving
}

/// <summary>Plays duels with a finger: it presses what can be pressed where it stands on the screen.</summary>
sealed class Hand(Temper temper)
{
    static readonly string[] always = ["Label_Common_Continue", "Label_Common_TapToContinue"], more = ["Label_Retry_Hint", "Label_Retry_NextMatch"];

    // The hasty one touches the screen, the others use a mouse.
    readonly TestPointer finger = new(pointer: temper == Temper.Hasty ? 1 : InputQueue.Mouse);
    /// <summary>Looked up when the first one is needed, since the game chooses its language later.</summary>
    readonly Lazy<HashSet<string>> answers = new(() => [.. always.Concat(temper == Temper.Leaving ? ["Label_Retry_GiveUp"] : more).Select(id => GameText.GetText(id)), SystemText.GetText("Close")]);
    ThrowEnergy? held;
    int pause;

    /// <summary>Once a frame.</summary>
    public void Act()
    {
        if (held != null) LetGo(held);
        else if (--pause <= 0 && (Answer() || Skip() || Take())) pause = temper == Temper.Hasty ? 2 : 20;
    }

    bool Answer()
    {
        var button = Scenes.All<Label>().LastOrDefault(label => answers.Value.Contains(label.Text) && CanTouch(label));
        if (button != null) Tap(button);
        return button != null || LeaveNewFriend();
    }

    /// <summary>This page has no words to press.</summary>
    bool LeaveNewFriend()
    {
        if (Scenes.First<FriendDetail>() is not { Window.State: UIState.Idle } page) return false;
        Tap(page.Page.Close);
        return true;
    }

    bool Skip()
    {
        if (temper != Temper.Hasty || Scenes.First<ScreenTap>() is not { Prompt.ActiveSelf: true } tap) return false;
        Tap(tap.Word);
        return true;
    }

    bool Take()
    {
        if (temper == Temper.Leaving || Scenes.First<EnergyController>() is not { IsPlaying: true } cards) return false;
        var free = cards.Cards.Where(card => card.IsSelectable && CanTouch(card)).ToArray();
        held = free.FirstOrDefault(card => !card.HoldDisable);
        if (held != null) finger.Press(held);
        return held != null || Stack(free, cards);
    }

    /// <summary>The tutorial wants to see cards stacked before one is thrown.</summary>
    bool Stack(IEnumerable<ThrowEnergy> free, EnergyController cards)
    {
        foreach (var card in free)
        {
            if (cards.Cards.FirstOrDefault(card.Fits) is not { } onto) continue;
            finger.Press(card);
            finger.MoveBy(onto.Home - card.Home, steps: 8);
            finger.Release();
            return true;
        }
        return false;
    }

    void LetGo(ThrowEnergy card)
    {
        var cards = Scenes.First<EnergyController>();
        var isOver = cards is not { IsPlaying: true } || cards.Held != card;
        if (!isOver && !(cards!.IsAiming && (temper == Temper.Hasty || cards.Timing.IsInGreen))) return;
        if (isOver && ++pause < 10) return;
        finger.Release();
        (held, pause) = (null, 20);
    }

    void Tap(Component thing)
    {
        finger.Press(thing);
        finger.Release();
    }

    static bool CanTouch(Component thing) => HitTest.First(thing.Rect.ScreenCenter()) is { } hit && hit.Scene == thing.Actor.Scene;
}
