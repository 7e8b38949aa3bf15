namespace Vesk.Server;

/// <summary>The last news that the server has told a user, the oldest first.</summary>
sealed class Notices
{
    const int Kept = 50;

    public List<Notice> Lines { get; set; } = [];

    /// <summary>What was told before in the same words is told anew.</summary>
    public void Add(Notice notice)
    {
        Lines.RemoveAll(old => old.Text.EN == notice.Text.EN);
        Lines.Add(notice);
        if (Lines.Count > Kept) Lines.RemoveAt(0);
    }
}
