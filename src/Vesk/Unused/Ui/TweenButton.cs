using System.Numerics;
using R3;

namespace Vesk;

/// <summary>Emits its clicks as a stream, each after a pop of the button.</summary>
public sealed class TweenButton : Component
{
    readonly Subject<Unit> onClick = new();

    public Observable<Unit> OnClick => onClick;

    public bool IsPunch { get; set; }

    /// <summary>How much larger it gets, a share of its scale.</summary>
    public Vector3 PunchScale { get; set; } = new(0.06f);

    public float PunchDuration { get; set; } = 0.3f;

    protected override void Start()
    {
        if (Get<Button>() is { } button) button.Clicked += () => Run(Press);
        else Log.Error("ButtonTweenにButtonコンポーネントがついていません。:" + Actor.Name);
    }

    protected override void OnDestroy() => onClick.Dispose();

    async Task Press()
    {
        if (IsPunch) await Own(ButtonMotion.Pop(this, Vector3.One + PunchScale, PunchDuration));
        onClick.OnNext(Unit.Default);
    }
}
