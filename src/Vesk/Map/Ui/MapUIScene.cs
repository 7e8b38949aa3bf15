/*
 * Builds the head-up display of the map and hands its parts to a MapUIController. Build makes two
 * canvases, one for the shaded edges and one above it for everything that is read or pressed, and
 * pins the chips, panels and buttons to the second. It then adds both canvases, the item dialogs
 * and an actor with the controller to the scene. No presses are wired here: the controller gets
 * the pieces through its required properties and binds the buttons in OnMenuStart.
 */
using Vesk.Social;

namespace Vesk.Map;

/// <summary>What lies over the map: the user in the upper left corner, coins in the upper right, and buttons for everything else below.</summary>
sealed class MapUIScene : SceneRecipe
{
    /// <summary>The buttons stand above the last line of the chat.</summary>
    const float Above = ChatBar.Height + 114;

    public override string Name => SceneNames.MapUI;

    public override void Build(Scene scene)
    {
        // One order below the main canvas, so that the shades lie under the buttons and labels.
        var shade = Ui.Canvas("Shade", CanvasOrder.FrontUi - 1, fillsScreen: true);
        Ui.EdgeShades(420).On(shade);
        var canvas = Ui.Canvas(SceneNames.MapUI, CanvasOrder.FrontUi, fillsScreen: true);
        var user = UserPanel.Build().On(canvas);
        var free = Coins(paid: false).On(canvas).Pin(Corner.TopRight, -40, -50, 264, 64);
        // Leaves 14 below the free coins: their chip starts 50 from the top and is 64 high, so it
        // ends at 114.
        var paid = Coins(paid: true).On(canvas).Pin(Corner.TopRight, -40, -128, 264, 64);

        var (boost, zone, candy) = (MapItemTimer.Build(), MapItemTimer.Build(), MapItemTimer.Build());
        Ui.InLine(16, boost, zone, candy).On(canvas).At(44, 248, 600, 64);

        var banner = GPSBanner.Build();
        banner.On(canvas);
        var compass = Ui.RoundButton(Icons.Compass).On(canvas).Pin(Corner.TopRight, -40, -244);
        compass.Actor.Add(new ZRMapKompas { Needle = compass.RoundButtonFace().IconImage.Transform });
        var skyline = Ui.RoundButton(Icons.Skyline).On(canvas).Pin(Corner.TopRight, -40, -372);
        var checkIns = Ui.RoundButton(Icons.Stadium).On(canvas).Pin(Corner.TopRight, -40, -500);
        var stick = MapMovingController.Build();
        // The effect takes the stick into a panel of the same size, so it is the effect that gets
        // pinned, and the stick comes and goes with it.
        var stickEffect = MovingCandyEffect.Build(stick).On(canvas).Pin(Corner.BottomLeft, 44, Above + 268);

        // Added before the missions button and at the same spot, so that it is drawn behind it.
        MissionAppeal.Build(112).On(canvas).Pin(Corner.BottomLeft, 60, Above);
        var missions = Button(Icons.Mission, "Label_Map_Missions").On(canvas).Pin(Corner.BottomLeft, 60, Above);
        var events = Button(Icons.Event, "Label_Map_Event").On(canvas).Pin(Corner.BottomLeft, 256, Above);
        var presents = Button(Icons.Present, "Label_Map_Presents").On(canvas).Pin(Corner.BottomLeft, 452, Above);
        var menu = Ui.HudButton(Icons.Menu, GameText.GetText("Label_Map_Menu"), kind: RoundButtonKind.Turf, size: 168).On(canvas).Pin(Corner.BottomRight, -36, Above - 12);
        // Not put on the canvas here, because the effect on the next line takes it into its own
        // panel.
        var warp = Button(Icons.Warp, "Label_Map_Warp");
        var warpEffect = MovingCandyEffect.Build(warp).On(canvas).Pin(Corner.BottomRight, -64, Above + 234);
        var gate = SetWorldCurrentStadiumName.Build().On(canvas).Pin(Corner.Bottom, 0, Above + 138);
        // Lines across a wide window would be too long to read.
        var chat = ChatController.Build().On(canvas).Upright();
        var items = StadiumMenuItemUseBuyDialogs.Build();
        scene.Add(shade.Actor);
        scene.Add(canvas.Actor);
        scene.Add(items.Actor);
        scene.Add(new Actor(nameof(MapUIController))).Add(new MapUIController
        {
            MainCanvas = canvas,
            UserPanel = user,
            GPSBanner = banner,
            CurrentStadium = gate,
            CompassButton = compass,
            BuildingButton = skyline,
            CheckInButton = checkIns,
            MapMovingController = stick,
            MovingControllerEffect = stickEffect,
            WarpButtonEffect = warpEffect,
            PaidCoins = paid.Label,
            FreeCoins = free.Label,
            MissionButton = missions,
            EventButton = events,
            PresentButton = presents,
            MainMenuButton = menu,
            Chat = chat,
            WarpButton = warp,
            MapUiExpBoost = boost,
            MapUiZoneCandy = zone,
            MapUiMovingCandy = candy,
            ItemDialogs = items
        });
    }

    static SimplePressButtonPane Button(string icon, string text) => Ui.HudButton(icon, GameText.GetText(text));

    static Chip Coins(bool paid)
    {
        var chip = Ui.Chip(Draw.Coin(paid), "0");
        // Aligned right, so that the last digits of both chips stay in line whatever the amounts.
        chip.Label.Style = chip.Label.Style.Right();
        chip.Label.Fill(74, 0, 28);
        return chip;
    }
}
