/*
 * Keeps a fixed set of lines and shows as many as there is news, or the line Nothing if there is
 * none.
 */
namespace Vesk.Social;

/// <summary>What somebody has won and learned lately, a line for each.</summary>
sealed class FollowerTopic : Component
{
    const int Lines = 5;

    public required FollowerTopicChild[] FollowerTopics { get; init; }

    /// <summary>Says that there is nothing.</summary>
    public required Line Nothing { get; init; }

    public static FollowerTopic Build()
    {
        var lines = Enumerable.Range(0, Lines).Select(_ => FollowerTopicChild.Build()).ToArray();
        var nothing = Ui.Line(GameText.GetText("Label_Items_EmptyTitle"), "");
        return Ui.Lines([.. lines, nothing]).Add(new FollowerTopic { FollowerTopics = lines, Nothing = nothing });
    }

    public void SetUp(IEnumerable<FollowUserTopicInfo> topics)
    {
        // Topics without a sentence are dropped before the lines are counted, so they leave no
        // gaps. Of three topics with one empty, the first two lines are shown and the other three
        // hidden.
        var news = topics.Select(static topic => TopicNews.Of(topic)).Where(static topic => topic.Sentence.Length > 0).ToArray();
        Nothing.Actor.ActiveSelf = news.Length == 0;
        for (var i = 0; i < Lines; i++)
        {
            FollowerTopics[i].Actor.ActiveSelf = i < news.Length;
            if (i < news.Length) FollowerTopics[i].SetUp(news[i]);
        }
    }
}
