using System.Numerics;

namespace Vesk;

/// <summary>Draws the eye to a button again and again, until it is pressed for the first time.</summary>
public sealed class EzButtonEffect : Component
{
    Running? effect;

    public bool IsPunch { get; set; }
    public Vector3 PunchScale { get; set; } = new(0.06f);
    public float PunchDuration { get; set; } = 0.3f;
    public bool IsRotate { get; set; }
    public Vector3 Rotate { get; set; } = new(0, 0, 360);
    public float RotateDuration { get; set; } = 0.3f;

    /// <summary>Between two of them, in seconds.</summary>
    public float ActionInterval { get; set; } = 2;

    protected override void Start()
    {
        if (Get<Button>() is { } button) button.Clicked += () => effect?.Stop();
        effect = Run(async () =>
        {
            while (true)
            {
                await Own(Task.WhenAll(
                    IsPunch ? ButtonMotion.Pop(this, Vector3.One + PunchScale, PunchDuration) : Task.CompletedTask,
                    IsRotate ? ButtonMotion.Turn(this, Rotate, RotateDuration) : Task.CompletedTask));
                await Seconds(ActionInterval);
            }
        });
    }
}
