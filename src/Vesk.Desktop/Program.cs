/*
 * Parses the command line, then shows help, runs a check on temporary data or runs a Launch; the
 * exit code is 2 for bad options and 1 for a LaunchException.
 */
using Kiln;
using Vesk.Desktop;

if (!LaunchOptions.TryParse(args, out var options, out var problem))
{
    Console.Error.WriteLine($"{problem}\n\n{LaunchOptions.Usage}");
    return 2;
}
if (options.ShowsHelp)
{
    Console.WriteLine(LaunchOptions.Usage);
    return 0;
}
try
{
    if (options is { IsCheck: true, HasOwnData: false }) return Check.WithoutTrace(options);
    using var launch = new Launch(options);
    return launch.Run();
}
catch (LaunchException e)
{
    Console.Error.WriteLine(e.Message);
    if (options.HasPlayer) Window.ShowError(GameName.Read(), e.Message);
    return 1;
}
