using Vesk.Api.Rest;

namespace Vesk.DevTools;

/// <summary>A second user on a device of their own, for whatever needs two.</summary>
sealed class OtherPlayer : IAsyncDisposable, IHubReceiver
{
    readonly HubClient client;

    OtherPlayer(Ulid key, Ulid accessToken) => (Key, client) = (key, new(accessToken, this));

    public Ulid Key { get; }

    public IHubMethod Hub => client.NewCall();

    /// <summary>Signs in somebody who has never been here. The keys of this device's own user stay as they are.</summary>
    public static async Task<OtherPlayer> Join()
    {
        var own = (UserConfig.TerminalKey, UserConfig.UserKey);
        try
        {
            (UserConfig.TerminalKey, UserConfig.UserKey) = (default, default);
            var stranger = await Connection.Start(default);
            var key = await SignInLink.Follow(stranger.LoginUrlInfoList![0].Url!);
            var player = new OtherPlayer(key, (await Connection.Start(key)).AccessToken);
            await player.client.StartAsync();
            return player;
        }
        finally
        {
            (UserConfig.TerminalKey, UserConfig.UserKey) = own;
        }
    }

    public ValueTask DisposeAsync() => client.DisposeAsync();

    void IHubReceiver.UpdateTileStadiumList()
    {
    }

    void IHubReceiver.StadiumInformationUpdate(Ulid stadiumKey)
    {
    }

    void IHubReceiver.UpdateMasterDatas()
    {
    }

    void IHubReceiver.ClientNeedUpdate()
    {
    }

    void IHubReceiver.TestEcho(string? message)
    {
    }
}
