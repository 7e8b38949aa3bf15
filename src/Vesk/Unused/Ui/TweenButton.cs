/*
 * Plays Motion whenever the Button on the same actor is clicked, and emits on OnClick only after
 * that motion has been awaited. Without a Button it logs an error and emits nothing.
 */
using R3;

namespace Vesk;

/// <summary>Emits its clicks as a stream, each after a pop of the button.</summary>
public sealed class TweenButton : Component
{
    readonly Subject<Unit> onClick = new();

    public Observable<Unit> OnClick => onClick;

    public ButtonMotion Motion { get; } = new() { ClickScale = 1.06f, ClickDuration = 0.3f };

    protected override void Start()
    {
        if (Get<Button>() is { } button) button.Clicked += () => Run(Press);
        else Log.Error("ButtonTweenにButtonコンポーネントがついていません。:" + Actor.Name);
    }

    protected override void OnDestroy() => onClick.Dispose();

    async Task Press()
    {
        await Own(Motion.Play(this));
        onClick.OnNext(Unit.Default);
    }
}
