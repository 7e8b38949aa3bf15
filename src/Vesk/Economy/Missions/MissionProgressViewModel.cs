/*
 * Wraps what the server sent about a mission, together with the kind it was asked for, in the form
 * that the pages need. Both flags come from the one status, so they are never true together.
 */
namespace Vesk.Economy;

/// <summary>A mission as it is shown. Only the first of its rewards counts.</summary>
sealed class MissionProgressViewModel(MissionProgressValue value, MISSION_TYPE type)
{
    public MISSION_TYPE MissionType => type;
    public long MissionId => value.MissionId;
    public string Description => value.Title.ToLString();
    public int SliderMax => value.MaxProgress;
    public int SliderNow => value.Progress;
    public MISSION_STATUS MissionStatus => value.Status;

    /// <summary>The reward is waiting.</summary>
    public bool IsAccomplished => MissionStatus == MISSION_STATUS.Accomplish;

    public bool Received => MissionStatus == MISSION_STATUS.Complete;

    /// <summary>
    /// A missing list, an empty one and a first entry that is null all end in the empty reward.
    /// Only an emblem is given the name from the server.
    /// </summary>
    public PresentData Reward { get; } = value.Rewards is [{ } first, ..]
        ? new((PRESENT_TYPE)first.Type, first.Id, first.Amount, (PRESENT_TYPE)first.Type == PRESENT_TYPE.Emblem ? first.Name.ToLString() : "")
        : new(PRESENT_TYPE.None, 0, 0);
}
