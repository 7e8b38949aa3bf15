using Kiln;
using SkiaSharp;
using Vesk.Content.People;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content.Tests.People;

static class PeopleSheets
{
    static readonly MD_PlayerMaster[] cards = GameData.Installed.Read<MD_PlayerMaster[]>("master/player.json");

    static readonly FootballerLook[] looks = [.. cards.DistinctBy(card => card.BaseId).Select(FootballerLook.Of)];

    static readonly FigureView standing = new(new(0, 0.91f, 0), 2.05f, 0, 8, 7);

    static FootballerLook First(bool female) => looks.First(look => look.IsFemale == female);

    [Sheet]
    public static void FootballersTurned()
    {
        var sheet = new ContactSheet(width: 1700);
        foreach (var look in (FootballerLook[])[First(false), First(true)])
        {
            foreach (var turn in (float[])[0, 35, 90, 180]) sheet.Add(Take(new(look, standing with { Turn = turn }), 330, 760), "", 330, 760);
            sheet.NewRow();
        }
        sheet.Save(1);
    }

    [Sheet]
    public static void FootballersOfTheData() => Save(1600, looks.Select(look => (Portraits.Bust(look, 300), look.Clothes.Print.Name)));

    /// <summary>Whoever can't be told apart in the small row needs other hair, skin or brows.</summary>
    [Sheet]
    public static void SixtyCards()
    {
        var pictures = new CardPictures(GameData.Installed);
        var names = cards.OrderBy(card => card.BaseId).DistinctBy(card => card.BaseId).Select(card => pictures.Names.First(name => name.StartsWith(card.Avatar!.HeadModel + "_", StringComparison.Ordinal))).Take(60).ToArray();
        var fronts = new Picture[names.Length];
        Parallel.For(0, names.Length, i => fronts[i] = pictures.Front(names[i])!);
        var sheet = new ContactSheet(width: 1920);
        foreach (var size in (float[])[160, 64])
        {
            foreach (var front in fronts) sheet.Add(front, "", size, size);
            sheet.NewRow();
        }
        sheet.Save(1);
    }

    /// <summary>As profiles show them: each in a stance of their own, stars with their gold.</summary>
    [Sheet]
    public static void BodiesAndStars()
    {
        var people = looks.Where((_, i) => i % 5 == 0).Concat(cards.Select(FootballerLook.Of).Where(look => look.IsStar).DistinctBy(look => look.Clothes.Print.Name)).ToArray();
        var bodies = new Picture[people.Length];
        Parallel.For(0, people.Length, i => bodies[i] = Portraits.Body(people[i], 640));
        Save(2000, bodies.Zip(people, (body, look) => (body, look.Clothes.Print.Name)));
    }

    [Sheet]
    public static void HairStyles() => Save(1600, SculptBook.Installed.Names.Where(name => name.StartsWith("Hair", StringComparison.Ordinal)).Select((hair, i) =>
    {
        var female = hair.Contains("_F_", StringComparison.Ordinal);
        var colors = looks[i * 2 % looks.Length];
        var look = First(female) with { Hair = hair, Beard = null, HairColor = colors.HairColor, BrowColor = colors.HairColor, Skin = colors.Skin };
        return (Portraits.Bust(look, 300), hair);
    }));

