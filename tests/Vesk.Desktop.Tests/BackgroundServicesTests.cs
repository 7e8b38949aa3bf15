/*
 * Checks that services end in the reverse order of their start, and that one failing to start or
 * to end doesn't keep the others from ending. Each Member runs an action when it is disposed,
 * which lets a test note the order or throw.
 */
namespace Vesk.Desktop.Tests;

public class BackgroundServicesTests : FolderTest
{
    [Fact]
    public async Task Members_end_with_the_program_the_last_one_first()
    {
        var ended = new List<string>();
        var services = new BackgroundServices();
        await services.Start("server", () => Task.FromResult<IAsyncDisposable?>(new Member(() => ended.Add("server"))));
        await services.Start("game", () => Task.FromResult<IAsyncDisposable?>(new Member(() => ended.Add("game"))));
        services.Dispose();
        Assert.Equal(["game", "server"], ended);
    }

    [Fact]
    public async Task One_that_fails_is_told_and_keeps_nobody_else_from_ending()
    {
        var hasEnded = false;
        var services = new BackgroundServices();
        await services.Start("server", () => Task.FromResult<IAsyncDisposable?>(new Member(() => hasEnded = true)));
        // Must not throw here, though the function throws before it returns a task: the failure
        // belongs in the task that Start returns.
        var failing = services.Start("fonts", () => throw new FileNotFoundException("no font"));
        await Assert.ThrowsAsync<FileNotFoundException>(() => failing);
        // Started last and so ended first: its exception comes before the server's turn.
        await services.Start("clumsy", () => Task.FromResult<IAsyncDisposable?>(new Member(() => throw new IOException("no disk"))));
        services.Dispose();
        Assert.True(hasEnded);
        Assert.Contains(Lines, line => line.IsError && line.Text.Contains("no font"));
    }

    sealed class Member(Action end) : IAsyncDisposable
    {
        public ValueTask DisposeAsync()
        {
            end();
            return ValueTask.CompletedTask;
        }
    }
}
