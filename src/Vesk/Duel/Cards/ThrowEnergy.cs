using System.Numerics;

namespace Vesk.Duel;

/// <summary>An energy card: what it is and where it lies. <see cref="EnergyController"/> decides what becomes of it.</summary>
public sealed partial class ThrowEnergy : Component
{
    /// <summary>Cards stack when boxes of this size around them meet.</summary>
    const float Box = 176;

    public required PressGesture Press { get; init; }
    public required ReleaseGesture Release { get; init; }
    public required FlickGesture Flick { get; init; }
    public required TransformGesture Drag { get; init; }

    public CardState State { get; private set; }
    public POWER_TYPE Type { get; private set; }
    public int Level { get; private set; } = 1;
    public int LevelMax { get; private set; } = 5;

    /// <summary>Its place on the table, from the left.</summary>
    public int Slot { get; private set; }

    public Vector2 Home { get; private set; }

    /// <summary>It can't be picked up.</summary>
    public bool SelectDisable { get; set; }

    /// <summary>It can't be flicked away.</summary>
    public bool ReloadDisable { get; set; }

    /// <summary>Its ring doesn't fill, so it can't be thrown.</summary>
    public bool HoldDisable { get; set; }

    /// <summary>It can't be stacked.</summary>
    public bool OverlapDisable { get; set; }

    public bool IsLevelMax => Level >= LevelMax;

    /// <summary>In its place, or on the way there.</summary>
    public bool IsAtHome => State is CardState.Wait or CardState.ToHome;

    public bool IsSelectable => IsAtHome && !SelectDisable;

    /// <summary>Whether its place is taken, so nothing can be dealt there.</summary>
    public bool HoldsSlot => State is not (CardState.Pooled or CardState.Discarded);

    public Vector2 Position
    {
        get => Rect.AnchoredPosition;
        set => Rect.AnchoredPosition = value;
    }

    /// <summary>The distance between the boxes of two cards; the further below 0, the more they overlap.</summary>
    public float DistanceTo(ThrowEnergy other)
    {
        var way = Vector2.Abs(Position - other.Position);
        return MathF.Max(way.X, way.Y) - Box;
    }

    /// <summary>Whether it could be stacked onto another card, regardless of where they are.</summary>
    public bool Fits(ThrowEnergy other) =>
        other != this && other.Type == Type && other.IsAtHome && !(IsLevelMax || other.IsLevelMax || OverlapDisable || other.OverlapDisable);

    public void SetHome(int slot, Vector2 home) => (Slot, Home) = (slot, home);

    public void SetLevel(int level)
    {
        Level = Math.Clamp(level, 1, LevelMax);
        Number.Actor.ActiveSelf = Level > 1;
        Number.Picture = Draw.CardNumber(Level);
    }
}
