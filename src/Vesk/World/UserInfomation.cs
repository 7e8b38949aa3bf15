namespace Vesk;

/// <summary>The user as this device knows them. Screens read it without asking the server, and keep it up to date.</summary>
public sealed class UserInfomation
{
    public UserGame Game { get; } = new();
    public UserGameAdd GameAdd { get; } = new();
    public UserItemBox ItemBox { get; } = new();
    public UserSettings Settings { get; } = new();

    /// <summary>As last fetched; null until then.</summary>
    public PlayerDirectoryProgressListResponse? PlayerDirectoryList { get; set; }

    /// <summary>Takes over what the server says about the user.</summary>
    public void Import(UserDetail userDetail)
    {
        Game.Import(userDetail);
        GameAdd.Import(userDetail);
        if (userDetail.UserState is { } state) ItemBox.Capacity = state.ItemBoxMax;
    }
}
