using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>The two footballers of a duel, with ball and goals. Knows where each scene belongs on the pitch: the user attacks towards +z.</summary>
public sealed record DuelCast(SoccerPlayer User, SoccerPlayer Opponent)
{
    const float GoalLine = 32;

    /// <summary>Nobody shoots or celebrates farther from the goal; somebody who has just made a save is assumed to have run closer.</summary>
    const float Farthest = 40, Usual = 24;

    public SoccerBall? Ball { get; init; }
    public SoccerGoal? MyTeamGoal { get; init; }
    public SoccerGoal? EnemyTeamGoal { get; init; }
    public bool IsUserAttacking { get; init; } = true;

    /// <summary>A scene with both in their own halves: the kick-off, or a ball that comes back.</summary>
    public PlayInfo Together(string key, double? initialTime = null) => Lend(key) with { initialTime = initialTime, offenseMember = [User], defenseMember = [Opponent] };

    /// <summary>The view of both while the cards are played, for <see cref="DemoManager.CameraDemoChannel"/>.</summary>
    public PlayInfo View() => Facing(IsUserAttacking ? "DemoCameraOff" : "DemoCameraDef") with { pivotRotation = Quaternion.Identity };

    public PlayInfo Face(FaceMove move) => Facing(move.Key) with { pivotPosition = Forwards(new(0, 0, move.Offset)), marked = User };

    /// <summary>One of them alone, where the scene wants him.</summary>
    public PlayInfo Alone(string key, bool isUser = true) => Lend(key) with { offenseMember = [isUser ? User : Opponent] };

    public PlayInfo Step(BattleDemoSetting step)
    {
        var info = Place(step) with { opening = step.Opening };
        return step.Special == POWER_TYPE.None ? info : info with { special = (step.focusId == 1 ? User : Opponent, step.Special) };
    }

    PlayInfo Place(BattleDemoSetting step)
    {
        var isUsers = step.focusId == 1;
        var home = isUsers ? Quaternion.Identity : Turned;
        switch (step.Place)
        {
            case DemoPlace.Duel:
                var duel = Facing(step.demoKey) with { pivotPosition = Forwards(FaceMove.MiddleOf(step.pointId)) };
                return step.turnAround ? duel with { pivotRotation = duel.pivotRotation * Turned } : duel;
            case DemoPlace.Alone or DemoPlace.AloneDefending:
                var place = (isUsers ? User : Opponent).Transform.Position with { Y = 0 };
                var goal = (isUsers ? EnemyTeamGoal : MyTeamGoal).Live()?.Transform.Position ?? Vector3.Transform(new(0, 0, GoalLine), home);
                if (Vector3.Distance(place, goal) > Farthest) place = goal + Vector3.Normalize(place - goal) * Usual;
                var alone = Goals(Alone(step.demoKey, isUsers), isUsers) with { pivotPosition = place, pivotRotation = Angles.Looking((goal - place) with { Y = 0 }, Vector3.UnitY) };
                return step.Place == DemoPlace.Alone ? alone : alone with { offenseMember = [], defenseMember = alone.offenseMember };
            case DemoPlace.InOwnGoal:
                return Alone(step.demoKey, isUsers) with { pivotPosition = Vector3.Transform(new(0, 0, 0.8f - GoalLine), home), pivotRotation = home };
            default:
                return Goals(Lend(step.demoKey), isUsers) with { pivotRotation = home, isAgainstUser = !isUsers };
        }
    }

    static Quaternion Turned { get; } = Angles.ToRotation(new(0, 180, 0));

    PlayInfo Lend(string key) => new(key) { ball = Ball };

    /// <summary>A scene with the attacker as the offence, moving forwards.</summary>
    PlayInfo Facing(string key) => Goals(Lend(key), IsUserAttacking) with
    {
        offenseMember = [IsUserAttacking ? User : Opponent],
        defenseMember = [IsUserAttacking ? Opponent : User],
        pivotRotation = IsUserAttacking ? Quaternion.Identity : Turned
    };

    PlayInfo Goals(PlayInfo info, bool isUsers) => info with { offGoal = isUsers ? EnemyTeamGoal : MyTeamGoal, defGoal = isUsers ? MyTeamGoal : EnemyTeamGoal };

    Vector3 Forwards(Vector3 way) => IsUserAttacking ? way : way with { X = -way.X, Z = -way.Z };
}
