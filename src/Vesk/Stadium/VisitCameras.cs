using System.Numerics;
using Vesk.Content.Arena;

namespace Vesk.Stadium;

/// <summary>
/// Two cameras that always look the same way: the first sees the stadium, the second the people in it. So a canvas can be drawn in
/// between.
/// </summary>
public sealed class VisitCameras : Component
{
    /// <summary>Seconds from one page to the next, and also between the outer ones, past the stadium.</summary>
    const float Way = 0.3f;

    static readonly Vector3 risen = new(0, 0.35f, 0.7f);

    Tween? move, turn;
    ArenaPage page = ArenaPage.Stadium;

    public required Camera StadiumCamera { get; init; }
    public required Camera PlayerCamera { get; init; }

    /// <summary>Renders nothing itself. Canvases that a film has to cover are attached to it.</summary>
    public required Camera InterfaceCamera { get; init; }

    /// <summary>Sees what has just been placed, in front of the darkened screen. Inactive until then.</summary>
    public required Camera PlacedCamera { get; init; }

    /// <summary>On the way from one page to another.</summary>
    public bool IsMoving => turn is { IsOver: false };

    public static VisitCameras Build()
    {
        var (stadium, players) = (new Actor("StadiumCamera"), new Actor("PlayerCamera"));
        // The sun stands behind the visitor at any hour: it lights faces.
        var light = new Lighting { TowardsSun = new(-0.5f, 0.78f, -0.38f) };
        var first = stadium.Add(new Camera { Layers = LayerMask.Of(Layers.Arena), Lighting = light });
        var second = players.Add(new Camera { Depth = 1, Clear = CameraClear.Depth, Layers = LayerMask.Of(Layers.Default), Near = 0.1f, Far = 60, Lighting = light });
        var front = new Actor("InterfaceCamera");
        var third = front.Add(new Camera { Depth = 2, Clear = CameraClear.Nothing, Layers = LayerMask.None });
        var placed = new Actor("PlacedCamera") { ActiveSelf = false };
        var last = placed.Add(new Camera { Depth = 3, Clear = CameraClear.Depth, Layers = LayerMask.Of(Layers.Placed), Near = 0.1f, Far = 60, Lighting = light });
        return new Actor("Camera3DGroup").With(stadium, players, front, placed)
            .Add(new VisitCameras { StadiumCamera = first, PlayerCamera = second, InterfaceCamera = third, PlacedCamera = last });
    }

    public void Stand(ArenaPage at)
    {
        move?.Kill();
        page = at;
        Place(at.Eye, at.Turn, at.FieldOfView);
    }

    public void Go(ArenaPage to)
    {
        move?.Kill();
        var isFar = page != to && page != ArenaPage.Stadium && to != ArenaPage.Stadium;
        var here = new ArenaPage(Transform.LocalPosition, Transform.LocalRotation, PlayerCamera.FieldOfView);
        page = to;
        move = turn = isFar ? Tweens.Sequence(this).Append(Leg(here, ArenaPage.Stadium, Way / 2)).Append(Leg(ArenaPage.Stadium, to, Way / 2)) : Leg(here, to, Way);
    }

    /// <summary>Moves up and closer to the player before a duel, or back.</summary>
    public Tween Rise(bool up, float seconds)
    {
        move?.Kill();
        var from = new ArenaPage(Transform.LocalPosition, Transform.LocalRotation, PlayerCamera.FieldOfView);
        return move = Leg(from, up ? page with { Eye = page.Eye + risen } : page, seconds);
    }

    Tween Leg(ArenaPage from, ArenaPage to, float seconds) =>
        Tweens.Play(this, seconds, t => Place(Vector3.Lerp(from.Eye, to.Eye, t), Quaternion.Slerp(from.Turn, to.Turn, t), float.Lerp(from.FieldOfView, to.FieldOfView, t))).Ease(Ease.InOutQuad);

    void Place(Vector3 eye, Quaternion turn, float fieldOfView)
    {
        (Transform.LocalPosition, Transform.LocalRotation) = (eye, turn);
        StadiumCamera.FieldOfView = PlayerCamera.FieldOfView = PlacedCamera.FieldOfView = fieldOfView;
    }
}
