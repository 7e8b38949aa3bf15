/*
 * Runs a stage's InitRoutine and publishes its end through OnInitialized, which turns true once
 * and never back. The routine must call ToInitialized itself; a second call only logs an error and
 * returns false.
 */
using R3;

namespace Vesk.Start;

public abstract class SystemContextBase : IGameContext
{
    readonly ReactiveProperty<bool> initialized = new(false);

    public ReadOnlyReactiveProperty<bool> OnInitialized => initialized;

    /// <summary>Waits that end together with the run of the game.</summary>
    protected static Waits Waits => GameRun.Waits;

    public void Initialize() => Waits.Run(InitRoutine);

    protected abstract Task InitRoutine();

    public bool ToInitialized()
    {
        if (initialized.Value)
        {
            Log.Error("Context多重初期化エラー");
            return false;
        }
        initialized.Value = true;
        return true;
    }
}
