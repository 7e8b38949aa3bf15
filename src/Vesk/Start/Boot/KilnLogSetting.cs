namespace Vesk.Start;

/// <summary>Opens the error window when the main thread logs an error. Failures on other threads reach whoever awaits them.</summary>
static class KilnLogSetting
{
    /// <summary>Stays in place for the whole process; safe to call repeatedly.</summary>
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
