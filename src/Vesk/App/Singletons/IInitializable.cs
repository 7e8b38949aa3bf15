namespace Vesk.App;

/// <summary>Something that the boot waits for.</summary>
public interface IInitializable
{
    void Initialize();
    bool IsInitialized { get; }
}