    /// <summary>With fewer triangles, seen from the side and from behind: no skin may show through.</summary>
    [Sheet]
    public static void LighterHair()
    {
        const int Size = 150;
        var posture = PoseSolver.Installed.Solve(BodyClip.Installed["Idle"].At(0));
        var sheet = new ContactSheet(width: 2250);
        foreach (var hair in SculptBook.Installed.Names.Where(name => name.StartsWith("Hair", StringComparison.Ordinal)))
        {
            var look = First(hair.Contains("_F_", StringComparison.Ordinal)) with { Hair = hair, Skin = Color.Hex("F4D0B0"), HairColor = Color.Hex("17110F") };
            foreach (var detail in (Detail[])[Detail.Middle, Detail.Far])
            {
                var figure = Figure.Make(look, Expression.Normal, 128, detail: detail).Take(posture);
                foreach (var turn in (float[])[90, 150, 210])
                {
                    using var image = SKImage.FromPixelCopy(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul), FigurePainter.Paint(figure, new(new(0, 1.61f, 0), 0.5f, turn, 6, 2.6f), Size, Size));
                    sheet.Add(PictureFiles.Read(image.Encode(SKEncodedImageFormat.Png, 100).ToArray()), turn == 90 ? $"{hair[5..]} {detail}" : "", Size, Size);
                }
            }
        }
        sheet.Save(0.9f);
    }

    [Sheet]
    public static void FaceExpressions()
    {
        var sheet = new ContactSheet(width: 1700);
        foreach (var look in looks.Where((_, i) => i % 13 == 0))
        {
            sheet.NewRow();
            foreach (var expression in Enum.GetValues<Expression>()) sheet.Add(Take(new(look, new(new(0, 1.61f, 0), 0.5f, 22, 6, 2.6f), expression), 240, 240), expression.ToString());
        }
        sheet.Save(1);
    }

    [Sheet]
    public static void KitsOfClubs()
    {
        var sheet = new ContactSheet(width: 2400);
        foreach (var card in cards.DistinctBy(card => card.TeamId))
            foreach (var turn in (float[])[0, 180])
                sheet.Add(Take(new(FootballerLook.Of(card), standing with { Turn = turn }), 150, 320), turn == 0 ? card.Avatar!.BodyTex! : "", 150, 320);
        sheet.Save(0.7f);
    }

    [Sheet]
    public static void BodyMotionsInSteps()
    {
        const int Steps = 8;
        var sheet = new ContactSheet(width: 2000);
        foreach (var name in BodyMotions.Names)
        {
            var clip = BodyClip.Installed[name];
            sheet.NewRow();
            for (var i = 0; i < Steps; i++)
                sheet.Add(Take(new(First(i % 2 == 1), new(new(0, 0.95f, 0), 2.6f, 55, 8, 8), Expression.Normal, name, clip.Length * i / (clip.Loops ? Steps : Steps - 1)), 210, 260), i == 0 ? name : "");
        }
        sheet.Save(0.7f);
    }

    [Sheet]
    public static void PlayerCards()
    {
        var pictures = new CardPictures(GameData.Installed);
        Save(2000, pictures.Names.Append("AnyPlayer").Append("DummyFriendFront").Select(name => (pictures.Front(name)!, name)), 200);
    }

    [Sheet]
    public static void AvatarPieces()
    {
        var icons = new AvatarIcons(GameData.Installed);
        Save(1700, icons.Names.Select(name => (icons.Icon(name)!, name)), 160);
    }

    [Sheet]
    public static void BannersOfLeagues() => Save(2200, LeagueBanners.Names.Select(name => (PictureFiles.Read(LeagueBanners.Png(name))!, name)));

    /// <summary>Drawn by the engine in the three grades of detail, the far ones smaller, as they are meant to be.</summary>
    [Sheet]
    public static void FootballersOnScreen()
    {
        const int Width = 1760, Height = 1500, People = 8;
        using var host = new KilnHost();
        _ = new Window(host, new() { IsVirtual = true, Size = new(Width, Height) });
        PeopleAssets.Register();
        BallModel.Register();
        Scenes.Learn(new Ground());
        var loading = Scenes.Load("Ground");
        host.Step();
        Lighting.Everywhere.TowardsSun = new(0.45f, 0.75f, 0.62f);
        var camera = new Actor("Camera");
        camera.Transform.LocalPosition = new(0, 3.9f, 16);
        camera.Transform.LocalAngles = new(3, 180, 0);
        loading.Result.Add(camera).Add(new Camera { FieldOfView = 24, Clear = CameraClear.Color, Background = Color.Hex("54CB7F") });

        MotionType[] motions = [MotionType.Run, MotionType.Idle, MotionType.Walk, MotionType.FoldArm, MotionType.Run, MotionType.FoldWaist, MotionType.GutsPause, MotionType.Lifting];
        var setups = Enum.GetValues<Detail>().SelectMany(detail => Enumerable.Range(0, People).Select(i =>
        {
            var player = SoccerPlayer.Create(detail: detail);
            player.Actor.Transform.LocalPosition = new(3.1f - i * 0.9f, 4.1f - 2 * (int)detail, 0);
            player.Actor.Transform.LocalAngles = new(0, i * 12 - 42, 0);
            loading.Result.Add(player.Actor);
            return player.Setup2(looks[i * 7 + 2], AnimatorMove.RootMotion.Ignore, MotionMode.AnimationPlayable, false, () => player.animator.Play(player.clipList[(int)motions[i]], 0));
        })).ToArray();
        var ball = Assets.Load<Mold>("SoccerBallModel/ZantorBall")!.Instantiate(null);
        ball.Transform.LocalPosition = new(-3.6f, 0.225f, 0.3f);
        loading.Result.Add(ball);
        while (!setups.All(setup => setup.IsCompleted))
        {
            host.Step(draws: false);
            Thread.Sleep(5);
        }
        for (var i = 0; i < 45; i++) host.Step();
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        Screen.Capture()!.PaintOn(surface.Canvas, new(0, 0, Width, Height));
        ContactSheet.Write(surface, nameof(FootballersOnScreen));
    }

    static Picture Take(Sitting sitting, int width, int height) => Portraits.ToPicture(Portraits.Take(sitting, width, height));

    static void Save(int width, IEnumerable<(Picture Picture, string Label)> pictures, float size = 0, [System.Runtime.CompilerServices.CallerMemberName] string name = "")
    {
        var sheet = new ContactSheet(width: width);
        foreach (var (picture, label) in pictures) sheet.Add(picture, label, size, size);
        sheet.Save(1, name);
    }

    sealed class Ground : SceneRecipe
    {
        public override string Name => "Ground";

        public override void Build(Scene scene)
        {
        }
    }
}
