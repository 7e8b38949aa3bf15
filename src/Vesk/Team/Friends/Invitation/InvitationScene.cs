/*
 * Builds the layers of the invitation screen and hands them to a UseInvitationTicket, which plays
 * the arrival once InvitationController calls its Show. The order in which children are added to
 * the ground does the staging, as later ones lie over earlier ones: flags and podium are under the
 * darkness, figure and name above it.
 */
namespace Vesk.Team;

/// <summary>Over the screen where a ticket was used. Behind it the page of the new teammate opens.</summary>
sealed class InvitationScene : SceneRecipe
{
    public override string Name => SceneNames.Invitation;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas(Name, CanvasOrder.Menu, fillsScreen: true);
        scene.Add(canvas.Actor);
        scene.Add(new Actor(nameof(InvitationController))).Add(new InvitationController { Canvas = canvas, Ticket = BuildPage().On(canvas) });
    }

    static UseInvitationTicket BuildPage()
    {
        var ground = Ui.Picture(Draw.Flat(Palette.Ink950), takesTouches: true).Fill();
        // The button sits on the ground itself, which fills the screen and takes touches, so a tap
        // beside the other controls counts as a skip.
        var skip = ground.Actor.Add(new SimplePressButtonPane { SEName = "" });
        ground.Actor.Add(new KeyRole(KeyMeaning.Leave));
        var light = Ui.Picture(null).On(ground).Fill();
        Ui.Moving("Rays", 1080, seconds => Draw.Burst(seconds, 0.5f, 0.42f)).On(ground).Fill();

        // Keeps the reference size in the middle of the screen, so the fixed positions on it hold
        // at other screen shapes, while the pictures that fill the ground stretch with it.
        var page = Ui.Group("Page").On(ground).Pin(Corner.Middle, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        var country = Actor.WithRect("Country").On(page).At(20, 500, 460, 900);
        var position = Actor.WithRect("Position").On(page).At(600, 500, 460, 900);
        Ui.Picture(Draw.Podium()).On(page).At(150, 1350, 780, 124);
        // Added between the page and the front group; moved after the front, it would cover the
        // figure too.
        var darkness = Ui.Picture(Draw.Flat(Palette.Ink950)).On(ground).Fill();
        var front = Ui.Group("Front").On(ground).Pin(Corner.Middle, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        var figure = UserFigure.Build(-0.1f, 2).On(front).At(90, 160, 900, 1300);
        var confetti = Ui.Moving("Confetti", 1080, seconds => Draw.Confetti(seconds)).On(ground).Fill().Actor;
        var name = Ui.Picture(null).On(front).At(40, 1490, 1000, 170);
        name.KeepsAspect = true;
        var close = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Common_Continue")).On(front).Pin(Corner.Bottom, 0, 72, 700, 124);
        close.Actor.Add(new KeyRole(KeyMeaning.Leave));
        // Added last, so that the flash covers the figure and the name as well. It is transparent
        // until LiftDarkness raises its alpha.
        var flash = Ui.Picture(Draw.Flat(Palette.Chalk0)).On(ground).Fill();
        flash.Alpha = 0;
        // UseInvitationTicket activates each of these at its own moment; one left active here
        // would be seen from the start.
        country.ActiveSelf = position.ActiveSelf = confetti.ActiveSelf = name.Actor.ActiveSelf = close.Actor.ActiveSelf = false;

        var panel = Ui.Panel("Invitation", PanelMotion.Fade, ground.Actor);
        return panel.Actor.Add(new UseInvitationTicket
        {
            InvitationEffectBG = panel,
            SkipButton = skip,
            Light = light,
            Darkness = darkness,
            Flash = flash,
            Figure = figure,
            CountryFlag = country,
            PositionFlag = position,
            FriendName = name,
            Confetti = confetti,
            CloseButton = close
        });
    }
}
