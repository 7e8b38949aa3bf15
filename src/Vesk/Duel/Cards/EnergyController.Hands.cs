using System.Numerics;

namespace Vesk.Duel;

/// <content>What fingers do with the cards.</content>
public sealed partial class EnergyController
{
    const float StillWithin = 50, LeastPull = 10, HoldDelay = 0.35f, HoldSeconds = 0.55f;
    const float FlickDistance = 60, FlickDistanceWhilePaired = 220;

    /// <summary>How high a card can be dragged while aiming: it stays below the timing circle.</summary>
    const float HighestAim = -480;

    Vector2 pressPlace, flick;
    float held;

    /// <summary>The card whose ring has filled. The others stay dark while it is aimed, and after the last throw.</summary>
    ThrowEnergy? aimed;

    public ThrowEnergy? Held { get; private set; }

    public bool IsRingFull => Held != null && held >= HoldDelay + HoldSeconds;

    /// <summary>The ring of the held card is full: letting go throws it.</summary>
    public bool IsAiming => Held != null && Held == aimed;

    /// <summary>The held card was dragged away, so its ring doesn't fill.</summary>
    public bool IsDragging { get; private set; }

    /// <summary>The card onto which the held one would be stacked.</summary>
    public ThrowEnergy? Partner { get; private set; }

    public void Press(ThrowEnergy card)
    {
        if (!IsPlaying || Held != null || !card.IsSelectable) return;
        Take(card);
    }

    /// <summary>Picks up a card without checking whether it may be taken, as the tutorial does.</summary>
    public void Take(ThrowEnergy card)
    {
        (Held, aimed, IsDragging, held, flick, idle) = (card, null, false, 0, Vector2.Zero, 0);
        pressPlace = card.Position;
        card.Take();
        Glow.Picture = Draw.CardGlow(card.Type);
        Glow.Actor.ActiveSelf = true;
        ShowTints();
        SoundManager.Instance?.PlaySe(UiSound.CardTaken);
    }

    /// <param name="isMeant">False if the touch or key was lost, as with the window's focus; the card then goes home.</param>
    public void Release(ThrowEnergy card, bool isMeant = true)
    {
        if (card != Held) return;
        if (IsAiming && isMeant) Throw(card);
        else
        {
            Timing.InactiveCircle();
            // A fast hand moves and lets go within one frame.
            if (IsDragging) FindPartner(card);
            if (!isMeant) GiveBack(card);
            else if (IsFlickedAway(card)) Discard(card);
            else if (Partner is { } partner) Stack(card, partner);
            else GiveBack(card);
            LetGo();
        }
        flick = Vector2.Zero;
        Released?.Invoke(card);
        // Another card pressed in the meantime is still being touched.
        if (Pool.FirstOrDefault(static other => other.Press.IsTouched && other.IsSelectable) is { } waiting && waiting != card) Press(waiting);
    }

    public void Drag(ThrowEnergy card, Vector2 way)
    {
        if (card != Held) return;
        var place = card.Position + way;
        card.Position = IsAiming ? place with { Y = MathF.Min(place.Y, HighestAim) } : place;
        if (!IsAiming && Vector2.Distance(card.Position, pressPlace) > StillWithin) BeginDrag(card);
    }

    /// <summary>The ring is full.</summary>
    public void Aim(ThrowEnergy card)
    {
        aimed = card;
        card.SetHold(0);
        Timing.ActiveCircle(card);
        Hint.Show("Label_Duel_Release");
        ShowTints();
        SoundManager.Instance?.PlaySe("Battle_Aim");
        InputManager.Haptic(HapticPattern.HeavyImpact);
        Aimed?.Invoke(card);
    }

    public void Stack(ThrowEnergy card, ThrowEnergy onto)
    {
        card.SetHome(onto.Slot, onto.Home);
        var levels = onto.Level;
        onto.PutAway();
        Grow(card, levels);
        Hint.Learned();
        Stacked?.Invoke(card);
    }

