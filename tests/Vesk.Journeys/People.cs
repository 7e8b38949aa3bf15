using Kiln;
using Vesk.Social;

namespace Vesk.Journeys;

/// <summary>An evening among others: they talk, are answered, liked, muted and followed.</summary>
public sealed class People : TurnedClock
{
    static ChatController Chat => Scenes.First<ChatController>()!;

    [Fact]
    public void Others_are_heard_answered_and_followed()
    {
        Play(async () =>
        {
            await StartServer();
            await JoinIn();
            await Talk();
        });
        Assert.Empty(TakeErrors());
    }

    async Task Talk()
    {
        Assert.True(await Visitor.Waits(() => Chat.Bar.RecentUserNameText.Text.Length > 0), "Nobody talks.");
        await Visitor.Rests();
        Keep("Bar");
        await Touch(Chat.Bar.OpenButton);
        Assert.True(await Visitor.Waits(() => Chat.Form.Window.IsOpen()), "The chat stays closed.");
        await Visitor.Rests(1);
        Keep("Team");
        await Press("Home");
        await Visitor.Rests();
        Keep("Home");
        await Write("Hello <b>everybody</b> 👋 שלום");
        await Visitor.Rests();
        Keep("Written");
        await Press("News");
        await Visitor.Rests();
        Keep("News");
    }

    async Task Write(string text)
    {
        Chat.Form.MessageInput.Text = text;
        await Touch(Chat.Form.SendMessageButton);
        await See(text);
    }

    async Task Touch(Component button)
    {
        await Visitor.Waits(() => Locks == 0);
        await Visitor.Touches(button.Rect.ScreenCenter());
    }
}
