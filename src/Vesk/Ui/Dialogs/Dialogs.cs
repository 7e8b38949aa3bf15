using System.Runtime.CompilerServices;

namespace Vesk;

/// <summary>
/// The questions, notices and errors that any screen can open over everything else. Each is made anew when it is opened, and
/// stays until somebody closes it:
/// <code>
/// dialogs.OpenTwoButtonMessageDialog(GameText.GetText("Word_LocalDataInit"),
///     no: new(SystemText.GetText("No"), () => dialogs.CloseDialog()),
///     yes: new(SystemText.GetText("Yes"), () => dialogs.CloseDialog(onComplete: Wipe)));
/// </code>
/// In all of them <c>bgCloseEnable</c> lets a press beside the card close the dialog, and <c>onClose</c> is called once, however
/// it was closed. Tags in messages take effect, so fill in names with <see cref="GameText.GetText(string, ReadOnlySpan{object?})"/>.
/// </summary>
public sealed partial class Dialogs : SystemInBehaver<Dialogs>
{
    /// <summary>Each has a canvas of its own, the last one in front.</summary>
    public enum Kind
    {
        Message = 0,
        News = 1,
        Error = 2
    }

    internal IReadOnlyList<DialogLayer> Layers { get; private init; } = [];

    /// <summary>False as soon as the last one begins to close.</summary>
    public bool IsOpen => Layers.Any(layer => layer.IsOpen);

    public override void Initialize() => IsInitialized = true;

    /// <summary>Closes all dialogs of a kind.</summary>
    /// <param name="onComplete">Called when they are closed; never if none was open.</param>
    public void CloseDialog(Kind kind = Kind.Message, Action? onComplete = null) => LayerOf(kind).Close(onComplete);

    internal static Dialogs Build()
    {
        var layers = Enum.GetValues<Kind>().Select(kind =>
            Ui.Canvas(kind.ToString(), CanvasOrder.Dialog + 100 + (int)kind, fillsScreen: true).Actor.Add(new DialogLayer())).ToArray();
        return new Actor(nameof(Dialogs)).With([.. layers.Select(layer => layer.Actor)]).Add(new Dialogs { Layers = layers });
    }

    DialogLayer LayerOf(Kind kind) => Layers[(int)kind];

    /// <param name="name">The operation's name: if that opens a dialog again, it replaces the one before.</param>
    void Show(Dialog dialog, bool bgCloseEnable, Action? onClose, Kind kind = Kind.Message, string outside = UiSound.Back, [CallerMemberName] string name = "")
    {
        dialog.Actor.Name = name;
        dialog.Card.Get<VerticalLayout>()!.Spacing = 34;
        // Stadiums and people may have long names.
        dialog.Title.Style = dialog.Title.Style with { MaxLines = 3 };
        if (bgCloseEnable) dialog.Background.Actor.Add(new SimplePressButtonPane { SEName = outside }).OnReactionComplete = _ => CloseDialog(kind);
        if (dialog.CloseButton is { } close)
        {
            close.Actor.ActiveSelf = bgCloseEnable;
            close.OnReactionComplete = _ => CloseDialog(kind);
        }
        LayerOf(kind).Open(dialog, onClose);
    }

    static SimplePressButton No(DialogButton button) => Answer(ButtonKind.Secondary, button, UiSound.Back);

    static SimplePressButton Yes(DialogButton button) => Answer(button.IsDanger ? ButtonKind.Danger : ButtonKind.Primary, button, UiSound.Confirm);

    static SimplePressButton Answer(ButtonKind kind, DialogButton button, string sound)
    {
        var answer = Answer(Ui.Button<SimplePressButton>(kind, ButtonSize.Large, button.Text), button.Action);
        answer.SEName = button.Sound ?? sound;
        return answer;
    }

    /// <summary>Works only while the dialog is open, so that pressing two buttons at once gives one answer.</summary>
    static SimplePressButton Answer(SimplePressButton button, Action? action)
    {
        button.OnReactionComplete = actor =>
        {
            if (actor.GetInParents<Dialog>() is { } dialog && dialog.Panel.IsOpen()) action?.Invoke();
        };
        return button;
    }

    sealed class Recipe : ManagerRecipe<Dialogs>
    {
        protected override Dialogs Build() => Dialogs.Build();
    }
}
