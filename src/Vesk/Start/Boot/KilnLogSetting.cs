namespace Vesk.Start;

/// <summary>An error line of the main thread opens the error window. What fails on other threads fails for whoever waits for it.</summary>
static class KilnLogSetting
{
    /// <summary>Holds for the whole process, however often it is called.</summary>
    public static void Install()
    {
        Log.Written -= HandleException;
        Log.Written += HandleException;
    }

    static void HandleException(LogLine line)
    {
        if (line.IsError && KilnHost.Exists && MainThread.IsCurrent) CallbackLogManager.ErrorOpen(line.Text, line.Stack);
    }
}
