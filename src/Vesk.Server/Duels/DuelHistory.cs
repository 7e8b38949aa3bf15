/*
 * Keeps one meeting per game type and target: Meet refreshes or adds it, while Find only looks it
 * up and drops nothing, however old.
 */
namespace Vesk.Server;

/// <summary>The opponents that a user has played recently, kept until they are long gone.</summary>
sealed class DuelHistory
{
    static readonly TimeSpan memory = TimeSpan.FromHours(3);

    public List<Meeting> Meetings { get; set; } = [];

    public Meeting? Find(GAME_TYPE type, Ulid target) => Meetings.Find(meeting => meeting.Type == type && meeting.Target == target);

    public Meeting Meet(GAME_TYPE type, Ulid target, DateTime now)
    {
        // Age counts from the last meeting, not the first: an opponent met at 10:00 and again at
        // 12:00 is kept until 15:00. Once dropped, the next meeting starts with its counts at 0.
        Meetings.RemoveAll(old => now - old.Time > memory);
        if (Find(type, target) is not { } meeting) Meetings.Add(meeting = new() { Type = type, Target = target });
        meeting.Time = now;
        return meeting;
    }

    internal sealed class Meeting
    {
        public GAME_TYPE Type { get; set; }
        public Ulid Target { get; set; }
        public DateTime Time { get; set; }

        /// <summary>Rematches played.</summary>
        public int Revenges { get; set; }

        /// <summary>Rematch tickets used.</summary>
        public int Permits { get; set; }

        public GAME_RESULT_STATUS LastResult { get; set; }
    }
}
