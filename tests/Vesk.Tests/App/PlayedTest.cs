using System.Runtime.CompilerServices;
using Kiln;

namespace Vesk.Tests;

/// <summary>A running game, and the hand that presses what it shows. Tests of screens that need another rest override <see cref="Press(Component)"/>.</summary>
public abstract class PlayedTest
{
    protected static int Locks => UILockManager.Instance!.GetLockCount();

    /// <summary>The dialog that has opened and isn't closing.</summary>
    protected static Dialog? Front() => Scenes.All<Dialog>().LastOrDefault(dialog => dialog.Panel.IsOpen());

    /// <summary>The buttons of the dialog in front.</summary>
    protected static IEnumerable<SimplePressButton> Buttons() => Front()?.Actor.AllInChildren<SimplePressButton>() ?? [];

    /// <summary>Those that show what something costs.</summary>
    protected static IEnumerable<SimplePressButton> Prices() =>
        Buttons().Where(button => button.Get<ButtonFace>()?.Content.Children.Any(part => part.Name == "Price") == true);

    /// <param name="text">What the button says, or the ID of that text.</param>
    protected static SimplePressButton? ButtonThatSays(string text) => Buttons().LastOrDefault(button => Says(button, text));

    /// <inheritdoc cref="ButtonThatSays"/>
    protected static bool Says(Component button, string text) =>
        button.Get<ButtonFace>()?.Text is { } shown && (shown == text || shown == GameText.TryGetText(text) || shown == SystemText.TryGetText(text));

    /// <summary>Does what a press leads to, at once and also where no finger reaches the button.</summary>
    protected static void Trigger(SimpleButtonBase button) => button.OnReactionComplete!(button.Actor);

    /// <inheritdoc cref="Trigger(SimpleButtonBase)"/>
    protected static void Trigger(GestureButton button) => button.OnReactionComplete!(button.Actor);

    protected abstract void Step(int frames = 1);

    protected abstract void StepUntil(Func<bool> condition, double seconds = 20, [CallerArgumentExpression(nameof(condition))] string what = "");

    protected void Await(Task task, [CallerArgumentExpression(nameof(task))] string what = "")
    {
        StepUntil(() => task.IsCompleted, what: what);
        task.GetAwaiter().GetResult();
    }

    protected T Await<T>(Task<T> task, [CallerArgumentExpression(nameof(task))] string what = "")
    {
        Await((Task)task, what);
        return task.Result;
    }

    /// <summary>Returns what appears, once one dialog has made room for the next.</summary>
    protected T Wait<T>(Func<T?> find, [CallerArgumentExpression(nameof(find))] string what = "") where T : class
    {
        var frames = 0;
        StepUntil(() => frames++ >= 30 && Locks == 0 && find() != null, what: what);
        return find()!;
    }

    /// <summary>Presses the control whatever the game is doing.</summary>
    protected void Click(Component control) => new TestPointer(() => Step()).Click(control);

    protected virtual void Press(Component control)
    {
        Rest();
        Click(control);
    }

    protected void Press(Key key)
    {
        Rest();
        KilnHost.Current.Input.KeyDown(key);
        KilnHost.Current.Input.KeyUp(key);
        Rest();
    }

    /// <summary>Presses a button of the dialog in front.</summary>
    /// <inheritdoc cref="ButtonThatSays"/>
    protected void Answer(string text) => Press(Wait(() => ButtonThatSays(text), $"a button that says {text}"));

    /// <summary>No button takes a second press any sooner.</summary>
    void Rest()
    {
        var frames = 0;
        StepUntil(() => frames++ >= 45 && Locks == 0);
    }
}
