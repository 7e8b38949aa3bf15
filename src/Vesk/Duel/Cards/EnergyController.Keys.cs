/*
 * Translates keys into the Press, Drag and Release calls of this controller, so a card held by key
 * obeys the same rules as any other. The field keyHeld is the slot whose key holds the card, or
 * -1. ServeKeys handles a release first, then new presses, then Down.
 */
using System.Numerics;

namespace Vesk.Duel;

/// <content>The keyboard: keys 1 to 4 hold their card while pressed, a second one drags it to that place, and Down flicks it away.</content>
public sealed partial class EnergyController
{
    const double DrawSeconds = 0.1;

    static readonly Key[] keys = [Key.D1, Key.D2, Key.D3, Key.D4];

    int keyHeld = -1;

    void ServeKeys()
    {
        // Also clears keyHeld when the card was let go by other means. A key that is up without
        // having been released was lost, so the card goes home.
        if (keyHeld >= 0 && (Held == null || !Input.IsHeld(keys[keyHeld]))) ReleaseKey(Input.WasReleased(keys[keyHeld]));
        for (var slot = 0; slot < Slots; slot++)
        {
            if (!Input.WasPressed(keys[slot])) continue;
            if (keyHeld >= 0) DrawTo(slot);
            else if (Held == null && At(slot) is { } card)
            {
                Press(card);
                // Press may refuse the card, and then the key holds nothing.
                if (Held == card) keyHeld = slot;
            }
        }
        if (keyHeld < 0 || !Input.WasPressed(Key.Down) || Held is not { } thrown || IsAiming) return;
        // A pull of 20 exceeds the LeastPull of 10 that a flick needs, yet stays within the 50
        // that begin a drag.
        Drag(thrown, new(0, -LeastPull * 2));
        flick = new(0, -FlickDistance);
        ReleaseKey(isMeant: true);
    }

    void ReleaseKey(bool isMeant)
    {
        keyHeld = -1;
        if (Held is not { } card) return;
        // Completes the glide first, so that the partner is sought at the destination even if the
        // key was let go early.
        Tweens.Kill(card.Rect, complete: true);
        if (IsDragging) FindPartner(card);
        Release(card, isMeant);
    }

    void DrawTo(int slot)
    {
        if (Held is not { } card || IsAiming) return;
        var from = card.Position;
        Tweens.Kill(card.Rect);
        // Drag expects a distance, hence the difference between the point due now and the card's
        // position.
        Tweens.Play(card.Rect, DrawSeconds, share => Drag(card, Vector2.Lerp(from, places[slot], share) - card.Position));
    }
}
