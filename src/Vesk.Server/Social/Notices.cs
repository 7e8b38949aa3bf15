namespace Vesk.Server;

/// <summary>The server's latest news for a user, oldest first.</summary>
sealed class Notices
{
    const int Kept = 50;

    public List<Notice> Lines { get; set; } = [];

    /// <summary>Replaces an earlier notice with the same text.</summary>
    public void Add(Notice notice)
    {
        Lines.RemoveAll(old => old.Text.EN == notice.Text.EN);
        Lines.Add(notice);
        if (Lines.Count > Kept) Lines.RemoveAt(0);
    }
}
