namespace Vesk.Server;

/// <summary>What has happened to a user lately, for their followers. Newest first.</summary>
sealed class Topics
{
    const int Kept = 20;

    public List<Topic> Latest { get; set; } = [];

    public void Add(Topic topic)
    {
        Latest.Insert(0, topic);
        if (Latest.Count > Kept) Latest.RemoveAt(Kept);
    }

    internal sealed record Topic(TOPIC_TYPE Type, long Id, DateTime Time);
}
