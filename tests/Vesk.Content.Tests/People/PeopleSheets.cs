/*
 * Draws contact sheets of footballers, hair, faces, kits, motions, cards and banners to be judged
 * by eye; nothing is asserted here. Most sheets take pictures from Portraits or the picture
 * classes and lay them out on a ContactSheet, often through Save. The two sheets on screen instead
 * build a scene in OnScreen, step a host until everybody is dressed and capture the window. The
 * cards and the looks made from them are static and shared by the sheets.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Kiln;
using SkiaSharp;
using Vesk.Content.People;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content.Tests.People;

static class PeopleSheets
{
    static readonly MD_PlayerMaster[] cards = GameData.Installed.Read<MD_PlayerMaster[]>("master/player.json");

    /// <summary>
    /// Static fields are set in the order of their declaration, so this one must stay below cards.
    /// It keeps the first card of each BaseId, so later cards of the same person are missing here.
    /// </summary>
    static readonly FootballerLook[] looks = [.. cards.DistinctBy(card => card.BaseId).Select(FootballerLook.Of)];

    /// <summary>
    /// The common view of a whole figure; sheets copy it with another Turn.
    /// </summary>
    static readonly FigureView standing = new(new(0, 0.91f, 0), 2.05f, 0, 8, 7);

    static FootballerLook First(bool female) => looks.First(look => look.IsFemale == female);

    [Sheet]
    public static void FootballersTurned()
    {
        var sheet = new ContactSheet(width: 1700);
        foreach (var look in (FootballerLook[])[First(false), First(true)])
        {
            // One row shows the same person from four sides, which makes two rows of four.
            foreach (var turn in (float[])[0, 35, 90, 180]) sheet.Add(Take(new(look, standing with { Turn = turn }), 330, 760), "", 330, 760);
            sheet.NewRow();
        }
        sheet.Save(1);
    }

    [Sheet]
    public static void FootballersOfTheData() => Save(1600, looks.Select(look => (Portraits.Bust(look, 300), look.Clothes.Print.Name)));

    /// <summary>Whoever can't be told apart in the small row needs other hair, skin or brows.</summary>
    [Sheet]
    public static void AllCards()
    {
        var pictures = new CardPictures(GameData.Installed);
        // For each person this finds the first picture whose name starts with the head model. The
        // underscore keeps a head from matching a longer name that merely begins the same, and
        // First throws if a card has no picture.
        var names = cards.OrderBy(card => card.BaseId).DistinctBy(card => card.BaseId).Select(card => pictures.Names.First(name => name.StartsWith(card.Avatar!.HeadModel + "_", StringComparison.Ordinal))).ToArray();
        var fronts = new Picture[names.Length];
        // The fronts are drawn in parallel, each into its own slot, so they keep the order of the
        // names.
        Parallel.For(0, names.Length, i => fronts[i] = pictures.Front(names[i])!);
        var sheet = new ContactSheet(width: 1920);
        // The same pictures are laid out twice, large and then small, so a doubtful pair in the
        // small row can be looked up in the large one.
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
        // Every fifth look comes first, then one star for each print name. The stars are sought
        // among all cards, because looks holds one card per person and that needn't be the star.
        var people = looks.Where((_, i) => i % 5 == 0).Concat(cards.Select(FootballerLook.Of).Where(look => look.IsStar).DistinctBy(look => look.Clothes.Print.Name)).ToArray();
        var bodies = new Picture[people.Length];
        Parallel.For(0, people.Length, i => bodies[i] = Portraits.Body(people[i], 640));
        Save(2000, bodies.Zip(people, (body, look) => (body, look.Clothes.Print.Name)));
    }

    /// <summary>As the pages after a duel show them.</summary>
    [Sheet]
    public static void Waists()
    {
        var sheet = new ContactSheet(width: 1900);
        foreach (var mood in Enum.GetValues<Mood>())
        {
            // The same people, the fourth, the 23rd and so on, come in each row, so a column shows
            // one person in all moods. The height follows from the picture's proportions at a
            // width of 240.
            foreach (var picture in looks.Where((_, i) => i % 19 == 3).Select(look => Portraits.Waist(look, mood))) sheet.Add(picture, "", 240, 240 * picture.Height / picture.Width);
            sheet.NewRow();
        }
        sheet.Save(1);
    }

    [Sheet]
    public static void HairStyles() => Save(1600, SculptBook.Installed.Names.Where(name => name.StartsWith("Hair", StringComparison.Ordinal)).Select((hair, i) =>
    {
        // The name of the hair decides whether a woman or a man wears it.
        var female = hair.Contains("_F_", StringComparison.Ordinal);
        // The colours come from every second look and start over at the end of the list: style 3
        // takes those of look 6. Hair, brows and skin are taken from the same look, so they belong
        // together.
        var colors = looks[i * 2 % looks.Length];
        var look = First(female) with { Hair = hair, Beard = null, HairColor = colors.HairColor, BrowColor = colors.HairColor, Skin = colors.Skin };
        return (Portraits.Bust(look, 300), hair);
    }));

    /// <summary>With fewer triangles, seen from the side and from behind: no skin may show through.</summary>
    [Sheet]
    public static void LighterHair()
    {
        const int Size = 150;
        // All figures share this one solved pose, so a difference between two pictures comes from
        // the hair or its detail.
        var solved = PoseSolver.Installed.Solve(BodyClip.Installed["Idle"].At(0));
        var sheet = new ContactSheet(width: 2250);
        foreach (var hair in SculptBook.Installed.Names.Where(name => name.StartsWith("Hair", StringComparison.Ordinal)))
        {
            // Pale skin under nearly black hair makes a gap in the hair stand out.
            var look = First(hair.Contains("_F_", StringComparison.Ordinal)) with { Hair = hair, Skin = Color.Hex("F4D0B0"), HairColor = Color.Hex("17110F") };
            foreach (var detail in (Detail[])[Detail.Middle, Detail.Far])
            {
                // The figure is made once per grade and then painted from three sides.
                var figure = Figure.Make(look, Expression.Normal, 128, detail: detail).Take(solved);
                foreach (var turn in (float[])[90, 150, 210])
                {
                    // The painted bytes are wrapped as an image and go through PNG, since the
                    // sheet takes a Picture. The image holds native memory and is released in each
                    // round.
                    using var image = SKImage.FromPixelCopy(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul), FigurePainter.Paint(figure, new(new(0, 1.61f, 0), 0.5f, turn, 6, 2.6f), Size, Size));
                    // The label stands on the first of the three turns only. The slice drops the
                    // five characters of "Hair_", so Hair_M_0007 is shown as M_0007 with its
                    // grade.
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
        // One card stands for each club, with front and back side by side and the name of the kit
        // under the front.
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
        foreach (var name in BodyMotions.Names.Where(name => !name.EndsWith("Left", StringComparison.Ordinal)))
        {
            var clip = BodyClip.Installed[name];
            sheet.NewRow();
            // In a clip that loops the end is the start again, so its eight steps stop at 7/8 of
            // the length. A clip that doesn't loop is divided by seven, so the last step shows its
            // very end. Men and women take turns from step to step.
            for (var i = 0; i < Steps; i++)
                sheet.Add(Take(new(First(i % 2 == 1), new(new(0, 0.95f, 0), 2.6f, 55, 8, 8), Expression.Normal, name, clip.Length * i / (clip.Loops ? Steps : Steps - 1)), 210, 260), i == 0 ? name : "");
        }
        sheet.Save(0.7f);
    }

    [Sheet]
    public static void PlayerCards()
    {
        var pictures = new CardPictures(GameData.Installed);
        // The two appended names aren't taken from Names but are asked for in the same way.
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

    /// <summary>Drawn by the engine in the three grades of detail.</summary>
    [Sheet]
    public static void FootballersOnScreen()
    {
        const int People = 8;
        // One motion for each column; the list must have at least as many entries as People.
        MotionType[] motions = [MotionType.Run, MotionType.Idle, MotionType.Walk, MotionType.FoldArm, MotionType.Run, MotionType.FoldWaist, MotionType.GutsPause, MotionType.Lifting];
        // Each grade is a row 2 units below the grade before it, and the same eight people stand
        // 0.9 apart in each. Their turns run from -42 to 42 degrees. The last column takes look
        // 51, so the data must hold at least 52 people.
        OnScreen(1760, 1500, new(0, 3.9f, 16), Enum.GetValues<Detail>().SelectMany(detail => Enumerable.Range(0, People).Select(i => new Extra(
            looks[i * 7 + 2], detail, new(3.1f - i * 0.9f, 4.1f - 2 * (int)detail, 0), i * 12 - 42, player => player.PlayAnimation(motions[i])))));
    }

    /// <summary>Stars in the three grades, who look at the ball with faces of their own.</summary>
    [Sheet]
    public static void StarsOnScreen()
    {
        const int People = 5;
        var stars = cards.Select(FootballerLook.Of).Where(look => look.IsStar).DistinctBy(look => look.Clothes.Print.Name).Take(People).ToArray();
        // Take(2) draws the first two values of Detail, one row each.
        OnScreen(1500, 1300, new(0, 2.7f, 11), Enum.GetValues<Detail>().Take(2).SelectMany(detail => Enumerable.Range(0, People).Select(i => new Extra(
            stars[i], detail, new(1.9f - i * 0.95f, 2.1f - 2.1f * (int)detail, 0), 0, player =>
            {
                player.PlayAnimation(BodyMotions.IdlePoses[i + 2]);
                // X and Z are those of the ball that OnScreen places, at a height of 1.9.
                player.HeadLookController.target = new(-2.4f, 1.9f, 1.5f);
                player.FaceController.Change((FaceType)i);
            }))));
    }

    /// <summary>
    /// One person of a scene on screen. Direct is handed to Setup2 as its callback, so motions and
    /// faces are set by the setup and not right after the player is created.
    /// </summary>
    sealed record Extra(FootballerLook Look, Detail Detail, Vector3 Place, float Turn, Action<SoccerPlayer> Direct);

    /// <summary>
    /// The compiler fills name with the calling sheet's method, which becomes the name of the
    /// written picture; callers leave it out.
    /// </summary>
    static void OnScreen(int width, int height, Vector3 eye, IEnumerable<Extra> people, [CallerMemberName] string name = "")
    {
        using var host = new KilnHost();
        _ = new Window(host, new() { IsVirtual = true, Size = new(width, height) });
        PeopleAssets.Register();
        BallModel.Register();
        Scenes.Learn(new Ground());
        var loading = Scenes.Load("Ground");
        // The step comes before Result is read: a load still pending would block this thread,
        // which is the one that steps the host.
        host.Step();
        Lighting.Everywhere.TowardsSun = new(0.45f, 0.75f, 0.62f);
        var camera = new Actor("Camera");
        camera.Transform.LocalPosition = eye;
        // The half turn makes the camera, which stands at a positive Z, look back at the people at
        // Z 0.
        camera.Transform.LocalAngles = new(3, 180, 0);
        loading.Result.Add(camera).Add(new Camera { FieldOfView = 24, Clear = CameraClear.Color, Background = Color.Hex("54CB7F") });
        var ball = Assets.Load<Mold>("SoccerBallModel/ZantorBall")!.Instantiate(null);
        ball.Transform.LocalPosition = new(-2.4f, 0.125f, 1.5f);
        loading.Result.Add(ball);
        // ToArray creates the players and starts their setups exactly once. Without it, each look
        // at setups in the loop below would create them all again.
        var setups = people.Select(extra =>
        {
            var player = SoccerPlayer.Create(detail: extra.Detail);
            (player.Actor.Transform.LocalPosition, player.Actor.Transform.LocalAngles) = (extra.Place, new(0, extra.Turn, 0));
            loading.Result.Add(player.Actor);
            return player.Setup2(extra.Look, AnimatorMove.RootMotion.Ignore, MotionMode.AnimationPlayable, false, () => extra.Direct(player));
        }).ToArray();
        // The setups need both steps of the host and time for work in the background, hence the
        // short sleep. Nothing is drawn until all have ended.
        while (!setups.All(setup => setup.IsCompleted))
        {
            host.Step(draws: false);
            Thread.Sleep(5);
        }
        // These frames are drawn, so that motions, heads and faces are under way when the screen
        // is captured.
        for (var i = 0; i < 45; i++) host.Step();
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        Screen.Capture()!.PaintOn(surface.Canvas, new(0, 0, width, height));
        ContactSheet.Write(surface, name);
    }

    static Picture Take(Sitting sitting, int width, int height) => Portraits.ToPicture(Portraits.Take(sitting, width, height));

    /// <summary>
    /// The name of the calling sheet is passed on, so each sheet is saved under its own name. The
    /// pictures may be a lazy query; it is run once, here, and many of them are drawn only then.
    /// </summary>
    static void Save(int width, IEnumerable<(Picture Picture, string Label)> pictures, float size = 0, [CallerMemberName] string name = "")
    {
        var sheet = new ContactSheet(width: width);
        foreach (var (picture, label) in pictures) sheet.Add(picture, label, size, size);
        sheet.Save(1, name);
    }

    /// <summary>
    /// An empty scene, since OnScreen adds the camera, the ball and the players itself.
    /// </summary>
    sealed class Ground : SceneRecipe
    {
        public override string Name => "Ground";

        public override void Build(Scene scene)
        {
        }
    }
}
