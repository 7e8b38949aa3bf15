namespace Vesk.Duel;

/// <summary>A line below the circle for those who don't know yet how a card is thrown.</summary>
public sealed class TableHint : Component
{
    const float StandingStill = 0.5f;
    const double Stay = 2.5;
    const int EnoughInVain = 2;

    int inVain;
    float still;
    Running? leaving;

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

    /// <summary>Only if it is this one.</summary>
    public void Hide(string id)
    {
        if (Text.Text == GameText.GetText(id)) Hide();
    }

    /// <summary>He has stacked or thrown.</summary>
    public void Learned() => inVain = 0;

    /// <summary>He let go of a card and nothing came of it: the first time he may have tried something, unless he waited for it.</summary>
    public void InVain()
    {
        if (++inVain >= EnoughInVain || still >= StandingStill) Teach();
        still = 0;
    }

    /// <summary>He drags a card.</summary>
    /// <param name="isAlone">No other card is near.</param>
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
