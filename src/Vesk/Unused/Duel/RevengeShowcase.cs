using System.Numerics;
using Vesk.Content.People;
using Vesk.Town;

namespace Vesk.Duel;

/// <summary>A star comes back for his revenge.</summary>
public sealed class RevengeShowcase : Showcase
{
    public override string Name => "Revenge";

    public override double Seconds => 10;

    public override void Build(Scene scene)
    {
        GameContent.Open();
        DuelSample.Begin(DuelMode.Single, 1, isWon: true);
        var (behind, eye, front) = (Eye(1, LayerMask.None, CameraClear.Color), Eye(2, LayerMask.Of(Layers.CutIn), CameraClear.Depth), Eye(3, LayerMask.None, CameraClear.Depth));
        eye.Transform.LocalPosition = new(0, 1.1f, -5);
        var staging = StagingRevenge.Build(behind, front);
        scene.Add(staging.Actor);
        var star = GameData.Installed.Read<MD_PlayerMaster[]>("master/player.json").MaxBy(player => player.Ability)!;
        staging.Run(async () =>
        {
            var figure = SoccerPlayer.Create();
            figure.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
            scene.Add(figure.Actor);
            await staging.Own(figure.Setup2(star, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, autoPoseChange: false));
            figure.Actor.SetLayerOfTree(Layers.CutIn);
            await staging.Emit(figure, star.MasterId);
        });

        Camera Eye(int depth, LayerMask layers, CameraClear clear)
        {
            var camera = new Actor("Eye" + depth).Add(new Camera { Depth = depth, Clear = clear, Background = Palette.Ink800, Layers = layers, FieldOfView = 40 });
            scene.Add(camera.Actor);
            return camera;
        }
    }
}
