using Kiln;

namespace Vesk.App;

/// <summary>Keeps effects ready to be played. So far only what the boot asks for.</summary>
public sealed class EffectManager : SystemInBehaver<EffectManager>
{
    public override void Initialize() => IsInitialized = true;

    sealed class Recipe : ManagerRecipe<EffectManager>
    {
        protected override EffectManager Build() => new Actor(nameof(EffectManager)).Add(new EffectManager());
    }
}
