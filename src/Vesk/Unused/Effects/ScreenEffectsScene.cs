/*
 * Builds a page in three parts: captures of a dressed player, effects on interface images, and one
 * group of balls seen by several cameras with different passes. Build lays out the frames at once,
 * while tasks fill the captures in later. The balls, their cameras and the photographed player
 * share one place far from the origin, and layer masks decide what each camera sees. The glow view
 * depends on one more camera, GlowSource, which has to draw before it.
 */
using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Effects;

/// <summary>Effects on images, models and whole pictures, and portraits.</summary>
public sealed class ScreenEffectsScene : ShowcasePage
{
    /// <summary>
    /// Stage puts the balls on this layer, and the effect cameras look at no other.
    /// </summary>
    const int FirstLayer = 12;

    static readonly Vector3 stage = new(0, 0, 400);

    public override string Name => "ScreenEffects";

    // The footballer is dressed beside the frames.
    public override double Seconds => 4;

    protected override void Build(Actor page)
    {
        Portraits(page);
        Images(page);
        Pictures(page);
    }

    static void Portraits(Actor page)
    {
        Ui.Section("Captures").On(page).At(30, 30);
        var captures = new Actor(nameof(CaptureManager)).Add(new CaptureManager());
        SystemInBehaver<CaptureManager>.SystemSetup(captures);
        captures.Actor.SetParent(page);
        var user = new UserDetail { Name = "Mika", Position = POSITION_ID.CF, Avatar = new() { Type = AVATAR_TYPE.User_V1, Gender = GENDER_ID.Female, HairColor = 0x5A3822 } };
        var bust = Ui.Picture(null).On(page).At(44, 104, 256, 256);
        var body = Ui.Picture(null).On(page).At(330, 104, 128, 256);
        var shot = Ui.Picture(null).On(page).At(490, 104, 256, 256);
        Label(page, "bust", 44, 366, 256);
        Label(page, "body", 330, 366, 128);
        Label(page, "camera", 490, 366, 256);
        // One task because the order counts: the bust is read from the cache under user.Key, so
        // the call before it must have finished.
        captures.Run(async () =>
        {
            await captures.GetUserThumbnailImage(user);
            bust.Picture = captures.GetCash256x256(user.Key);
            body.Picture = await captures.Capture256x512WithUserDetail(user);
        });
        // A task of its own, so the photograph doesn't wait for the two captures.
        captures.Run(async () => shot.Picture = await Photograph(page, user.Avatar));

        var model = new Mold(() => new Actor("Ball").With(Ball(Vector3.Zero, Palette.Gold400).Actor)).Instantiate(page);
        var window = Actor.WithRect("Model").Add(new RawImage());
        window.Actor.Add(new UIRenderTexture { TargetObject = model, OnStartShow = true, CameraSize = 0.6f });
        window.On(page).At(780, 104, 256, 256);
        Label(page, "model in the interface", 760, 366, 296);
    }

    static async Task<Picture?> Photograph(Actor page, AvatarValue? avatar)
    {
        var player = SoccerPlayer.Create();
        player.Actor.SetParent(page);
        player.Transform.Position = stage;
        var eye = Look(new("Eye"), page, LayerMask.Of(Layers.CharacterCapture));
        // It has no target, unlike the effect cameras, and is off so that it doesn't draw by
        // itself; the capture camera below is given it to use.
        eye.Enabled = false;
        eye.Transform.Rotation = Angles.ToRotation(new(0, 180, 0));
        eye.Lighting = new() { TowardsSun = new(0.45f, 0.75f, 0.62f) };
        // Awaited before the shot, which could otherwise show a player that isn't dressed yet.
        await player.Setup2(avatar, POSITION_ID.CF, AnimatorMove.RootMotion.Ignore, MotionMode.AnimationPlayable, autoPoseChange: false);
        var camera = page.Add(new ThumbnailCaptureCamera { CaptureCamera = eye });
        camera.BustShot_Front("Mika", player.Actor);
        // The name is the key and must be the one given to BustShot_Front.
        return camera.GetCash("Mika");
    }

