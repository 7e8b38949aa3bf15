using System.Numerics;
using Vesk.Effects;

namespace Vesk.Team;

/// <summary>The pitch of the exercise: a disc where the user should be, the ball on its way there, and a ring that closes as it comes.</summary>
sealed class PassField : Component, IPointerDown
{
    public const float Width = 1000, Height = 1460;

    const float Radius = 110, Far = 420, BallSize = 84;

    /// <summary>How far from the disc's centre a touch still counts.</summary>
    const float Reach = Radius * 1.6f;

    /// <summary>The ball's target, below the letters.</summary>
    static readonly Vector2 feet = new(0, 66);

    static readonly string[] effects = ["", "bad", "good", "great", "excellent", "perfect"];

    Vector2 space, from;

    public required Image Disc { get; init; }
    public required Image Ball { get; init; }
    public required Image Circle { get; init; }
    public required Image Grade { get; init; }
    public required Label GradeText { get; init; }

    /// <summary>Whether the user has touched the disc.</summary>
    public bool IsTouched { get; private set; }

    /// <summary>From 0 to 1 and a little beyond.</summary>
    public float Share { get; private set; }

    public static PassField Build()
    {
        var pitch = Ui.Picture(Draw.Pitch(Height), takesTouches: true);
        pitch.Rect.SizeDelta = new(Width, Height);
        var disc = Ui.Picture(null).On(pitch);
        var circle = Ui.Picture(null).On(pitch);
        var ball = Ui.Picture(null).On(pitch);
        var plate = Ui.Picture(null).On(pitch);
        var text = Ui.Text(TextStyles.ButtonL.InOneLine(), "").On(plate).Fill(16, 0, 16);
        return pitch.Actor.Add(new PassField { Disc = disc, Ball = ball, Circle = circle, Grade = plate, GradeText = text });
    }

    /// <summary>Far enough from the lines to see all of the disc.</summary>
    public static Vector2 Inside(Vector2 place) => Vector2.Clamp(place, new(Radius + 30), new Vector2(Width, Height) - new Vector2(Radius + 30));

    public void Prepare(Picture disc)
    {
        Disc.Picture = disc;
        from = new(Width / 2, Height / 2);
        Clear();
        Roll(from, 0);
    }

    public void Begin(Vector2 place)
    {
        (space, IsTouched) = (place, false);
        Put(Disc, space, Radius * 2);
        Disc.Actor.ActiveSelf = Circle.Actor.ActiveSelf = true;
        Disc.Transform.LocalScale = new(0.6f);
        Disc.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack);
        UiSound.Play(UiSound.Card);
    }

    /// <param name="share">Of the ball's way; 1 is the moment.</param>
    public void Show(float share)
    {
        Share = share;
        Circle.Picture = Draw.TimingCircle(MathF.Max(0.02f, 1 + (Radius / Far - 1) * share));
        Put(Circle, space, Far * 2);
        Roll(Vector2.Lerp(from, space + feet, MathF.Min(1, share)), share);
    }

    public void Judge(TIMING_TYPE grade)
    {
        from = space + feet;
        Circle.Actor.ActiveSelf = false;
        Grade.Picture = Draw.GradePlate((int)grade);
        (GradeText.Text, GradeText.Color) = (GameText.GetText("Label_Grade_" + grade), Draw.TextOnGrade((int)grade));
        Put(Grade, space - new Vector2(0, space.Y > 300 ? 190 : -190), 330, 110);
        Grade.Actor.ActiveSelf = true;
        Grade.Transform.LocalScale = new(1.7f);
        Grade.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack);
        EffectManager.Instance?.EffectPlay(effects[(int)grade] + "_tapeff_vui", Disc.Actor, Vector3.Zero, Vector3.One);
        SoundManager.Instance?.PlaySe((16 + (int)grade).ToString());
    }

    public void Clear() => Disc.Actor.ActiveSelf = Circle.Actor.ActiveSelf = Grade.Actor.ActiveSelf = false;

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        // The pivot is the middle, and y goes up there.
        var place = e.PlaceIn(Rect) * new Vector2(1, -1) + new Vector2(Width, Height) / 2;
        if (Vector2.Distance(place, space) <= Reach) IsTouched = true;
    }

    protected override void Update()
    {
        if (Input.WasPressed(Key.Space)) IsTouched = true;
    }

    void Roll(Vector2 place, float share)
    {
        Ball.Picture = Draw.WaitingBall(share * Vector2.Distance(from, space) / 60);
        Put(Ball, place, BallSize);
    }

    static void Put(Image image, Vector2 middle, float width, float height = 0)
    {
        if (height == 0) height = width;
        image.At(middle.X - width / 2, middle.Y - height / 2, width, height);
    }
}
