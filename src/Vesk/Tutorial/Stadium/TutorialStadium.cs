using Vesk.Content.Arena;
using Vesk.Content.People;

namespace Vesk.Tutorial;

/// <summary>The stadium to which the guide leads, always by day, and the footballer who drops in.</summary>
sealed class TutorialStadium : Component
{
    SoccerPlayer? opponent;
    Task? building;

    public required ArenaView Arena { get; init; }
    public required Camera StadiumCamera { get; init; }

    /// <summary>Sees the people in it.</summary>
    public required Camera PlayerCamera { get; init; }

    public required Actor CharacterPosition { get; init; }

    public static TutorialStadium Build()
    {
        var arena = new Actor("Arena") { Layer = Layers.Arena }.Add(new ArenaView());
        // The sun stands behind the visitor: it lights faces.
        var light = new Lighting { TowardsSun = new(-0.5f, 0.78f, -0.38f) };
        var stadium = Eye("StadiumCamera", new() { Layers = LayerMask.Of(Layers.Arena), Lighting = light });
        var players = Eye("PlayerCamera", new() { Depth = 1, Clear = CameraClear.Depth, Layers = LayerMask.Of(Layers.Default), Near = 0.1f, Far = 60, Lighting = light });
        var place = new Actor("CharacterPosition");
        return new Actor("StadiumObject") { ActiveSelf = false }.With(arena.Actor, stadium.Actor, players.Actor, place)
            .Add(new TutorialStadium { Arena = arena, StadiumCamera = stadium, PlayerCamera = players, CharacterPosition = place });

        static Camera Eye(string name, Camera camera)
        {
            var (actor, page) = (new Actor(name), ArenaPage.Stadium);
            (actor.Transform.LocalPosition, actor.Transform.LocalRotation) = (page.Eye, page.Turn);
            (camera.FieldOfView, camera.Enabled) = (page.FieldOfView, false);
            return actor.Add(camera);
        }
    }

    public bool IsShown => Actor.ActiveSelf && StadiumCamera.Enabled;

    /// <summary>Builds it while nobody sees it yet.</summary>
    public Task Prepare()
    {
        Actor.ActiveSelf = true;
        return building ??= Raise();

        async Task Raise()
        {
            await Own(Arena.Build(StadiumCamera, "Lv3", "Asia", TimeOfDay.Day));
            // Visitors bring their own shadow.
            Arena.Shadow!.ActiveSelf = false;
        }
    }

    /// <summary>Completes when it can be seen; it is built only once.</summary>
    public async Task LoadStadium()
    {
        await Own(Prepare());
        StadiumCamera.Enabled = PlayerCamera.Enabled = true;
    }

    /// <summary>Dresses the opponent while the guide still speaks; nobody sees him yet.</summary>
    public async Task Invite(DuelPlayerData player)
    {
        SendAway();
        var figure = opponent = SoccerPlayer.Create("PlayerModel", hasShadow: false);
        figure.Transform.LocalRotation = Angles.ToRotation(new(0, 180, 0));
        figure.Actor.ActiveSelf = false;
        figure.Actor.SetParent(CharacterPosition);
        await Own(figure.Setup2(player.AvatarValue, player.Position, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, autoPoseChange: false));
    }

    /// <summary>Shows whoever has been invited.</summary>
    public void Welcome()
    {
        if (opponent.Live() is not { } figure) return;
        foreach (var renderer in figure.Actor.AllInChildren<Renderer>(alsoInactive: true)) renderer.Tint = Arena.PeopleTint;
        figure.Actor.ActiveSelf = true;
        ArenaView.AddShadow(figure.Actor);
        Effects.EffectManager.Instance?.EffectPlay("Appearance", CharacterPosition);
        Tweens.Play(figure, 0.24, share => figure.Transform.LocalScale = new(float.Lerp(0.9f, 1, share))).Ease(Ease.OutBack);
        figure.PlayAnimation(MotionType.FoldArm, 0);
    }

    public void SendAway()
    {
        opponent.Live()?.Actor.Destroy();
        opponent = null;
    }
}
