/*
 * Puts a Cable between the game and the server and disturbs it: answers get lost, the plug is
 * pulled, or the line falls silent without an error. The tests check that a call is repeated
 * without doing its work twice, and that it waits or fails as its kind demands. LayCable has to
 * come before Connect, because it changes the realtime address during sign-in. Purchases are
 * judged by the coins that are left.
 */
using System.Diagnostics;
using Kiln;
using Vesk.Api;
using Vesk.Contract;

namespace Vesk.Tests.Api;

public sealed class LostConnectionTests : ConnectedTest
{
    const int EnergyBalls = 1010001;

    /// <summary>
    /// Read anew at each use, so the master data has to be loaded by then.
    /// </summary>
    static int Price => MasterDataManager.Instance!.GetShopItemMaster(EnergyBalls)!.FreeCoinPrice;

    [Fact]
    public void A_purchase_whose_answer_got_lost_has_happened_once()
    {
        using var cable = LayCable();
        Connect();
        var coins = Await(Manager.GetUserDetail())!.UserState!.FreeCoin;

        // Armed only after the coins were read, or that answer would be the one to get lost.
        cable.LoseNextAnswer();
        Assert.True(Await(Manager.BuyGlobalShopItem(EnergyBalls, 1, COIN_TYPE.Free))!.Ok);
        Assert.Equal(1, cable.Cuts);
        // A purchase carried out twice would have taken the price twice.
        Assert.Equal(coins - Price, Await(Manager.GetUserDetail())!.UserState!.FreeCoin);
    }

    [Fact]
    public void A_purchase_that_is_repeated_over_a_new_connection_has_happened_once()
    {
        using var cable = LayCable();
        Connect();
        var coins = Await(Manager.GetUserDetail())!.UserState!.FreeCoin;

        cable.LoseNextAnswer();
        var purchase = Manager.BuyGlobalShopItem(EnergyBalls, 1, COIN_TYPE.Free);
        // The answer is gone by now and the purchase still open when the new connection is started
        // by hand.
        StepUntil(() => cable.Cuts == 1);
        Manager.ConnectionStart();
        Assert.True(Await(purchase)!.Ok);
        Assert.Equal(coins - Price, Await(Manager.GetUserDetail())!.UserState!.FreeCoin);
    }

    [Fact]
    public void A_call_waits_for_a_connection_that_is_away_for_a_while()
    {
        using var cable = LayCable();
        Connect();
        cable.Pull();
        var call = Manager.GetUserDetail();
        var until = DateTime.Now.AddSeconds(2.5);
        StepUntil(() =>
        {
            // As slowly as a game runs.
            Thread.Sleep(15);
            return DateTime.Now > until;
        });
        Assert.False(call.IsCompleted);
        cable.PlugIn();
        Assert.Equal(UserConfig.UserKey, Await(call)!.Key);
    }

    [Fact]
    public void A_call_that_keeps_nobody_waiting_outlasts_any_outage_that_ends()
    {
        using var cable = LayCable();
        Connect();
        // Set after Connect, so that only the waits of the outage are hurried and not the sign-in.
        Time.Clock = new MovedClock { Haste = 30 };
        cable.Pull();
        // The two differ in isLock: the call without a lock has to outlast the outage, while the
        // one with the default settings gives up.
        var (patient, impatient) = (Manager.GetUserDetail(isLock: false), Manager.GetItemList());
        StepUntil(() => impatient.IsFaulted);
        Assert.False(patient.IsCompleted);
        cable.PlugIn();
        Assert.Equal(UserConfig.UserKey, Await(patient)!.Key);
        Assert.Empty(Errors);
    }

