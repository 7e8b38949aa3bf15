namespace Vesk;

/// <summary>How the user celebrates his goals. Only his own films show it, so this device remembers it and no server.</summary>
/// <param name="Name">As films and avatars call it.</param>
/// <param name="Motion">What the body does.</param>
public sealed record GoalDance(string Name, string Motion)
{
    const string Key = "UserInfo.GoalPerformance";

    public static IReadOnlyList<GoalDance> All { get; } = [new("02", "PunchUp"), new("03", "KneeSlide"), new("04", "Airplane"), new("05", "ArmsWide")];

    public static GoalDance Chosen
    {
        get => All.FirstOrDefault(dance => dance.Name == LocalSaveDataManager.LoadString(Key)) ?? All[0];
        set => LocalSaveDataManager.SaveValue(Key, value.Name);
    }
}
