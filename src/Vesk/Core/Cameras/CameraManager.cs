namespace Vesk;

/// <summary>
/// The cameras that every screen shares, from back to front: interface behind models, models, interface in front of them. A canvas
/// without a camera lies above all of them. Screens turn off what they cover, so that it costs nothing.
/// </summary>
public sealed class CameraManager : SystemInBehaver<CameraManager>
{
    public required Camera BackCamera { get; init; }

    /// <summary>Sees <see cref="Layers.InterfaceModels"/>.</summary>
    public required Camera SubCamera { get; init; }

    public required Camera FrontCamera { get; init; }

    public override void Initialize() => IsInitialized = true;

    /// <summary>Off for scenes that draw everything with their own cameras, on when they go.</summary>
    public void ActivationAll(bool enable) => ActivationCameraUI(enable, enable, enable);

    /// <summary>For menus that cover the screen.</summary>
    public void ActivationFrontUI() => ActivationCameraUI(front: true, sub: false, back: false);

    /// <summary>For what lies behind all models.</summary>
    public void ActivationBackUI() => ActivationCameraUI(front: false, sub: false, back: true);

    /// <summary>For models with the interface in front of them, and also behind them if wanted.</summary>
    public void Activation3DModelUI(bool back) => ActivationCameraUI(front: true, sub: true, back);

    public void ActivationCameraUI(bool front, bool sub, bool back) =>
        (FrontCamera.Actor.ActiveSelf, SubCamera.Actor.ActiveSelf, BackCamera.Actor.ActiveSelf) = (front, sub, back);
}
