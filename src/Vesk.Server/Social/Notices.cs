namespace Vesk.Server;

/// <summary>The last news that the server has told a user, the oldest first.</summary>
sealed class Notices
{
    const int Kept = 50;

    public List<Notice> Lines { get; set; } = [];

    public void Add(Notice notice)
    {
        Lines.Add(notice);
        if (Lines.Count > Kept)
            Lines.RemoveAt(0);
    }
}
