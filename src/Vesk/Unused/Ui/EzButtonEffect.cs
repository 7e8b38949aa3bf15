namespace Vesk;

/// <summary>Draws the eye to a button again and again, until it is pressed for the first time.</summary>
public sealed class EzButtonEffect : Component
{
    Routine? effect;

    public ButtonMotion Motion { get; } = new() { ClickScale = 1.06f, ClickDuration = 0.3f };

    /// <summary>Between two of them, in seconds.</summary>
    public float ActionInterval { get; set; } = 2;

    protected override void Start()
    {
        if (Get<Button>() is { } button) button.Clicked += () => effect?.Stop();
        effect = Run(async () =>
        {
            while (true)
            {
                await Own(Motion.Play(this));
                await Seconds(ActionInterval);
            }
        });
    }
}
