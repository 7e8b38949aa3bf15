namespace Vesk.Stadium;

/// <summary>Inside a stadium: the footballers who are there, and the ways to training and club house.</summary>
sealed class StadiumMenuScene : SceneRecipe
{
    public override string Name => "StadiumMenuInWork";

    public override void Build(Scene scene)
    {
        var far = Ui.Canvas("FarIcons", CanvasOrder.BackUi, fillsScreen: true);
        var near = Ui.Canvas("NearIcons", CanvasOrder.BackUi + 1, fillsScreen: true);
        var page = Ui.Canvas("Pages", CanvasOrder.BackUi + 10);
        var area = Actor.WithRect("TouchArea");
        page.Actor.With(area);

        var group = new Actor("Camera3DGroup");
        var eye = new Actor("StadiumCamera");
        far.Camera = eye.Add(new Camera());
        var playerEye = new Actor("PlayerCamera");
        near.Camera = playerEye.Add(new Camera { Depth = 1, Clear = CameraClear.Depth });
        scene.Add(group.With(eye, playerEye));
        scene.Add(far.Actor);
        scene.Add(near.Actor);
        scene.Add(page.Actor);

        var programme = new Actor("Programme").Add(new StadiumProgramme());
        var ring = new Actor("Ring").Add(new StadiumMenuPlayerIconFrames { Programme = programme, PlayerCamera = near.Camera, Far = far, Near = near, TouchArea = area });
        scene.Add(programme.Actor);
        scene.Add(ring.Actor);
        var root = new Actor(nameof(StadiumMenuController));
        ring.Host = root.Add(new StadiumMenuController { Programme = programme, IconFrames = ring });
        scene.Add(root);
    }
}
