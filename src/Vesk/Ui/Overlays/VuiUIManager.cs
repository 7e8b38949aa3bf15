using Vesk.App;

namespace Vesk;

/// <summary>The overlays that tell the user to wait.</summary>
public sealed class VuiUIManager : SystemInBehaver<VuiUIManager>
{
    public override void Initialize() => IsInitialized = true;

    public void ConnectionOpen(bool isLock)
    {
        if (isLock) UILockManager.Instance?.Lock();
    }

    public void ConnectionOpenForMap(bool isLock) => ConnectionOpen(isLock);

    public void ConnectionClose(bool isUnlock)
    {
        if (isUnlock) UILockManager.Instance?.Unlock();
    }

    public void OpenFlickeringPrevention(float duration, bool open)
    {
    }

    public void OpenAppUpdateDialog()
    {
    }

    sealed class Recipe : ManagerRecipe<VuiUIManager>
    {
        protected override VuiUIManager Build() => new Kiln.Actor(nameof(VuiUIManager)).Add(new VuiUIManager());
    }
}
