namespace Vesk.Duel;

/// <summary>A line below the timing circle for users who don't yet know how to throw a card.</summary>
public sealed class TableHint : Component
{
    const float StandingStill = 0.5f;
    const double Stay = 2.5;
    const int EnoughInVain = 2;

    int inVain;
    float still;
    Routine? leaving;

    public required CanvasGroup Group { get; init; }
    public required Label Text { get; init; }

    public void Show(string id)
    {
        leaving?.Stop();
        Text.Text = GameText.GetText(id);
        Tweens.Kill(Group);
        Group.FadeTo(1, 0.1);
    }

    public void Hide() => Group.FadeTo(0, 0.2);

    /// <summary>Hides this hint, if it is shown.</summary>
    public void Hide(string id)
    {
        if (Text.Text == GameText.GetText(id)) Hide();
    }

    /// <summary>The user has stacked or thrown.</summary>
    public void Learned() => inVain = 0;

    /// <summary>The user let go of a card to no effect. The hint comes the second time, or at once if they seemed to wait for something.</summary>
    public void InVain()
    {
        if (++inVain >= EnoughInVain || still >= StandingStill) Teach();
        still = 0;
    }

    /// <summary>The user drags a card.</summary>
    /// <param name="isAlone">Whether no other card is near.</param>
    public void Dragged(bool isAlone, float seconds) => still = isAlone ? still + seconds : 0;

    public void Teach()
    {
        Show("Label_Duel_Hold");
        leaving = Run(async () =>
        {
            await Seconds(Stay);
            Hide();
        });
    }
}
