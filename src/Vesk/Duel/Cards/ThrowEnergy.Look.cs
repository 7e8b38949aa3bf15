using System.Numerics;

namespace Vesk.Duel;

public enum CardTint
{
    Normal,

    /// <summary>Of the held card's colour.</summary>
    High,

    /// <summary>Another card is about to be thrown.</summary>
    Low
}

/// <content>How it looks.</content>
public sealed partial class ThrowEnergy
{
    const float HeldRim = 8, FittingRim = 4;

    static readonly Color dark = new(64 / 255f, 64 / 255f, 64 / 255f);

    /// <summary>Over the lower right part of the rim.</summary>
    public static readonly Vector2 NumberPlace = new(72, -66);

    readonly RubberDisc soft = new();
    ThrowEnergy? pulling;
    float stretch;
    float fullScale = 1;
    bool isLit;

    /// <summary>All visible parts of the card.</summary>
    public required Actor Body { get; init; }

    /// <summary>The same, scaled to highlight a colour; the body scales as the card comes and goes.</summary>
    public required Actor Skin { get; init; }

    public required Image Rim { get; init; }
    public required Image Face { get; init; }
    public required Image Ring { get; init; }
    public required Image Number { get; init; }
    public required Image Pop { get; init; }
    public required Image Flash { get; init; }

    public void SetTint(CardTint tint)
    {
        isLit = tint == CardTint.High;
        Face.Color = Number.Color = tint == CardTint.Low ? dark : Color.White;
        var scale = tint == CardTint.High ? 1.2f : 1;
        if (fullScale == scale) return;
        fullScale = scale;
        Tweens.Kill(Skin.Transform);
        Skin.Transform.ScaleTo(scale, tint == CardTint.High ? 0.2 : 0.1);
    }

    /// <summary>Draws a white rim round the held card and those it can be stacked onto.</summary>
    public void ShowRim(bool isHeld, bool fits)
    {
        Rim.Actor.ActiveSelf = isHeld || fits;
        if (isHeld || fits) Rim.Picture = Draw.CardRim(isHeld ? HeldRim : FittingRim);
    }

    /// <param name="share">How full its ring is; 0 hides it.</param>
    public void SetHold(float share)
    {
        Ring.Actor.ActiveSelf = share > 0;
        if (share > 0) Ring.Picture = Draw.HoldRing(share);
    }

    /// <summary>Stretches the card towards another one; null ends it.</summary>
    public void StretchTo(ThrowEnergy? other, float power = 1, float middleRate = 0)
    {
        (pulling, stretch) = (other, power);
        soft.MiddleRate = middleRate;
    }

    protected override void Update()
    {
        soft.Follow(pulling is { } other ? (other.Position - Position) * stretch : null);
        Face.Picture = soft.Face(Type, Level, isLit);
    }

    /// <summary>Swells the face a little. What spreads further is only a thin line, so that it hides no neighbour.</summary>
    void ShowPop()
    {
        Tweens.Kill(Face.Transform, complete: true);
        Tweens.Sequence(Face.Transform).Append(Face.Transform.ScaleTo(0.8f, 0.05)).Append(Face.Transform.ScaleTo(1.12f, 0.1)).Append(Face.Transform.ScaleTo(1, 0.1));
        Spread(Pop, Draw.CardPop(Type), 0.4f, 0.25);
        Fade(Pop, 0.85f, 0.25f, 0.25);
    }

    void ShowGrowth()
    {
        Tweens.Kill(Face.Transform, complete: true);
        Tweens.Sequence(Face.Transform).Append(Face.Transform.ScaleTo(1.2f, 0.1)).Append(Face.Transform.ScaleTo(1, 0.2));
        Spread(Flash, Draw.CardFlash(Type), 0.5f, 0.5, Ease.OutCirc);
        Fade(Flash, 1, 0, 1, Ease.InOutSine);
    }

    /// <summary>Grows the image to its picture's full size.</summary>
    static void Spread(Image image, Picture picture, float scale, double seconds, Ease ease = Ease.OutQuad)
    {
        Tweens.Kill(image.Transform, complete: true);
        image.Picture = picture;
        image.Transform.LocalScale = new(scale);
        image.Transform.ScaleTo(1, seconds).Ease(ease);
    }

    /// <summary>Fades the image, then hides it.</summary>
    static void Fade(Image image, float from, float to, double seconds, Ease ease = Ease.OutQuad)
    {
        image.Actor.ActiveSelf = true;
        Tweens.Play(image.Transform, seconds, share => image.Alpha = from + (to - from) * share).Ease(ease).OnComplete(() => image.Actor.ActiveSelf = false);
    }
}
