using Vesk.App;

namespace Vesk;

/// <summary>Counts who wants the input locked.</summary>
public sealed class UILockManager : SystemInBehaver<UILockManager>
{
    int lockCount;

    public override void Initialize() => lockCount = 0;

    public void Lock() => lockCount++;

    public void Unlock() => lockCount = Math.Max(0, lockCount - 1);

    public int GetLockCount() => lockCount;

    sealed class Recipe : ManagerRecipe<UILockManager>
    {
        protected override UILockManager Build() => new Kiln.Actor(nameof(UILockManager)).Add(new UILockManager());
    }
}
