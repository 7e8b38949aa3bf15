/*
 * Runs the steps of ProfileCreation on a canvas against a real server. A test starts a step
 * without awaiting it, works the controls that the step shows, and awaits the task only after the
 * last answer, since the task stays open until then. What the server has stored is read back
 * through State and Manager. PressInVain covers the case in which the server gives no answer.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Tests.Api;
using Vesk.Tutorial;

namespace Vesk.Tests.Tutorial;

/// <summary>A new player creates a profile at a real server.</summary>
public sealed class ProfileCreationTests : ConnectedTest
{
    readonly ProfileCreation profile;

    public ProfileCreationTests()
    {
        profile = ProfileCreation.On(ConnectWith(() => Ui.Canvas("Tutorial", CanvasOrder.Menu, fillsScreen: true)));
        // Tests compare State with exactly the flags of their own steps, so the user has to begin
        // without any.
        Await(Manager.TestUserResetSetup(Manager.GetUserKey()));
    }

    [Fact]
    public void A_name_that_the_server_refuses_keeps_the_player_in_the_step()
    {
        var naming = profile.CreateName();
        var field = Wait(() => Scenes.First<TextField>());
        var button = ButtonOf("Label_Tutorial_NameButton");
        Assert.False(button.Interactable);
        // Each name is paired with the text that must refuse it: only spaces, 200 characters, and
        // a right-to-left override hidden between two letters. After each refusal the button has
        // to be off again.
        foreach (var (name, reason) in new[]
        {
            ("   ", GameText.GetText("UserNameEmpty")), (new string('x', 200), GameText.GetText("UserNameTooLong", TextLengths.UserName)), ("a\u202Eb", GameText.GetText("UserNameHasInvalidChar"))
        })
        {
            field.Text = name;
            Press(button);
            Wait(() => Label(reason));
            Assert.False(button.Interactable);
        }
        // Hebrew letters, a space and an emoji are welcome; only the control character above is
        // refused, not the direction of the script.
        field.Text = "עדה 🦊";
        PressInVain(button);
        // Nothing is wrong with the name.
        Press(button);
        // No leaves the step open with the name still in the field, so the button can be pressed
        // again without typing.
        Answer("No");
        Press(button);
        Answer("Yes");
        Assert.Equal("עדה 🦊", Await(naming));
        Assert.Equal(TUTORIAL_STATE.UserName, State());
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_lost_answer_leads_back_into_the_step_and_a_second_yes_changes_nothing()
    {
        var choosing = profile.CreatePosition();
        Press(PositionOf(POSITION_ID.CB));
        var yes = Wait(() => ButtonThatSays("Yes"));
        // The server is stopped before this yes is sent, so CB never arrives. The step has to stay
        // open and accept GK instead.
        PressInVain(yes);
        Answer("Close");
        Assert.False(choosing.IsCompleted);

        Press(PositionOf(POSITION_ID.GK));
        yes = Wait(() => ButtonThatSays("Yes"));
        Press(yes);
        // The second click hits the same button after the answer was given. If it leaked into the
        // following step, the checks of next below would notice.
        Click(yes);
        Await(choosing);
        Assert.Equal((TUTORIAL_STATE.Position, POSITION_ID.GK), (State(), Manager.UserData!.Position));
        var next = profile.CreateSupporterTeam();
        // The picker may not exist yet; comparing with true turns that null into false and keeps
        // the wait going.
        StepUntil(() => Scenes.First<SupporterTeamPicker>()?.AreaPage.IsOpen() == true);
        Assert.False(next.IsCompleted);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_thinks_better_of_it_finds_each_figure_as_it_was_dressed()
    {
        var creating = profile.CreateAvatar(footOnly: false);
        var people = Wait(() => Scenes.First<GenderChoice>());
        Become(people.FemaleButton);
        Press(people.Panel.PartsButtons[1]);
        Press(Wait(() => Scenes.First<ChoiceStrip>()).Cells[3]);
        Press(ButtonOf("Label_Tutorial_AvatarButton"));
        StepUntil(people.Panel.PartsSelect.IsOpen);
        // Noted after the hair was changed and confirmed, so it can be compared once the figure
        // has been left for the other and taken up again.
        var hair = people.Panel.AvatarIdValue.HairID;
        Press(people.Panel.BackButton);
        Become(people.MaleButton);
        Assert.Equal(GENDER_ID.Male, people.Panel.AvatarIdValue.Gender);
        Press(people.Panel.BackButton);
        Become(people.FemaleButton);
        Assert.Equal(hair, people.Panel.AvatarIdValue.HairID);
        // Kept before the answer is sent, for the comparison with the avatar that the server
        // builds from it.
        var tried = people.Panel.AvatarIdValue.ToAvatar();
        Press(people.Panel.OkButton);
        Answer("Yes");
        var feet = Wait(() => Scenes.First<FootPage>());
        Assert.False(feet.OkButton.Interactable);
        // Both feet are pressed in turn and the later one counts, hence Left below.
        foreach (var foot in new[] { DOMINANT_ID.Right, DOMINANT_ID.Left }) Press(feet.Buttons.Single(button => button.Answer == foot).Button);
        Press(feet.OkButton);
        Answer("Yes");
        Await(creating);
        // With footOnly false, one call covers gender, avatar and foot, so three flags are set
        // together.
        Assert.Equal((TUTORIAL_STATE.Gender | TUTORIAL_STATE.Avatar | TUTORIAL_STATE.Dominant, DOMINANT_ID.Left), (State(), Manager.UserData!.Dominant));
        // The server makes the same figure of it that was seen.
        var made = Await(Manager.GetUserDetail())!.Avatar!;
        Assert.Equal((made.HairModel, made.FaceTex, made.TopsTex, made.SkinColor, made.HairColor), (tried.HairModel, tried.FaceTex, tried.TopsTex, tried.SkinColor, tried.HairColor));
        Assert.Empty(Errors);

        // Goes from the choice of gender to the parts of that figure. It starts only when the
        // window is open, so the way back from the parts has to be finished first.
        void Become(SimplePressButtonPane one)
        {
            StepUntil(people.Window.IsOpen);
            Press(one);
            Press(people.GenderOkButton);
            StepUntil(people.Panel.PartsSelect.IsOpen);
        }
    }

    [Fact]
    public void Arrow_keys_lead_to_every_answer()
    {
        var creating = profile.CreatePosition();
        Wait(() => Scenes.First<PositionPage>());
        // Two steps down lead to CB; the first Enter picks it and the second says yes to the
        // question.
        foreach (var key in new[] { Key.Down, Key.Down, Key.Enter, Key.Enter }) Press(key);
        Await(creating);
        Assert.Equal(POSITION_ID.CB, Manager.UserData!.Position);
        var cheering = profile.CreateSupporterTeam();
        StepUntil(() => Scenes.First<SupporterTeamPicker>()?.AreaPage.IsOpen() == true);
        // A part of the world, a country beside it, a league, a team.
        foreach (var key in new[] { Key.Down, Key.Down, Key.Enter, Key.Right, Key.Enter, Key.Down, Key.Enter, Key.Down, Key.Enter, Key.Enter }) Press(key);
        Await(cheering);
        Assert.Empty(Errors);
    }

    /// <summary>While the server is away. It comes back when the player has been told.</summary>
    void PressInVain(Component button)
    {
        // The server has to be gone before the press, or the answer would still arrive. Haste goes
        // back to 1 before the server returns, so the rest of the test runs at the usual pace.
        var clock = new MovedClock { Haste = 30 };
        Time.Clock = clock;
        Server.Stop();
        Press(button);
        Wait(() => Label(GameText.GetText("Label_Tutorial_NoAnswer")));
        clock.Haste = 1;
        Server.Restart();
    }

    /// <summary>
    /// Single throws unless exactly one button stands for the position.
    /// </summary>
    SimplePressButtonPane PositionOf(POSITION_ID position) => Wait(() => Scenes.First<PositionPage>())
        .Buttons.Single(button => button.Answer == position).Button;

    TUTORIAL_STATE State() => Await(Manager.GetTutorialState())!.Status;

    /// <summary>
    /// If several buttons carry the text, the last one found is taken; null lets Wait go on.
    /// </summary>
    SimplePressButtonPane ButtonOf(string id) => Wait(() => Scenes.All<SimplePressButtonPane>().LastOrDefault(button => button.Get<ButtonFace>()?.Text == GameText.GetText(id)));

    static Label? Label(string text) => Scenes.All<Label>().FirstOrDefault(label => label.Text == text);
}
