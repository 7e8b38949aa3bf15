/*
 * Builds the actors of the stadium visit and connects them by hand. Cameras and canvases come
 * first, because the pages, bars and icons are attached to them; then come the parts that show
 * players, pages and dialogs. The controller is created last, as it requires nearly all of these.
 * One StadiumProgramme is shared by the figures, the ring and the controller, so they work from
 * the same list of players.
 */
using Vesk.Content.Arena;

namespace Vesk.Stadium;

/// <summary>
/// Inside a stadium. From back to front: the stadium, icons farther away than the chosen player, the people, nearer icons, the
/// interface. A canvas is never hidden by models, so there are two for the icons.
/// </summary>
sealed class StadiumMenuScene : SceneRecipe
{
    /// <summary>
    /// The canvases here take this value up to 4 above it, and placed items get 5 above, so a new
    /// layer in between means renumbering those over it.
    /// </summary>
    const int Order = CanvasOrder.BackUi;

    public override string Name => SceneNames.StadiumMenu;

    public override void Build(Scene scene)
    {
        var cameras = VisitCameras.Build();
        // Places the cameras at once, without a tween. The view must match the controller's first
        // PageNum, because OnPageChange ignores a change to the current page.
        cameras.Stand(ArenaPage.Stadium);
        var arena = new Actor("Arena") { Layer = Layers.Arena }.Add(new ArenaView());
        scene.Add(cameras.Actor);
        scene.Add(arena.Actor);

        // The stadium camera draws these icons before the player camera, which clears only depth
        // and so paints the people over them. The near icons belong to the player camera itself.
        var far = Add(Ui.Canvas("FarIcons", Order, fillsScreen: true), cameras.StadiumCamera);
        var near = Add(Ui.Canvas("NearIcons", Order + 1, fillsScreen: true), cameras.PlayerCamera);
        var shade = Add(Ui.Canvas("Shade", Order + 2, fillsScreen: true), cameras.InterfaceCamera);
        Ui.EdgeShades(540).On(shade);
        var pages = Add(Ui.Canvas("Pages", Order + 3), cameras.InterfaceCamera);
        var front = Add(Ui.Canvas("Bars", Order + 4, fillsScreen: true), cameras.InterfaceCamera);

        var programme = Add(new Actor("Programme").Add(new StadiumProgramme()));
        var figures = Add(new Actor("Players").Add(new PlayerFigures { Programme = programme }));
        var training = Page("Training", -1, ArenaPage.Training, (PageButton.Skills, "Label_Stadium_Skills", Icons.Star), (PageButton.Positions, "Label_Stadium_Positions", Icons.Tactics));
        // Has no people, so code that goes through the pages must allow for null there.
        var stadium = PageControl.Build(pages, "Stadium", 0, ArenaPage.Stadium, null, Ui.Group("Stadium"));
        var club = Page("Clubhouse", 1, ArenaPage.Clubhouse,
            (PageButton.Ranking, "Label_Stadium_Ranking", Icons.Podium), (PageButton.Shop, "Label_Stadium_Shop", Icons.Shop), (PageButton.Home, "Label_Stadium_Home", Icons.Home),
            (PageButton.Trade, "Label_Stadium_Trade", Icons.Swap), (PageButton.Info, "Label_Stadium_Info", Icons.Stadium));
        var trade = club.Buttons[PageButton.Trade];
        trade.RoundButtonFace().Kind = RoundButtonKind.Disabled;
        Ui.Picture(Draw.Disc(Icons.Lock, Palette.Ink900, Palette.TextOnDark, 0)).On(trade).Pin(Corner.TopRight, 6, 6, 60, 60);

        // Belongs to the stadium page's actor, so it moves and hides along with it.
        var touchArea = Ui.Group("TouchArea").At(0, 360, 1080, 1060);
        touchArea.SetParent(stadium.Actor);
        var panel = PlayerPanel.Build(stadium);
        var ring = Add(new Actor("Ring").Add(new StadiumMenuPlayerIconFrames { Programme = programme, PlayerCamera = cameras.PlayerCamera, Far = far, Near = near, TouchArea = touchArea }));
        var bars = CinemaBars.Build(shade);
        var bar = StadiumBar.Build().On(front);
        var pageBar = PageBar.Build(shade).On(pages);
        var staging = Add(ClassAEntryStaging.Build());
        var items = Add(StadiumMenuItemUseBuyDialogs.Build());
        var placed = Add(ItemStaging.Build(Order + 5, cameras, arena, bar, ring));
        var dialogs = Add(DialogStage.Build("StadiumDialogs"));

        // Ring and controller need each other: the ring is built without a host, the controller
        // takes it as IconFrames, and only then becomes its host. The order of Pages must match
        // PageNum, whose values serve as indexes.
        ring.Host = Add(new Actor(nameof(StadiumMenuController)).Add(new StadiumMenuController
        {
            Programme = programme,
            IconFrames = ring,
            Cameras = cameras,
            Arena = arena,
            Bar = bar,
            PageBar = pageBar,
            Pages = [training, stadium, club],
            Panel = panel,
            Figures = figures,
            Staging = staging,
            CinemaBars = bars,
            ItemDialogs = items,
            Items = items.Actor.Add(new StadiumItemDialogs { Purchases = items }),
            ItemStaging = placed,
            Dialogs = dialogs,
            Canvas = front
        }));

        // Adds the component's whole actor and hands the component back for use in place. The
        // camera matters only for a canvas and is otherwise ignored.
        T Add<T>(T component, Camera? camera = null) where T : Component
        {
            if (component is Canvas canvas) canvas.Camera = camera;
            scene.Add(component.Actor);
            return component;
        }

        // The people start inactive until ShowPages finds their page in view. They are added to
        // the scene itself, but share the page's area with its PageControl.
        PageControl Page(string name, int place, ArenaPage view, params (PageButton, string, string)[] buttons)
        {
            var area = Ui.Group(name);
            var people = Add(new Actor(name + "People") { ActiveSelf = false }.Add(new PagePeople { Page = view, Area = area }));
            return PageControl.Build(pages, name, place, view, people, area, buttons);
        }
    }
}
