/*
 * Turns log entries into strings for a callback; the loggers for all categories are alike, so the
 * category's name is dropped.
 */
using Microsoft.Extensions.Logging;

namespace Vesk.Server;

/// <summary>Passes each log entry to the program as one string.</summary>
sealed class LineLoggerProvider(Action<LogLevel, string> write) : ILoggerProvider
{
    public ILogger CreateLogger(string categoryName) => new LineLogger(write);

    public void Dispose()
    {
    }

    sealed class LineLogger(Action<LogLevel, string> write) : ILogger
    {
        public IDisposable? BeginScope<TState>(TState state)
            where TState : notnull => null;

        public bool IsEnabled(LogLevel logLevel) => logLevel >= LogLevel.Information;

        public void Log<TState>(LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter)
        {
            // Checked here too, because callers may log without asking IsEnabled first. An
            // exception follows the message on a new line, with its stack trace.
            if (IsEnabled(logLevel)) write(logLevel, exception is null ? formatter(state, exception) : $"{formatter(state, exception)}\n{exception}");
        }
    }
}
