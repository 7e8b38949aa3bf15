using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Content.Cutscenes;

/// <summary>Keeps a foot where it stands until the body has gone too far; then it takes a step.</summary>
/// <param name="side">1 for the right foot, -1 for the left.</param>
sealed class FootLock(int side, float size)
{
    const float Grounded = 0.022f;
    const float StepTime = 0.15f;
    const float Patience = 0.07f;

    /// <summary>While the other foot is on its way, this one lets the body get further away.</summary>
    const float PatienceAlone = 0.26f;

    const float FadeTime = 0.05f;

    /// <summary>The furthest that a landing foot moves between two frames without a step.</summary>
    const float Landing = 0.1f;

    /// <summary>The ball of the foot at rest.</summary>
    static readonly Vector3 rest = Anatomy.Installed.Bones[Anatomy.Installed["RightToeBase"]].Place;

    Vector3 place;
    Vector3 stepFrom;
    Vector3 stepTo;
    Vector3 offset;
    float? stepSince;
    bool isDown;
    bool isKnown;

    public bool IsMoving => isKnown && !isDown || stepSince != null;

    /// <summary>For when the body flies or falls.</summary>
    public void Release() => (isDown, isKnown, stepSince, offset) = (false, false, null, default);

    /// <param name="foot">The foot's channel of a pose, which is changed.</param>
    public void Stand(Span<float> foot, Placement body, float time, float since, bool isOtherMoving)
    {
        var turn = Turns.Y(body.Yaw);
        var wanted = body.Place + Vector3.Transform(new Vector3(side * (rest.X + foot[0]), 0, rest.Z + foot[2]) * size, turn);
        if (!isKnown) (isKnown, place, offset) = (true, wanted, default);
        if (foot[1] < Grounded) foot[1] += KeepDown(wanted, time, isOtherMoving);
        else Lift(wanted, since);
        var local = Vector3.Transform(place - body.Place, Quaternion.Conjugate(turn)) / size;
        (foot[0], foot[2]) = (local.X * side - rest.X, local.Z - rest.Z);
    }

    /// <summary>Moves the foot on the ground; returns how high it is lifted.</summary>
    float KeepDown(Vector3 wanted, float time, bool isOtherMoving)
    {
        if (!isDown)
        {
            // Where motions change, a foot may have to land far from where it is: it gets there with a step.
            if (Vector3.Distance(wanted + offset, place) > Landing) (stepSince, stepFrom) = (time, place);
            else place = wanted + offset;
            (isDown, offset) = (true, default);
        }
        var way = Vector3.Distance(wanted, place);
        if (stepSince == null && way > (isOtherMoving ? PatienceAlone : Patience)) (stepSince, stepFrom) = (time, place);
        if (stepSince is not { } began) return 0;
        var share = Math.Clamp((time - began) / StepTime, 0, 1);
        // Once it comes down it doesn't change its mind.
        if (share < 0.6f) stepTo = wanted;
        place = Vector3.Lerp(stepFrom, stepTo, Soft.Step(0, 1, share));
        if (share >= 1) stepSince = null;
        return MathF.Min(0.07f, 0.02f + 0.3f * Vector3.Distance(stepFrom, stepTo)) * 4 * share * (1 - share);
    }

    void Lift(Vector3 wanted, float since)
    {
        if (isDown) (isDown, stepSince, offset) = (false, null, place - wanted);
        offset *= MathF.Exp(-since / FadeTime);
        place = wanted + offset;
    }
}
