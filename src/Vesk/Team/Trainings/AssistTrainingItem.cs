/*
 * Builds a strip with the candy's icon, name and stock, a stepper and a tick, and keeps its look
 * in step with the chosen number. Build creates the parts and attaches the component; Awake then
 * listens to the stepper and draws the first state. The caller reads the choice from Count.
 */
namespace Vesk.Team;

/// <summary>Motivation candies for a training: the user's own, beside those that the stadium gives anyway.</summary>
sealed class AssistTrainingItem : Component
{
    const float Height = 226, TileSize = 150;

    public required Image Panel { get; init; }
    public required Image Checkmark { get; init; }
    public required Stepper Count { get; init; }

    /// <param name="limit">What the stadium allows, whatever the user has.</param>
    public static AssistTrainingItem Build(int limit)
    {
        var candy = WorldManager.Instance!.ItemOf(ITEM_TYPE.MotivationCandy);
        var held = WorldManager.Instance.GetItemInventryCount(candy.ItemId);
        var panel = Ui.Picture(Draw.Strip());
        panel.Rect.SizeDelta = new(DialogParts.Width, Height);
        var tile = Ui.ItemIcon(TileSize).On(panel).Pin(Corner.Left, 30);
        tile.ChangeIcon(candy.ItemId);
        tile.ChangeItemCnt(held);
        tile.Tile.Button.Interactable = false;
        Ui.Text(TextStyles.Row.InOneLine() with { Size = 40 }, candy.Names.ToLString()).On(panel).At(212, 26, 480, 52);
        // The smaller of stock and limit, but not below 0: 3 held with a limit of 5 allow 3, and a
        // limit of -1 allows 0.
        var stepper = Ui.Stepper(0, Math.Max(0, Math.Min(held, limit)), 0).On(panel).At(208, 92, 400, 112);
        // Made the first of the stepper's children, so that the field lies behind the number
        // instead of covering it.
        Ui.Picture(Draw.TextField()).On(stepper).Pin(Corner.Middle, 0, 0, 170, 100).Actor.SiblingIndex = 0;
        stepper.Actor.Add(new LongSteps { Stepper = stepper });
        var tick = Ui.Picture(null).On(panel).Pin(Corner.Right, -32, 0, 84, 84);
        return panel.Actor.Add(new AssistTrainingItem { Panel = panel, Checkmark = tick, Count = stepper });
    }

    protected override void Awake()
    {
        Count.Changed = _ => Show();
        Show();
    }

    void Show()
    {
        var isUsed = Count.Value > 0;
        Panel.Picture = isUsed ? Draw.Card(26, chosen: true) : Draw.Strip();
        Checkmark.Picture = isUsed ? Draw.Disc(Icons.Check, Palette.Turf500, Palette.TextOnTurf, 0) : Draw.Tick(TickState.NotYet);
    }
}
