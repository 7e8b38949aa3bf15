using Kiln;

namespace Vesk.App;

/// <summary>Plays music and sound effects by name. So far only what the boot asks for.</summary>
public sealed class SoundManager : SystemInBehaver<SoundManager>
{
    public override void Initialize() => IsInitialized = true;

    public void SetMuteBgm(bool mute)
    {
    }

    public void SetMuteSe(bool mute)
    {
    }

    sealed class Recipe : ManagerRecipe<SoundManager>
    {
        protected override SoundManager Build() => new Actor(nameof(SoundManager)).Add(new SoundManager());
    }
}
