/*
 * Builds the screen overlay and, apart from it, the stadium that the user drags over the ground,
 * then hands both to one controller. The controller opens and closes the window and switches the
 * groups inside it; nothing here decides what shows when.
 */
namespace Vesk.Map;

/// <summary>The overlay of <see cref="MapTutorialController"/>.</summary>
sealed class MapTutorialScene : SceneRecipe
{
    public const string SceneName = "MapTutorial";

    public override string Name => SceneName;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas(SceneName, CanvasOrder.FrontUi, fillsScreen: true);
        var all = Ui.Group("Overlay").Pin(Corner.Middle, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        Ui.Text(TextStyles.Title.Left(), GameText.GetText("Label_Home_Title"), Palette.TextOnDark).On(all).At(52, 56, 800, 100);
        var close = Ui.RoundButton(Icons.Close, RoundButtonKind.Light).On(all).Pin(Corner.TopRight, -44, -44);

        close.SEName = UiSound.Back;

        // This group and the next two share the bottom of the screen, so they rely on the
        // controller's Open to hide all three before one is shown.
        var build = Ui.Group("CreateStadiumMenu");
        // At 240 rather than 120 like the other hints, to leave room for the button at 84.
        Hint("Label_Home_DragHint", Icons.Tap).On(build).Pin(Corner.Bottom, 0, 240);
        var create = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Home_Build"), Icons.Stadium).On(build).Pin(Corner.Bottom, 0, 84, 840);
        var choose = Ui.Group("SelectHomeStadium");
        Hint("Label_Home_ChooseHint", Icons.Tap).On(choose).Pin(Corner.Bottom, 0, 120);
        var load = Ui.Group("Load");
        Hint("Label_Home_Searching", Icons.Timer).On(load).Pin(Corner.Bottom, 0, 120);
        all.With(build, choose, load);

        // Stays outside the canvas because its place is a point on the map's ground; it is
        // inactive until OpenCreateStadiumMenu.
        var pointer = CreateStadiumPointer.Build();
        var window = Ui.Panel("Window", PanelMotion.Fade, Ui.EdgeShades(420), all).On(canvas);
        scene.Add(canvas.Actor);
        scene.Add(pointer.Actor);
        scene.Add(new Actor(nameof(MapTutorialController))).Add(new MapTutorialController
        {
            TweenableUI = window,
            CloseButton = close,
            CreateStadiumButton = create,
            CreateStadiumMenuView = build,
            SelectHomeStadiumText = choose,
            LoadView = load,
            Pointer = pointer
        });
    }

    static Chip Hint(string text, string icon) => Ui.Chip(icon, GameText.GetText(text), 84);
}
