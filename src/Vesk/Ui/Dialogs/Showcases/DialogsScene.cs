/*
 * Builds a showcase page from the Samples of a subclass: each sample opens one dialog on a fresh
 * Dialogs, whose open layer is then placed on the page.
 */
namespace Vesk;

/// <summary>Shows dialogs of <see cref="Dialogs"/> side by side, each on a small screen of its own.</summary>
public abstract class DialogsScene : ShowcasePage
{
    protected static DialogButton Back => new(GameText.GetText("Word_Return"));

    protected static DialogButton Ok => new(GameText.GetText("OK"));

    protected static DialogButton Yes => new(SystemText.GetText("Yes"));

    protected static DialogButton No => new(SystemText.GetText("No"));

    protected static DialogItem Candy => new(
        Assets.Load<Picture>("ItemIcon/Icon_MovingCandy"), "Bandera: carrilero derecho", "Durante 24 horas, jugadores de este puesto aparecen a menudo. 1 < 2.", 9999);

    /// <summary>
    /// Each sample must leave exactly one layer open, or Single throws in Build.
    /// </summary>
    protected abstract IEnumerable<Action<Dialogs>> Samples { get; }

    protected sealed override void Build(Actor page)
    {
        page.Get<Image>()!.Picture = Draw.MenuFrame();
        var place = 0;
        foreach (var open in Samples)
        {
            // A new one each time, since dialogs of the same kind would otherwise share a layer.
            var dialogs = Dialogs.Build();
            open(dialogs);
            PutInQuarter(page, dialogs.Layers.Single(layer => layer.IsOpen), place++);
        }
    }
}
