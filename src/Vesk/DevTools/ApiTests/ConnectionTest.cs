/*
 * Checks the connection in two steps run in order, where a failed expectation throws and so skips
 * the rest. Echo sends a text through the hub and waits for it to turn up in the log.
 * ItemSaveLoadTest fetches the item table over REST, saves it locally, loads it and compares the
 * two.
 */
using Vesk.Api.Rest;

namespace Vesk.DevTools;

/// <summary>An echo over the hub, tables over REST, and what was received kept as a file and read again.</summary>
sealed class ConnectionTest(APITest test)
{
    /// <summary>Nothing else reads this file.</summary>
    const string TextKey = "ApiTest_ItemMaster";

    const string Message = "遅延Echo";

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>
    /// Asked of the test each time, because APITest.Run puts a new judge there for each category.
    /// </summary>
    ApiJudge Judge => test.Judge;

    public async Task Run()
    {
        await Echo();
        await ItemSaveLoadTest();
    }

    async Task Echo()
    {
        Judge.Begin(nameof(Echo));
        var heard = new TaskCompletionSource();
        // Subscribed before sending, as the echo may arrive before the call returns.
        Log.Written += Listen;
        try
        {
            await Server.TestEcho(Message, 0.1);
            // WhenAny returns whichever task ends first, so five seconds without the echo fail the
            // step.
            Judge.Holds(await Task.WhenAny(heard.Task, Task.Delay(TimeSpan.FromSeconds(5), Time.Clock)) == heard.Task);
        }
        finally
        {
            Log.Written -= Listen;
        }

        void Listen(LogLine line)
        {
            // TrySetResult tolerates the same line being logged twice, where SetResult would
            // throw.
            if (line.Text == $"TestEcho:{Message}") heard.TrySetResult();
        }
    }

    async Task ItemSaveLoadTest()
    {
        Judge.Begin(nameof(ItemSaveLoadTest));
        var versions = await Judge.Does(MasterData.GetVersionList());
        var rows = versions.VersionList!.First(version => version.Type == MASTER_DATA_TYPE.Item).Count;
        // Asks for as many rows as the version list announces, so a shorter table fails the next
        // check.
        var items = (await MasterData.GetMasterList<MD_ItemMaster>(0, rows)).Masters;
        Judge.Holds(items.Length == rows);
        LocalProcessManager.Save(TextKey, items);
        var loaded = LocalProcessManager.Load<MD_ItemMaster[]>(TextKey)!;
        // Compares IDs and names in order; a difference in other fields goes unnoticed.
        Judge.Holds(loaded.Select(item => (item.ItemId, item.Names.ToLString())).SequenceEqual(items.Select(item => (item.ItemId, item.Names.ToLString()))));
    }
}
