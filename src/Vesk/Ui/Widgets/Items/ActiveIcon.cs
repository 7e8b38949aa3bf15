namespace Vesk;

/// <summary>A round button that says whether something holds. Grey it can still be pressed, unless told otherwise.</summary>
public sealed class ActiveIcon : Component
{
    public required SimplePressButtonPane Button { get; init; }
    public required RoundFace Face { get; init; }

    public void SetState(bool active) => Face.Kind = active ? RoundButtonKind.Turf : RoundButtonKind.Disabled;

    public void SetButtonState(bool state) => Button.Interactable = state;

    public void RegistAction(Action onClick) => Button.OnReactionComplete = _ => onClick();
}
