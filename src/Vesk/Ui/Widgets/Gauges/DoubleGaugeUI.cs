using System.Globalization;

namespace Vesk;

/// <summary>
/// The user's combat power against the opponent's. Both count up together, each to its own end; then the user's boosters come on top.
/// Animations drive the two fill amounts from 0 to 1.
/// </summary>
public sealed class DoubleGaugeUI : Component
{
    /// <summary>Keeps rounding errors from adding 1 to a number.</summary>
    const float Rounding = 0.001f;

    (int You, int Vs) baseCP, boostCP;
    float gaugeFillAmount, boostFillAmount;

    public required Image GaugeImage { get; init; }

    /// <summary>The boosters' part of the user's side.</summary>
    public required Image BoostImage { get; init; }

    public required Label YouCPText { get; init; }
    public required Label VsCPText { get; init; }
    public required Chip YouBoostText { get; init; }
    public required Chip VsBoostText { get; init; }

    public float GaugeFillAmount
    {
        get => gaugeFillAmount;
        set
        {
            gaugeFillAmount = value;
            Refresh();
        }
    }

    public float BoostFillAmount
    {
        get => boostFillAmount;
        set
        {
            boostFillAmount = value;
            Refresh();
        }
    }

    /// <summary>Sets everything to 0, the border in the middle.</summary>
    public void Initialize()
    {
        SetBaseCP(0, 0, 0);
        SetBoostCP(0, 0, 0);
    }

    public void SetBaseCP(int youBase, int vsBase, float fillAmount)
    {
        baseCP = (youBase, vsBase);
        GaugeFillAmount = fillAmount;
    }

    /// <summary>Sets what boosters add. A side that has any is marked.</summary>
    public void SetBoostCP(int youBoost, int vsBoost, float fillAmount)
    {
        boostCP = (youBoost, vsBoost);
        YouBoostText.Actor.ActiveSelf = youBoost != 0;
        VsBoostText.Actor.ActiveSelf = vsBoost != 0;
        BoostFillAmount = fillAmount;
    }

    void Refresh()
    {
        var reached = Reached(Math.Max(baseCP.You, baseCP.Vs), gaugeFillAmount);
        var boost = Math.Min(Reached(boostCP.You, boostFillAmount), boostCP.You);
        var you = Math.Min(reached, baseCP.You) + boost;
        var vs = Math.Min(reached, baseCP.Vs);
        YouCPText.Text = you.ToString("N0", CultureInfo.CurrentCulture);
        VsCPText.Text = vs.ToString("N0", CultureInfo.CurrentCulture);

        var border = you + vs == 0 ? 0.5f : you / (float)(you + vs);
        GaugeImage.Picture = Draw.TugGauge(border);
        BoostImage.Rect.AnchorMin = new(you == 0 ? border : border * (1 - boost / (float)you), 0);
        BoostImage.Rect.AnchorMax = new(border, 1);
    }

    static int Reached(int whole, float share) => (int)MathF.Ceiling(whole * share - Rounding);
}
