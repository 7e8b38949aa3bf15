/*
 * Shows a won footballer's name on a plate that springs up from 0.4 of its size. Build creates
 * both, Fill accepts only a PlayerGetParameter and writes the name, and Enter animates the plate.
 */
namespace Vesk.Cutscene;

/// <summary>The name of a footballer who has just been won.</summary>
sealed class WonPanel : DemoPanel
{
    public required Label Name { get; init; }

    public static WonPanel Build()
    {
        var (panel, group) = Begin("Won");
        var plate = Ui.Picture(Draw.SideCard(opponent: false)).On(panel).Pin(Corner.Bottom, 0, 320, 860, 170);
        return panel.Add(new WonPanel { Group = group, Name = Ui.Text(TextStyles.Title.Centered().InOneLine(), "", Palette.TextOnDark).On(plate).Fill(40, 20, 40, 20) });
    }

    protected override bool Fill(object? parameter)
    {
        if (parameter is not PlayerGetParameter { name: var name }) return false;
        Name.SetText(name);
        return true;
    }

    protected override void Enter()
    {
        // The plate isn't stored but found as the label's parent, so an actor put between them
        // would be scaled in its place.
        var plate = Name.Actor.Parent!.Transform;
        Tweens.Kill(plate);
        plate.LocalScale = new(0.4f);
        plate.ScaleTo(1, 0.35).Ease(Ease.OutBack);
    }
}
