namespace Vesk.Effects;

/// <summary>Changes the whole picture of the camera on its actor, as long as it is on.</summary>
public abstract class CameraPass : Component
{
    Step? step;

    protected Camera? Camera => Get<Camera>();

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