    static void Images(Actor page)
    {
        Ui.Section("Images").On(page).At(30, 440);
        var flash = Ui.Picture(Assets.Load<Picture>("CountryIcon/DE")).On(page).At(44, 520, 240, 180);
        // The interval is just above the duration, so the light pauses for only 0.01 seconds;
        // below 3, UpdateParam would raise it to 3.5.
        flash.Actor.Add(new ImageFlashEffect { Duration = 3, Interval = 3.01f });
        Label(page, "flash", 44, 706, 240);

        var cover = Ui.Picture(Draw.Flat(Palette.Ink950)).On(page).At(320, 520, 240, 180);
        cover.Actor.Name = "Image";
        var child = Ui.Picture(Draw.Flat(Palette.Turf500)).On(cover.Actor).Pin(Corner.Middle, 0, 0, 100, 80);
        child.Actor.Add(new FaderChild());
        var fader = page.Add(new Fader { Cover = cover.Actor });
        fader.RequestFadeIn(8);
        Label(page, "fader and its child", 300, 706, 280);

        RawImage[] bands = [.. new[] { Palette.Ink950, Palette.Rival600, Palette.Ink950 }.Select(Band)];
        var control = Actor.WithRect("Bands").With(bands[0].Actor, bands[1].Actor, bands[2].Actor).Add(new AlphaBGControl { Images = bands });
        control.On(page).At(600, 520, 200, 180);
        (bands[0].Rect.Pivot, bands[2].Rect.Pivot) = (new(0.5f, 1), new(0.5f, 0));
        (bands[0].Rect.AnchorMin, bands[0].Rect.AnchorMax) = (new(0, 1), Vector2.One);
        (bands[2].Rect.AnchorMin, bands[2].Rect.AnchorMax) = (Vector2.Zero, new(1, 0));
        Label(page, "bands", 600, 706, 200);

        Ui.Text(TextStyles.Section.Centered(), "Tap!").On(page).At(830, 580, 200, 70).Actor.Add(new ColorLoopFade());
        Label(page, "comes and goes", 810, 706, 240);
    }

    /// <summary>
    /// Spans its parent's width at middle height, but has no height until its size is changed.
    /// Images then moves the anchors of the outer two to opposite edges.
    /// </summary>
    static RawImage Band(Color color)
    {
        var band = Actor.WithRect("Band", rect => (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (new(0, 0.5f), new(1, 0.5f), Vector2.Zero));
        return band.Add(new RawImage { Texture = Texture.White, Color = color });
    }

    static void Pictures(Actor page)
    {
        Ui.Section("Cameras").On(page).At(30, 780);
        (string Name, Action<Actor> Add)[] effects =
        [
            ("plain", _ => { }),
            ("pencil", eye => eye.Add(new PencilShader())),
            ("ball of colour", eye => eye.Add(new SphericalMaskPPController { SpherePosition = stage + new Vector3(-0.9f, 0.5f, 0), Radius = 0.8f })),
            ("glow", eye =>
            {
                // Replaces the background that Look has set, which works because the effect is
                // added afterwards.
                eye.Get<Camera>()!.Background = Palette.Ink800;
                eye.Add(new GlowComposite());
            })
        ];
        Stage(page);
        for (var i = 0; i < effects.Length; i++)
        {
            var eye = Look(new(effects[i].Name), page, LayerMask.Of(FirstLayer));
            eye.Target = new(480, 480);
            effects[i].Add(eye.Actor);
            // Two columns: the fourth view, i = 3, lies at 44 + 512 = 556 and 860 + 530 = 1390.
            var (x, y) = (44 + i % 2 * 512, 860 + i / 2 * 530);
            Actor.WithRect("View").Add(new RawImage { Texture = eye.Target }).On(page).At(x, y, 480, 480);
            Label(page, effects[i].Name, x, y + 484, 480);
        }
        // Depth -10 puts it before the views, which have 0. Look gives it their place and field of
        // view, so that its glow fits over what the glow view sees.
        Look(new("GlowSource"), page, LayerMask.Of(FirstLayer), depth: -10).Actor.Add(new GlowPrePass());
    }

    static Camera Look(Actor actor, Actor page, LayerMask layers, float depth = 0)
    {
        actor.SetParent(page);
        actor.Transform.Position = stage + new Vector3(0, 1, -4);
        return actor.Add(new Camera { Layers = layers, Clear = CameraClear.Color, Background = Palette.Chalk200, FieldOfView = 40, Aspect = 1, Depth = depth });
    }

    static void Stage(Actor page)
    {
        // The order and places matter elsewhere: the colour mask in Pictures repeats the first
        // ball's place, and the tint below goes to the second by its index.
        MeshRenderer[] balls =
        [
            Ball(new(-0.9f, 0.5f, 0), Palette.Flare500), Ball(new(0.9f, 0.5f, 0), Palette.Turf500),
            Ball(new(0, 1.5f, 0.4f), Palette.Gold400, new("Glowing surface", Shaders.Lit.Code) { Tag = GlowPrePass.Tag, Defaults = Shaders.Lit.Defaults }),
            Ball(new(0, 0.4f, 0.8f), Palette.Rival600)
        ];
        foreach (var ball in balls)
        {
            ball.Actor.Layer = FirstLayer;
            ball.Actor.SetParent(page);
            // Takes the page's position off again, so that a ball ends at stage plus its own place
            // wherever the page is: the first at (-0.9, 0.5, 400).
            ball.Transform.Position += stage - page.Transform.Position;
        }
        balls[1].Actor.Add(new AddColorController()).SetColor(Palette.Gold200.WithAlpha(0.5f));
    }

    /// <summary>
    /// Makes a new material for each ball, so colouring one leaves the others alone; without a
    /// shader it uses Toon.
    /// </summary>
    static MeshRenderer Ball(Vector3 place, Color color, Shader? shader = null)
    {
        var actor = new Actor("Ball");
        actor.Transform.LocalPosition = place;
        return actor.Add(new MeshRenderer(Meshes.Ball, new Material(shader ?? Shaders.Toon) { Color = color }));
    }
}
