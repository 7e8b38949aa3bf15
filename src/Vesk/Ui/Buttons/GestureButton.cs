using System.Numerics;

namespace Vesk;

/// <summary>A button on the gesture path: the screen's action runs when the reaction has ended.</summary>
public abstract class GestureButton : Component, IFocusable
{
    bool isAction;

    /// <summary>The screen's action, told the button's own object.</summary>
    public Action<Actor>? OnReactionComplete { get; set; }

    public bool IsPunch { get; set; }

    /// <summary>How much larger it gets, a share of its scale.</summary>
    public Vector3 PunchScale { get; set; } = new(0.2f);

    public float PunchDuration { get; set; } = 0.3f;
    public bool IsRotate { get; set; }
    public Vector3 Rotate { get; set; } = new(0, 0, 360);
    public float RotateDuration { get; set; } = 0.3f;

    /// <summary>The sound of a press, by its name in <see cref="UiSound"/>; none if empty.</summary>
    public string SEName { get; set; } = UiSound.Press;

    bool IFocusable.IsFocusable => Enabled;

    protected void React()
    {
        if (Enabled && !isAction) Run(ReactAsync);
    }

    async Task ReactAsync()
    {
        isAction = true;
        UiSound.Play(SEName);
        try
        {
            await Own(Task.WhenAll(
                IsPunch ? ButtonMotion.Pop(this, Vector3.One + PunchScale, PunchDuration) : Task.CompletedTask,
                IsRotate ? ButtonMotion.Turn(this, Rotate, RotateDuration) : Task.CompletedTask));
        }
        finally
        {
            isAction = false;
        }
        OnReactionComplete?.Invoke(Actor);
    }
}
