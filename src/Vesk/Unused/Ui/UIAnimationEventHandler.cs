namespace Vesk;

/// <summary>Lets an animation of its object play sounds: give the clip an event "SeEvent" with the sound's name.</summary>
public sealed class UIAnimationEventHandler : Component
{
    public void SeEvent(string key) => UiSound.Play(key);
}
