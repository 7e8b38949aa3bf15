namespace Vesk;

/// <summary>Lets a number change by five at a time while its button is held.</summary>
sealed class LongSteps : Component
{
    const int Step = 5;

    public required Stepper Stepper { get; init; }

    protected override void Start()
    {
        Stepper.Minus.OnLongPress = () => Stepper.Value -= Step;
        Stepper.Plus.OnLongPress = () => Stepper.Value += Step;
    }
}
