namespace Kiln;

/// <summary>Plays one clip at a time. An animator's layers play together; later ones override earlier ones.</summary>
public sealed class AnimationLayer
{
    PlayingClip? before;
    float fade;
    float fadeLeft;

    internal AnimationLayer()
    {
    }

    /// <summary>Blend weight, from 0 to 1.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>Nodes it affects; null means all.</summary>
    public AnimationMask? Mask { get; set; }

    public PlayingClip? Now { get; private set; }

    /// <summary>The current state; null if a clip was played directly.</summary>
    public AnimationState? State { get; internal set; }

    public bool IsFading => fadeLeft > 0;

    internal PlayingClip Play(AnimationClip clip, float seconds)
    {
        before = Now;
        fade = fadeLeft = before == null ? 0 : seconds;
        State = null;
        return Now = new(clip);
    }

    internal void Step(float seconds, PoseMixer mixer, List<ClipEvent> events)
    {
        if (Now == null) return;
        fadeLeft -= MathF.Abs(seconds);
        if (fadeLeft <= 0) before = null;
        var share = before == null ? 1 : 1 - fadeLeft / fade;
        before?.Step(seconds, []);
        Now.Step(seconds, events);
        if (before != null) mixer.Add(before.Clip, before.Moment, 1 - share);
        mixer.Add(Now.Clip, Now.Moment, share);
        mixer.EndLayer(Weight, Mask);
        Root = RootMotion.Of(Now);
        if (before != null) Root = RootMotion.Mix(RootMotion.Of(before), Root, share);
    }

    internal RootMotion Root { get; private set; } = RootMotion.None;
}
