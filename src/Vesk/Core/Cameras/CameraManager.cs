namespace Vesk;

/// <summary>
/// The cameras that all screens share, from back to front: interface behind the models, the models, interface in front of them.
/// Canvases without a camera are drawn over all of these. Screens turn off the cameras that they cover, to save their cost.
/// </summary>
public sealed class CameraManager : SystemInBehaver<CameraManager>
{
    public required Camera BackCamera { get; init; }

    /// <summary>Sees <see cref="Layers.InterfaceModels"/>.</summary>
    public required Camera SubCamera { get; init; }

    public required Camera FrontCamera { get; init; }

    public override void Initialize() => IsInitialized = true;

    /// <summary>Turns them off for scenes that draw everything with their own cameras, and on afterwards.</summary>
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
