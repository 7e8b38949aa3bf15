/*
 * Follows a connected game through server messages, a maintenance, a lost server and repeated
 * reboots. Effects become visible only as the test steps the game, so most checks wait with
 * StepUntil. Several tests end by waiting for Locks to reach zero, which shows that the calls gave
 * back the input.
 */
using System.Runtime.CompilerServices;
using Kiln;
using Vesk.Api;
using Vesk.Contract;

namespace Vesk.Tests.Api;

public sealed class PlayTests : ConnectedTest
{
    [Fact]
    public void Messages_of_the_server_arrive_on_the_main_thread()
    {
        Connect();
        Server.Host.Everyone.UpdateMasterDatas();
        Server.Host.Everyone.UpdateTileStadiumList();
        // Time for the messages to arrive while nobody steps the game; the flag must still be
        // unset afterwards.
        Thread.Sleep(100);
        Assert.False(Manager.NeedUpdateMasterData);
        StepUntil(() => Manager is { NeedUpdateMasterData: true, NeedUpdateTileStadiums: true });
    }

    [Fact]
    public void A_maintenance_ends_the_game_once_however_many_calls_meet_it()
    {
        Connect();
        Server.Host.BeginMaintenance(new() { EN = "New grass." }, TimeSpan.FromHours(1));
        var calls = new[] { Manager.GetItemList(), Manager.GetItemList() };
        StepUntil(() => Array.TrueForAll(calls, call => call.IsCompleted) && Scenes.IsLoaded("CommonDialog"));
        // The calls are canceled rather than failed, as the maintenance dialog already tells the
        // user.
        Assert.All(calls, call => Assert.True(call.IsCanceled));
        Assert.Equal(CommonDialogType.MaintenanceInfo, CommonDialogSceneController.DialogType);
        StepUntil(() => Locks == 0);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_lost_server_fails_a_call_and_gives_back_its_lock()
    {
        Connect();
        Time.Clock = new MovedClock { Haste = 30 };
        Server.Stop();
        var call = Manager.GetItemList();
        // The lock is taken as the call starts, before any step.
        Assert.Equal(1, Locks);
        StepUntil(() => call.IsFaulted);
        Assert.IsType<ZRAPIConnectionError>(call.Exception!.InnerException);
        StepUntil(() => Locks == 0);
    }

    [Fact]
    public void Reboots_leave_nothing_behind()
    {
        // With the first, eleven runs are played. If each left a socket behind, there would be at
        // least 11, well over the limit of 10 / 2 = 5.
        const int runs = 10;
        var first = Play();
        for (var i = 0; i < runs; i++) Play();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.False(first.IsAlive);
        StepUntil(() => Locks == 0);
        // One for the hub, and a few that REST calls share.
        StepUntil(() => Server.Connections < runs / 2);

        // Kept out of line so that no temporary in the caller's frame keeps the first manager
        // alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Play()
        {
            Reboot();
            Connect();
            Await(Manager.GetItemList());
            return new(Manager);
        }
    }
}