    /// <summary>What was on its way is lost, and the old connection with it, but nothing says so.</summary>
    [Fact]
    public void The_game_goes_on_after_a_silence()
    {
        using var cable = LayCable();
        // The silence starts before Connect, so the sign-in has to survive it as well.
        cable.FallSilent();
        PlugInSoon(cable);
        Connect();
        var coins = Await(Manager.GetUserDetail())!.UserState!.FreeCoin;

        cable.FallSilent();
        // Has to be started before the call is awaited, since the test thread is then busy
        // stepping the game.
        PlugInSoon(cable);
        Assert.True(Await(Manager.BuyGlobalShopItem(EnergyBalls, 1, COIN_TYPE.Free))!.Ok);
        Assert.Equal(coins - Price, Await(Manager.GetUserDetail())!.UserState!.FreeCoin);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_silence_without_an_end_keeps_nobody_waiting_longer_than_promised()
    {
        using var cable = LayCable();
        Connect();
        cable.FallSilent();
        var watch = Stopwatch.StartNew();
        var (patient, impatient) = (Manager.GetUserDetail(isLock: false), Manager.GetItemList());
        StepUntil(() => impatient.IsFaulted);
        // Measured in real time, with no hurried clock: the call has to give up after about 15
        // seconds.
        Assert.InRange(watch.Elapsed.TotalSeconds, 14, 17);
        Assert.False(patient.IsCompleted);
        // The failed call has to return its lock while the line is still silent; the patient one
        // holds none.
        StepUntil(() => Locks == 0);
        cable.PlugIn();
        Assert.Equal(UserConfig.UserKey, Await(patient)!.Key);
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_answer_that_alone_gets_lost_is_asked_for_again()
    {
        using var cable = LayCable();
        Connect();
        var coins = Await(Manager.GetUserDetail())!.UserState!.FreeCoin;

        Time.Clock = new MovedClock { Haste = 30 };
        // The connection itself stays up, so no disconnect tells the client of the loss and only
        // waiting too long can.
        cable.SwallowNextAnswer();
        Assert.True(Await(Manager.BuyGlobalShopItem(EnergyBalls, 1, COIN_TYPE.Free))!.Ok);
        Assert.Equal(coins - Price, Await(Manager.GetUserDetail())!.UserState!.FreeCoin);
    }

    [Fact]
    public void A_call_that_outlives_its_run_of_the_game_leaves_the_next_one_alone()
    {
        Connect();
        var call = Manager.GetUserDetail();
        // Opened in the first run but disposed after the reboot, when it must not close the window
        // of the new run.
        var overlay = CallOverlay.Open();
        Reboot();
        // The new run opens a window of its own, which accounts for the one lock expected at the
        // end.
        VuiUIManager.Instance!.ConnectionOpen(true);
        overlay.Dispose();
        StepUntil(() => call.IsCompleted);
        // Gives late effects of the old call 0.3 seconds to show themselves.
        var until = DateTime.Now.AddSeconds(0.3);
        StepUntil(() => DateTime.Now > until);
        Assert.Equal((true, 1, true), (VuiUIManager.Instance.ConnectingUI.IsOpen, Locks, call.IsCanceled));
    }

    [Fact]
    public void The_connection_outlives_a_restart_of_the_server()
    {
        Connect();
        var user = Await(Manager.GetUserDetail())!.Key;
        Server.Restart();
        Assert.Equal(user, Await(Manager.GetUserDetail())!.Key);
        Assert.Equal(API_CONNECTION_STATUS.Connected, Manager.GetConnectionStatus());
        Assert.Empty(Errors);
    }

    /// <summary>The realtime connection goes over it.</summary>
    Cable LayCable()
    {
        var cable = new Cable(Server.Host.Address);
        // Hangs on the present Manager, which a reboot replaces, so a cable serves only the run in
        // which it was laid.
        Manager.GlobalUserLoginEvent += _ => Config.WssrServer = cable.Address;
        return cable;
    }

    static void PlugInSoon(Cable cable) => Task.Run(async () =>
    {
        await Task.Delay(TimeSpan.FromSeconds(3));
        cable.PlugIn();
    });
}
