/*
 * Builds the input blocker on a canvas of its own, which starts inactive because an active one
 * means that input is locked.
 */
namespace Vesk;

sealed class UILockRecipe : ManagerRecipe<UILockManager>
{
    protected override UILockManager Build()
    {
        var canvas = Ui.Canvas("LockCanvas", CanvasOrder.InputLock, fillsScreen: true);
        canvas.Actor.Add(new InputBlocker());
        canvas.Actor.ActiveSelf = false;
        return new Actor(nameof(UILockManager)).With(canvas.Actor).Add(new UILockManager { LockCollider = canvas.Actor });
    }
}
