namespace Vesk.Effects;

/// <summary>Changes the whole picture of the camera on its actor while it is enabled.</summary>
public abstract class CameraPass : Component
{
    Step? step;

    protected Camera? Camera => Get<Camera>();

    /// <summary>Prepares it in advance, so that switching it on for the first time causes no delay.</summary>
    public Task Prepare() => Camera is { } camera ? Renderer.Prepare(new Step(this), camera) : Task.CompletedTask;

    protected abstract void Draw(CameraPicture picture);

    protected override void OnEnable() => Camera?.Effects.Add(step = new(this));

    protected override void OnDisable()
    {
        if (step != null) Camera?.Effects.Remove(step);
    }

    sealed class Step(CameraPass owner) : CameraEffect
    {
        protected override void Draw(CameraPicture picture) => owner.Draw(picture);
    }
}
