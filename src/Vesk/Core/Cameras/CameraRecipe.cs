/*
 * Builds three cameras, each on an actor of its own, and hands the same instances to the manager,
 * which switches them through those actors.
 */
namespace Vesk;

sealed class CameraRecipe : ManagerRecipe<CameraManager>
{
    protected override CameraManager Build()
    {
        // Only this camera, the first by depth, clears the colour; the other two clear depth alone
        // and so keep the picture beneath.
        var back = new Camera { Depth = -100, Clear = CameraClear.Color, Background = Palette.Ink950, Layers = LayerMask.None };
        var sub = new Camera { Depth = 100, Clear = CameraClear.Depth, Layers = LayerMask.Of(Layers.InterfaceModels) };
        var front = new Camera { Depth = 200, Clear = CameraClear.Depth, Layers = LayerMask.None };
        return new Actor(nameof(CameraManager))
            .With(On("BackCamera", back), On("SubCamera", sub), On("FrontCamera", front))
            .Add(new CameraManager { BackCamera = back, SubCamera = sub, FrontCamera = front });
    }

    static Actor On(string name, Camera camera)
    {
        var actor = new Actor(name);
        actor.Add(camera);
        return actor;
    }
}