    /// <summary>Throws with the circle's current score.</summary>
    public void Throw(ThrowEnergy card)
    {
        Timing.Stop();
        Hint.Learned();
        var grade = Timing.Zones.Grade(Timing.Score);
        if (grade is TIMING_TYPE.Excellent or TIMING_TYPE.Perfect) InputManager.Vibrate();
        Timing.PlayResultAnimation(grade);
        card.Throw(flick, Timing.Middle, Timing.Hit);
        var isLast = Thrown?.Invoke(new(card.Type, card.Level, (float)Timer.Left, Timing.Score)) ?? true;
        IsPlaying &= !isLast;
        // There are more throws.
        if (IsPlaying)
        {
            aimed = null;
            Timing.InactiveCircle();
        }
        LetGo();
    }

    void HoldOn()
    {
        if (Held is not { } card || IsAiming) return;
        held += Time.Delta;
        if (IsDragging)
        {
            FindPartner(card);
            Hint.Dragged(Partner == null, Time.Delta);
            return;
        }
        if (card.HoldDisable) return;
        var share = (held - HoldDelay) / HoldSeconds;
        // The tutorial calls Aim itself.
        if (share >= 1 && IsPlaying) Aim(card);
        else card.SetHold(Math.Clamp(share, 0, 1));
    }

    void BeginDrag(ThrowEnergy card)
    {
        IsDragging = true;
        card.SetHold(0);
    }

    /// <summary>Finds the card that the held one overlaps most. A tie keeps the present partner.</summary>
    void FindPartner(ThrowEnergy card)
    {
        var nearest = Pool.Where(other => card.Fits(other) && card.DistanceTo(other) < 0).OrderBy(other => card.DistanceTo(other)).ThenBy(other => other != Partner).FirstOrDefault();
        if (nearest == Partner) return;
        Partner?.StretchTo(null);
        Partner = nearest;
        card.StretchTo(nearest, 1.5f, nearest == null ? 0 : 0.5f);
        nearest?.StretchTo(card, 1.3f, 0.3f);
        // A card dropped from above is meant to be stacked, not flicked.
        card.Flick.MinDistance = nearest == null ? FlickDistance : FlickDistanceWhilePaired;
        if (nearest != null) SoundManager.Instance?.PlaySe(UiSound.CardDealt);
    }

    bool IsFlickedAway(ThrowEnergy card) =>
        !IsAiming && flick.Y < 0 && -flick.Y > MathF.Abs(flick.X) && pressPlace.Y - card.Position.Y >= LeastPull && card is { Level: 1, ReloadDisable: false };

    static void Discard(ThrowEnergy card)
    {
        card.Discard();
        SoundManager.Instance?.PlaySe(UiSound.CardDropped);
    }

    void GiveBack(ThrowEnergy card)
    {
        card.GoHome();
        if (!IsAiming && !card.HoldDisable) Hint.InVain();
        SoundManager.Instance?.PlaySe("Battle_Energy_Release");
    }

    void Grow(ThrowEnergy card, int levels)
    {
        card.Stack(levels);
        if (card.Level is >= 2 and <= 5) SoundManager.Instance?.PlaySe((10 + card.Level).ToString());
        InputManager.Haptic(HapticPattern.Selection);
    }

    /// <summary>No card is held any more.</summary>
    void LetGo()
    {
        Partner?.StretchTo(null);
        Held?.Flick.MinDistance = FlickDistance;
        (Held, Partner, IsDragging) = (null, null, false);
        if (aimed is not { State: CardState.Thrown }) aimed = null;
        Glow.Actor.ActiveSelf = false;
        Hint.Hide("Label_Duel_Release");
        ShowTints();
    }

    void ShowTints()
    {
        var chosen = Held ?? aimed;
        foreach (var card in Pool)
        {
            if (card.State == CardState.Pooled) continue;
            card.SetTint(aimed != null && card != aimed ? CardTint.Low : card.Type == chosen?.Type && !chosen.OverlapDisable ? CardTint.High : CardTint.Normal);
            card.ShowRim(card == Held, Held?.Fits(card) == true && !IsAiming);
        }
    }
}
