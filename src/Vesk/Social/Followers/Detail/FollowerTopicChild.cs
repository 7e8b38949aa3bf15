/*
 * Shows one piece of news, its sentence on the left and its subject on the right.
 */
namespace Vesk.Social;

sealed class FollowerTopicChild : Component
{
    public required Label MainText { get; init; }
    public required TopicSubject Param { get; init; }

    public static FollowerTopicChild Build()
    {
        var actor = Actor.WithRect("Topic", rect => rect.SizeDelta = new(932, 82));
        // In the width of 932 the sentence ends at 452 and the subject begins at 472, so a long
        // sentence can't run into it.
        var text = Ui.Text(TextStyles.Body.InOneLine(), " ", Palette.TextOnLightSecond).On(actor).Fill(0, 0, 480);
        var param = TopicSubject.Build(isAtRight: true).On(actor).Pin(Corner.Right, 0, 0, 460, 50);
        return actor.Add(new FollowerTopicChild { MainText = text, Param = param });
    }

    public void SetUp(TopicNews news)
    {
        MainText.Text = news.Sentence;
        Param.Show(news);
    }
}
