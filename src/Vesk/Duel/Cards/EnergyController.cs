using System.Numerics;

namespace Vesk.Duel;

/// <summary>
/// The table with the user's cards. Each mode tells it what to deal and what to allow; it reports what was dealt, stacked and thrown.
/// Touches are handled at once, everything else in <see cref="Update"/>: keys before the timing circle, so that they are judged like
/// touches.
/// </summary>
public sealed partial class EnergyController : Component
{
    public const int Slots = 4;

    public required IReadOnlyList<ThrowEnergy> Pool { get; init; }
    public required Timing Timing { get; init; }
    public required DuelTimer Timer { get; init; }

    /// <summary>The glow of the held card, behind all cards.</summary>
    public required Image Glow { get; init; }

    public required TableHint Hint { get; init; }

    /// <summary>What is dealt next; null if there is nothing left.</summary>
    public Func<POWER_TYPE?> Next { get; set; } = static () => null;

    public int LevelMax { get; set; } = 5;
    public Action<ThrowEnergy>? Dealt { get; set; }
    public Action<ThrowEnergy>? Stacked { get; set; }

    /// <summary>Called whenever a card is let go, whatever comes of it.</summary>
    public Action<ThrowEnergy>? Released { get; set; }

    /// <summary>Called when the ring of a held card is full.</summary>
    public Action<ThrowEnergy>? Aimed { get; set; }

    /// <summary>Returns whether that was the last throw.</summary>
    public Func<EnergyThrow, bool>? Thrown { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>In the order of their places.</summary>
    public IEnumerable<ThrowEnergy> Cards => Pool.Where(static card => card.HoldsSlot).OrderBy(static card => card.Slot);

    /// <summary>The level of a colour's highest card, or 0 if there is none.</summary>
    public int LevelOf(POWER_TYPE color) => Pool.Where(card => card.HoldsSlot && card.Type == color).Select(static card => card.Level).DefaultIfEmpty().Max();

    public ThrowEnergy? At(int slot) => Pool.FirstOrDefault(card => card.HoldsSlot && card.Slot == slot);

    public void Begin()
    {
        IsPlaying = true;
        idle = 0;
    }

    /// <summary>Locks the cards. A held one goes home.</summary>
    public void End()
    {
        IsPlaying = false;
        if (Held is { State: CardState.Held } card) card.GoHome();
        LetGo();
    }

    /// <summary>Removes thrown and discarded cards before a round. The others stay and can be stacked further.</summary>
    public void ClearThrowEnergy()
    {
        foreach (var card in Pool)
            if (card.State is CardState.Thrown or CardState.Discarded) card.PutAway();
        LetGo();
        Timing.InactiveCircle();
    }

    public void ClearAllEnergy()
    {
        foreach (var card in Pool) card.PutAway();
        LetGo();
        Timing.InactiveCircle();
    }

    protected override void Awake()
    {
        foreach (var card in Pool)
        {
            card.Press.Pressed = () => Press(card);
            card.Release.Released = () => Release(card, !card.Release.WasLost);
            card.Flick.Flicked = way => flick = card == Held ? way / ScreenUnits.PixelsPerUnit : flick;
            card.Drag.Changed = () => Drag(card, card.Drag.Delta / ScreenUnits.PixelsPerUnit);
        }
    }

    protected override void Update()
    {
        if (IsPlaying) ServeKeys();
        HoldOn();
        if (IsPlaying)
        {
            if (Timer.IsTimeOut) TimeOver();
            else DealAll();
            LeanTogether();
        }
        Glow.Rect.AnchoredPosition = Held?.Position ?? Vector2.Zero;
        Timing.Advance(Time.Delta);
    }

    void TimeOver()
    {
        End();
        Timing.InactiveCircle();
        Thrown?.Invoke(default);
    }
}
