/*
 * Shows the log overlay on a showcase page and fills it with twenty plain lines and a warning.
 */
namespace Vesk.DevTools;

/// <summary>The log overlay by itself.</summary>
public sealed class LogMenuScene : ShowcasePage
{
    public override string Name => nameof(LogMenu);

    protected override void Build(Actor page)
    {
        LogMenu.Build().On(page).Fill();
        // Posted for later, because the menu hears nothing until its Awake has subscribed.
        MainThread.Post(() =>
        {
            for (var i = 1; i <= 20; i++) Log.Info($"Line {i}");
            Log.Warn("Warnings stand out.");
        });
    }
}
