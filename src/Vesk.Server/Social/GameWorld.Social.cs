namespace Vesk.Server;

internal sealed partial class GameWorld
{
    private readonly Task<People> people = Task.Run(() => new People(options.Data));
    private readonly Task<NoticeTexts> noticeTexts = Task.Run(() => new NoticeTexts(options.Data));

    /// <summary>The users whom the server plays.</summary>
    public People People => people.Result;

    public NoticeTexts NoticeTexts => noticeTexts.Result;
}
