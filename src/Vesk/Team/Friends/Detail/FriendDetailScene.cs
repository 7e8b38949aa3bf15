/*
 * Puts together the page of a single card and the controller that drives it. Build creates the
 * canvas, the dialogs for presents and the controller, and hands the controller the finished
 * parts. BuildPage lays out the figure, a column with name and strength, a sheet of cards below
 * and the foot bar, then returns a FriendDetail that holds the parts which change. Whatever
 * depends on the card starts empty or at zero here and is filled in later through those
 * references.
 */
namespace Vesk.Team;

/// <summary>The page of one of the user's footballers. It comes over the screen that asked for it.</summary>
sealed class FriendDetailScene : SceneRecipe
{
    /// <summary>
    /// The width of the cards on the sheet and the space between them. The gauges inside have fixed
    /// widths chosen to fit 1000, so they must change along with it.
    /// </summary>
    const float Width = 1000, Gap = 20;

    public override string Name => SceneNames.FriendDetail;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas(Name, CanvasOrder.Menu, fillsScreen: true);
        var detail = BuildPage().On(canvas);
        var presents = PresentDialogsCtr.Build();
        scene.Add(canvas.Actor);
        scene.Add(presents.Actor);
        // Comes last because it needs the page and the presents. The flick gesture is put on the
        // page's own actor, so flicks are taken where the page is.
        scene.Add(new Actor(nameof(FriendDetailController))).Add(new FriendDetailController
        {
            Detail = detail,
            Flick = detail.Page.Actor.Add(new SimpleFlickGesture()),
            Presents = presents
        });
    }

    static FriendDetail BuildPage()
    {
        var page = Ui.PersonPage(908).Upright();
        var figure = UserFigure.Build(0.5f, 2.15f).On(page.Stage).Fill();
        var favorite = Ui.RoundButton(Icons.Star, RoundButtonKind.Dark).On(page).Pin(Corner.TopRight, -44, -44);
        // Neither has a picture yet that could give it a size, so the sizes are set by hand below.
        // The rank keeps its proportions within 84 by 70.
        var (rank, country) = (Ui.Picture(null), Ui.Picture(null));
        (rank.KeepsAspect, rank.Rect.SizeDelta, country.Rect.SizeDelta) = (true, new(84, 70), new(84, 56));
        Ui.InLine(16, rank, country).On(page.Column);
        var name = Ui.Text(TextStyles.NumberM.Left() with { Size = 92, LineHeight = 1, Wraps = true, MaxLines = 2, MinSize = 44 }, "", Palette.TextOnDark).On(page.Column);
        var position = Ui.Text(TextStyles.Body.Left().InOneLine(), "", Palette.TextOnDarkSecond).On(page.Column);
        var power = Ui.Stat(GameText.GetText("Label_Common_Cp"), "0", onDark: true, size: 124).On(page.Column);
        var most = Ui.Text(TextStyles.Chip.Left() with { Size = 42 }, "", Palette.TextOnDarkSecond).On(page.Column);
        var others = OtherCards.Build().On(page.Column);
        // Only the name gets a fitter, as it may take one line or two; position and highest
        // strength have a fixed height of 50.
        name.Actor.Add(new ContentFitter());
        (name.Rect.SizeDelta, position.Rect.SizeDelta, most.Rect.SizeDelta) = (new(440, 180), new(440, 50), new(440, 50));
        power.Rect.Width = 430;

        var sheet = Ui.Group("Sheet").On(page.Sheet);
        // The layout stacks its children in the order they are added, so the order of the code
        // below is the order on the page: profile, friendship, strength, ticket.
        sheet.Add(new VerticalLayout { Padding = new(40, 30), Spacing = Gap, StretchesChildren = true });
        var sentence = Actor.WithRect("Profile").On(sheet);
        var profile = Ui.Text(TextStyles.BodyL with { Font = TextStyles.Bold, Size = 34, MaxLines = 2, MinSize = 28 }, "").On(sentence);
        sentence.Add(new Paragraph { Label = profile });
        var friendship = Ui.Card(Width, 148).On(sheet);
        var level = Ui.Heart(0, 116).On(friendship).Pin(Corner.Left, 36);
        // The range of 0 to 1 only keeps the gauge valid until the points of a real card are set.
        var exp = Ui.Gauge(0, 1, "").On(friendship).Pin(Corner.Right, -34, 0, 780, 80);
        exp.Caption.Fill(0, 0, 210, 32);
        exp.Slash = "/";
        var (skills, rings) = Ui.Strength(sheet, isShort: true);
        var ticket = Ui.Card(Width, 158).On(sheet);
        ticket.Actor.Add(new CardFace { Card = ticket });
        // The button sits on the card's own actor, so the whole card can be pressed and not just a
        // part of it.
        var relation = ticket.Actor.Add(new SimplePressButtonPane());
        var icon = Ui.Picture(null).On(ticket).Pin(Corner.Left, 28, 0, 110, 110);
        // With 810 of width and 34 kept free at the right, the gauge starts at 156 of the card's
        // 1000. The icon before it ends at 28 + 110 = 138, so the two don't touch.
        var hearts = Ui.Gauge(0, 1, "", GaugeKind.Hearts).On(ticket).Pin(Corner.TopRight, -34, -18, 810, 76);
        hearts.Caption.Fill(0, 0, 210, 32);
        var description = Ui.Text(TextStyles.Caption.Left().InOneLine(), "", Palette.TextOnLightSecond).On(ticket).Pin(Corner.BottomRight, -34, 14, 810, 42);
        var more = Ui.Text(TextStyles.Chip.Right() with { Size = 52, Wraps = false }, "", Palette.TextOnLightDanger).On(ticket).Pin(Corner.TopRight, -230, -36, 300, 60);
        // Lies over the area of the gauge, so it stays hidden until the holder of AddHeart has
        // something to show.
        more.Actor.ActiveSelf = false;

        var delete = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Friend_Release"), Icons.Trash);
        var give = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Friend_LevelUp"), Icons.Heart);
        var limit = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Friend_LimitButton"));
        // All three buttons go into the bar. Whether giving hearts or breaking the limit is on
        // offer depends on the card and isn't decided here.
        var foot = Ui.FootBar(delete, give, limit).On(page.Sheet);

        // Fills the screen behind the page and takes touches, so presses beside the page don't
        // reach the screen below. It has to come before the page in the panel to lie under it.
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var window = Ui.Panel("Detail", PanelMotion.Sheet, ground.Actor, page.Actor);
        // The component lives on the window's actor and so shares its lifetime.
        return window.Actor.Add(new FriendDetail
        {
            Window = window,
            Page = page,
            Figure = figure,
            Favorite = favorite,
            Rank = rank,
            Country = country,
            PlayerName = name,
            Position = position,
            Profile = profile,
            Cp = power.Value,
            MaxCp = most,
            OtherCards = others,
            Level = level,
            Exp = exp,
            Skills = skills,
            Rings = rings,
            Relation = relation,
            TicketIcon = icon,
            TicketDescription = description,
            TicketHearts = hearts,
            AddHeart = more,
            Foot = foot,
            Delete = delete,
            FriendShipUp = give,
            BreakThrough = limit
        });
    }
}
