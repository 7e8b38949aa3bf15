namespace Vesk.Server;

sealed partial class GameWorld
{
    readonly Task<People> people = Task.Run(() => new People(options.Data));
    readonly Task<NoticeTexts> noticeTexts = Task.Run(() => new NoticeTexts(options.Data));

    /// <summary>The users whom the server plays.</summary>
    public People People => people.Result;

    public NoticeTexts NoticeTexts => noticeTexts.Result;
}
