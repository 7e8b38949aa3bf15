/*
 * Checks how models are turned into pictures: where the camera looks, what UIRenderTexture shows
 * in a window, and what ThumbnailCaptureCamera leaves behind. Both tools work with layers, so the
 * tests compare the layers of copy and original as well as the pictures.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Tests.Pictures;

public sealed class ModelPictureTests : UiTest
{
    [Fact]
    public void A_model_is_framed_by_all_that_has_a_size()
    {
        var model = Scene.Add(new Actor("Model").With(Part(new(0, 0, 0)), Part(new(4, 2, 0))));
        model.Transform.Position = new(10, 0, 0);
        // The balls reach from -1 to 5 in x and from -1 to 3 in y, which makes the middle (2, 1,
        // 0), moved by 10 with the model. The second part is inactive and counts all the same:
        // without it the middle would be (10, 0, 0).
        Assert.Equal(new(12, 1, 0), UIRenderTexture.GetCenterPosition(model.Transform));
        var point = Scene.Add(new Actor("Point"));
        point.Transform.Position = new(1, 2, 3);
        // Where nothing has a size, the position of the object itself is taken.
        Assert.Equal(new(1, 2, 3), UIRenderTexture.GetCenterPosition(point.Transform));

        static Actor Part(Vector3 place)
        {
            var part = new Actor("Part") { ActiveSelf = place == Vector3.Zero };
            part.Transform.LocalPosition = place;
            part.Add(new Collider { Ball = 1 });
            return part;
        }
    }

    [Fact]
    public void A_copy_of_the_model_is_shown_and_only_below_a_canvas()
    {
        var model = new Mold(() => new Actor("Ball").With(new Actor("Surface"))).Instantiate(Canvas.Actor);
        var window = Actor.WithRect("Window").Add(new RawImage());
        window.Actor.Add(new UIRenderTexture { TargetObject = model, OnStartShow = true });
        window.On(Canvas.Actor);
        Step();
        Assert.NotNull(window.Texture);
        // The copy goes to the picture layer with its children, while the model keeps its own
        // layer.
        Assert.Equal((Layers.InterfacePictures, Layers.Default), (window.Actor.Find("Ball/Surface")!.Layer, model.Layer));
        Assert.Empty(Errors);

        // Added to the scene and not to the canvas, so it gets no texture and leaves one error.
        var outside = Scene.Add(Actor.WithRect("Outside"));
        outside.Add(new RawImage());
        outside.Add(new UIRenderTexture { TargetObject = model, OnStartShow = true });
        Step();
        Assert.Null(outside.Get<RawImage>()!.Texture);
        Assert.Single(Errors);
    }

    [Fact]
    public void A_photographed_object_is_back_in_its_place()
    {
        var part = new Actor("Part") { Layer = 3 };
        part.Add(new MeshRenderer(Meshes.Ball, new Material(Shaders.Unlit)));
        var model = Scene.Add(new Actor("Model").With(part));
        (model.Transform.Position, model.Transform.Rotation) = (new(5, 6, 7), Angles.ToRotation(new(0, 90, 0)));
        // The whole matrix is kept, so a change of place, rotation or scale would show.
        var before = model.Transform.ToWorld;
        var camera = Scene.Add(new Actor("Camera")).Add(new Camera());
        var tool = camera.Actor.Add(new ThumbnailCaptureCamera { CaptureCamera = camera });
        tool.FullShot_Front("ball", model);
        Assert.Equal((256, 512), (tool.GetCash("ball").Width, tool.GetCash("ball").Height));
        Assert.Equal((before, 3, null), (model.Transform.ToWorld, part.Layer, camera.Target));
        model.Destroy();
        // A destroyed model gives null and no exception.
        Assert.Null(tool.Take(model, Vector3.Zero, 10, 10));
    }
}
