using R3;

namespace Vesk;

/// <summary>One stage of the boot.</summary>
public interface IGameContext
{
    /// <summary>True once the stage has finished.</summary>
    ReadOnlyReactiveProperty<bool> OnInitialized { get; }

    /// <summary>Starts the stage without waiting for it.</summary>
    void Initialize();
}
