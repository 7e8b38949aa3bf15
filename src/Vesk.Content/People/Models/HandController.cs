/*
 * Switches a model between normal and gripping hands by showing one of the two actors that Setup
 * received, so Setup has to come before Change.
 */
using Kiln;

namespace Vesk.Content.People;

public enum HandType
{
    Normal,
    Hold
}

/// <summary>Opens and closes a model's hands.</summary>
public sealed class HandController : Component
{
    public Actor? Normal { get; private set; }
    public Actor? Hold { get; private set; }

    public void Setup(Actor? normal, Actor? hold) => (Normal, Hold) = (normal, hold);

    public void Change(HandType type)
    {
        // A model without gripping hands keeps its normal ones; an undefined type picks no hand.
        var hand = type switch
        {
            HandType.Normal => Normal,
            HandType.Hold => Hold ?? Normal,
            _ => null
        };
        if (hand == null && type == HandType.Normal) Log.Error("HandNormal is null");
        Figures.ShowOnly(hand, Normal, Hold);
    }

    /// <summary>Called by clips.</summary>
    internal void ShowHand(string type) => Change(Enum.Parse<HandType>(type));
}
