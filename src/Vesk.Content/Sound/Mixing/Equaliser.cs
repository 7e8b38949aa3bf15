using Vesk.Content.Sound.Filters;

namespace Vesk.Content.Sound.Mixing;

/// <summary>Changes bass, middle and treble by some decibels, and cuts off what lies below all music.</summary>
sealed class Equaliser(double bass, double middle, double treble)
{
    FixedFilter lowLeft = Low(bass), lowRight = Low(bass);
    FixedFilter highLeft = High(middle, treble), highRight = High(middle, treble);

    public void Run(Span<float> left, Span<float> right)
    {
        lowLeft.Run(left);
        lowRight.Run(right);
        highLeft.Run(left);
        highRight.Run(right);
    }

    static FixedFilter Low(double bass) => new(Biquad.HighPass(35), Biquad.LowShelf(170, bass));

    static FixedFilter High(double middle, double treble) => new(Biquad.Bell(750, .6, middle), Biquad.HighShelf(3200, treble));
}
