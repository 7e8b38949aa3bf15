using System.Numerics;

namespace Vesk;

/// <summary>Celebrates one thing over the whole screen: rays, confetti, one large word, the thing itself and what it is.</summary>
public sealed class WonPage : Component
{
    const float WordSeconds = 0.3f, ThingSeconds = 0.35f;

    public required TweenableUI Panel { get; init; }

    /// <summary>Inactive while the page is closed, since it moves all the time.</summary>
    public required Actor Content { get; init; }

    public required Image Word { get; init; }
    public required Image Thing { get; init; }
    public required Label Title { get; init; }
    public required Label Text { get; init; }
    public required SimplePressButtonPane BgButton { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }

    /// <param name="thing">Grows out of nothing, on its disc.</param>
    public void Open(Picture? thing, string title, string text)
    {
        (Thing.Picture, Title.Text, Text.Text) = (thing, title, text);
        Text.Actor.Parent!.ActiveSelf = text.Length > 0;
        // In this order: opening ends an unfinished closing, which hides the content.
        Panel.Open();
        Content.ActiveSelf = true;
        Word.Land();
        UiSound.Play("Present");
        var disc = Thing.Actor.Parent!.Transform;
        disc.LocalScale = Vector3.Zero;
        disc.ScaleTo(1, ThingSeconds).Ease(Ease.OutBack).Delay(WordSeconds);
    }

    /// <summary>Completes when it is closed.</summary>
    public async Task Close()
    {
        Panel.Close();
        await Own(Panel.Ended);
        if (Panel.IsClose()) Content.ActiveSelf = false;
    }

    protected override void Awake() => Content.ActiveSelf = !Panel.IsClose();
}
