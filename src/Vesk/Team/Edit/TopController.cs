/*
 * Builds the top page of the team menu and fills it from a squad. The street team's card stands
 * above that of the eleven, with the button for the logs below; TeamEditController attaches what
 * the buttons do. Show can be repeated whenever the squad has changed, and makes new drafts just
 * to display the stored teams.
 */
namespace Vesk.Team;

/// <summary>The user's two kinds of teams, each with its members and their strength.</summary>
sealed class TopController : Component
{
    public required TeamCard Street { get; init; }
    public required TeamCard Eleven { get; init; }
    public required SimplePressButtonPane LogButton { get; init; }

    public static TopController Build()
    {
        var street = TeamCard.Build(GameText.GetText("Label_Team_Street"), [(-326, 0), (0, 0), (326, 0)], 520, isEvening: false);
        var eleven = TeamCard.Build(GameText.GetText("Label_Team_Eleven"),
        [
            // Those behind first.
            (-312, 96), (-156, 96), (0, 96), (156, 96), (312, 96),
            (-400, 0), (-240, 0), (-80, 0), (80, 0), (240, 0), (400, 0)
        ], 400, isEvening: true);
        var log = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Log_Title"), Icons.Log);
        var page = Ui.Group(nameof(TopController));
        street.On(page).Pin(Corner.Top, 0, -36);
        eleven.On(page).Pin(Corner.Top, 0, -36 - TeamCard.Height - 30);
        // Each card takes its height and a gap of 30, so the button begins two such steps below
        // the first card's top.
        log.On(page).Pin(Corner.Top, 0, -36 - 2 * (TeamCard.Height + 30), 984, 124);
        street.Button.Actor.Add(new KeyRole(KeyMeaning.Confirm));
        page.Add(new ArrowKeys());
        return page.Add(new TopController { Street = street, Eleven = eleven, LogButton = log });
    }

    public void Show(Squad squad)
    {
        var street = squad.Street.FirstOrDefault();
        var eleven = squad.Elevens.FirstOrDefault(team => team.ActiveDeck) ?? squad.Elevens.FirstOrDefault();
        var isOpen = squad.User.UserState is { IsEnabledGame11: true };
        Street.Show(street == null ? null : new(squad, street), "0");
        Eleven.Show(eleven == null ? null : TeamDraft.OfEleven(squad, eleven), TeamLooks.NoCp);
        // The mission is checked first, so a user who lacks both reads about that. Once it is
        // open, 10 cards still lock the eleven, and 11 pass null.
        Eleven.Lock(!isOpen ? GameText.GetText("Message_OpenElevenByMission") : squad.Cards.Count < 11 ? GameText.GetText("Message_OpenElevenByFriend") : null);
    }
}
