namespace Vesk;

/// <summary>The user as this device knows him. Screens read it without asking the server, and keep it up to date.</summary>
public sealed class UserInfomation
{
    public UserGame Game { get; } = new();
    public UserGameAdd GameAdd { get; } = new();
    public UserItemBox ItemBox { get; } = new();
    public UserSettings Settings { get; } = new();

    /// <summary>As it was fetched last; null until then.</summary>
    public PlayerDirectoryProgressListResponse? PlayerDirectoryList { get; set; }

    /// <summary>Takes over what the server tells of the user.</summary>
    public void Import(UserDetail userDetail)
    {
        Game.Import(userDetail);
        GameAdd.Import(userDetail);
        if (userDetail.UserState is { } state) ItemBox.Capacity = state.ItemBoxMax;
    }
}
