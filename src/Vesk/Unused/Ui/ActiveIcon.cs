namespace Vesk;

/// <summary>A round button that says whether something holds. Grey it can still be pressed, unless told otherwise.</summary>
public sealed class ActiveIcon : Component
{
    public required SimplePressButtonPane Button { get; init; }
    public required RoundButtonFace Face { get; init; }

    public static ActiveIcon Build(string icon, float size = 112)
    {
        var button = Ui.RoundButton(icon, RoundButtonKind.Disabled, size);
        return button.Actor.Add(new ActiveIcon { Button = button, Face = button.RoundButtonFace() });
    }

    public void SetState(bool active) => Face.Kind = active ? RoundButtonKind.Turf : RoundButtonKind.Disabled;

    public void SetButtonState(bool state) => Button.Interactable = state;

    public void RegistAction(Action onClick) => Button.OnReactionComplete = _ => onClick();
}
