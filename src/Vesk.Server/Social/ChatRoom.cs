namespace Vesk.Server;

/// <summary>The last lines of one chat, the oldest first. There is a room for everybody and one for each club.</summary>
sealed class ChatRoom
{
    const int Kept = 300;

    public List<Line> Lines { get; set; } = [];

    /// <summary>Computer-controlled users' lines may come late or be slightly ahead. Anything far ahead was written with a wrong clock.</summary>
    public void Add(Line line)
    {
        Lines.RemoveAll(other => other.Time > line.Time.AddHours(1));
        Lines.Insert(Lines.FindLastIndex(earlier => earlier.Time <= line.Time) + 1, line);
        if (Lines.Count > Kept) Lines.RemoveAt(0);
    }

    /// <param name="Latitude">Where it was written, which nobody gets to see.</param>
    internal sealed record Line(Ulid Key, Ulid User, string Text, DateTime Time, double Latitude, double Longitude)
    {
        public Place Place => new(Latitude, Longitude);
    }
}
