using System.Numerics;

namespace Vesk;

/// <summary>
/// Lets things on a board swap places, by mouse, finger or keys. Nothing changes until the thing is put down; then
/// <see cref="Swapped"/> is raised once. Without a fitting place, it goes back.
/// </summary>
public sealed class DragAndDropCtr : Component
{
    const float GlideSeconds = 0.2f, RaisedScale = 1.2f, Reach = 0.7f, UnfitAlpha = 0.4f;

    Guest[] guests = [];
    Vector2[] homes = [];
    int from = -1, over = -1;
    bool isByKeys;
    Vector2 grip;
    double busyUntil;

    /// <summary>Whether what stands on a place can be picked up. An empty place can't; it can only receive something.</summary>
    public Func<int, bool> CanTake { get; set; } = static _ => true;

    /// <summary>Whether what stands on the first place may swap with what stands on the second.</summary>
    public Func<int, int, bool> Fits { get; set; } = static (_, _) => true;

    /// <summary>Called with the two places, after the things on them have been swapped.</summary>
    public Action<int, int>? Swapped { get; set; }

    /// <summary>Called with the place that keys or a drop have chosen.</summary>
    public Action<int>? PlaceChosen { get; set; }

    /// <summary>Called with a place pressed by keyboard: space on a free one, or twice on an occupied one.</summary>
    public Action<int>? PlacePressed { get; set; }

    /// <summary>Called with the direction in which arrow keys leave the board.</summary>
    public Action<Vector2>? WayOut { get; set; }

    /// <summary>False while a list beside the board has the keys.</summary>
    public Func<bool> HasKeys { get; set; } = static () => true;

    /// <summary>Takes the escape key while something is in the air.</summary>
    public required Button Escape { get; init; }

    /// <summary>What stands on each place, in order.</summary>
    public IEnumerable<Component> Items => guests.Select(guest => guest.Item);

    /// <summary>The place that keys begin from; -1 for none yet.</summary>
    public int Chosen { get; set; } = -1;

    /// <summary>The place from which keys have picked up what is in the air; -1 for none.</summary>
    public int Carried => isByKeys ? from : -1;

    /// <summary>Something is in the air or gliding home.</summary>
    public bool IsDrag => from >= 0 || Time.UnscaledNow < busyUntil;

    /// <summary>Sets the things; their present positions are the places. Call again for others.</summary>
    public void SetItems(params ReadOnlySpan<Component> all)
    {
        PutBack();
        guests = Array.ConvertAll(all.ToArray(), item => new Guest(item));
        homes = Array.ConvertAll(guests, guest => guest.Rect.AnchoredPosition);
        Chosen = -1;
        foreach (var item in all) item.Actor.GetOrAdd<DragItem>().Board = this;
    }

    /// <summary>Puts back what is in the air.</summary>
    /// <returns>False if nothing was.</returns>
    public bool PutBack()
    {
        if (from < 0) return false;
        Aim(-1);
        Land();
        return true;
    }

    /// <summary>Picks up what stands there, for the arrow keys to carry.</summary>
    public void TakeByKeys(int place)
    {
        Raise(place);
        isByKeys = true;
    }

    internal void Take(Actor item, PointerEvent e)
    {
        var place = Array.FindIndex(guests, guest => guest.Item.Actor == item);
        if (from >= 0 || place < 0 || !CanTake(place)) return;
        Raise(place);
        grip = homes[place] - OnBoard(e.Start);
        Carry(item, e);
    }

    internal void Carry(Actor item, PointerEvent e)
    {
        if (!IsCarried(item)) return;
        var place = OnBoard(e.Place) + grip;
        guests[from].PutAt(place);
        Aim(NearestTo(place));
    }

    internal void Drop(Actor item, PointerEvent e)
    {
        if (!IsCarried(item)) return;
        // The touch was cancelled.
        if (e.Hit == null) Aim(-1);
        SetDown();
    }

    protected override void Awake()
    {
        Escape.Clicked = () => PutBack();
        Escape.Actor.ActiveSelf = false;
    }

    protected override void Update()
    {
        if (guests.Length == 0 || from >= 0 && !isByKeys || !HasKeys()) return;
        if (Input.WasPressed(Key.Space)) TakeOrSetDown();
        else if (Way is var way && way != Vector2.Zero && IsInReach) Go(way);
    }

    protected override void OnDisable()
    {
        if (!IsDestroyed) PutBack();
    }

    static Vector2 Way => new(Pressed(Key.Right) - Pressed(Key.Left), Pressed(Key.Up) - Pressed(Key.Down));

    static int Pressed(Key key) => Input.WasPressed(key) ? 1 : 0;

    bool IsInReach => from >= 0 || guests[Math.Max(0, Chosen)].Rect.IsInReach();

    bool IsCarried(Actor item) => from >= 0 && !isByKeys && guests[from].Item.Actor == item;

    void TakeOrSetDown()
    {
        if (from >= 0)
        {
            var (place, isPress) = (from, over < 0);
            SetDown();
            if (isPress) PlacePressed?.Invoke(place);
        }
        else if (Chosen < 0 || !IsInReach) return;
        else if (CanTake(Chosen)) TakeByKeys(Chosen);
        else PlacePressed?.Invoke(Chosen);
    }

    /// <summary>Chooses the next place in that direction, or carries there what is in the air.</summary>
    void Go(Vector2 way)
    {
        var now = over >= 0 ? over : Chosen;
        if (now < 0) Choose(0);
        else if (NextPlace(now, way) is not { } next) WayOut?.Invoke(way);
        else if (from < 0) Choose(next);
        else
        {
            Aim(next == from ? -1 : next);
            guests[from].GlideTo(homes[next]);
        }
    }

    int? NextPlace(int now, Vector2 way)
    {
        int? best = null;
        var least = float.MaxValue;
        for (var i = 0; i < homes.Length; i++)
        {
            var step = homes[i] - homes[now];
            var along = Vector2.Dot(step, way);
            if (along <= 1 || from >= 0 && i != from && !Fits(from, i)) continue;
            // A place off to the side counts as further away.
            var distance = along + 2 * (step - way * along).Length();
            if (distance < least) (best, least) = (i, distance);
        }
        return best;
    }

    int NearestTo(Vector2 place)
    {
        var nearest = 0;
        for (var i = 1; i < homes.Length; i++)
            if (Vector2.DistanceSquared(homes[i], place) < Vector2.DistanceSquared(homes[nearest], place)) nearest = i;
        var size = guests[from].Rect.Size;
        var isNear = Vector2.Distance(homes[nearest], place) <= Reach * MathF.Max(size.X, size.Y);
        return isNear && nearest != from && Fits(from, nearest) ? nearest : -1;
    }

    void Raise(int place)
    {
        (from, over, isByKeys) = (place, -1, false);
        var item = guests[place].Item.Actor;
        item.SiblingIndex = item.Parent!.Children.Count - 1;
        Escape.Actor.ActiveSelf = true;
        guests[place].ScaleTo(RaisedScale);
        for (var i = 0; i < guests.Length; i++) guests[i].Fade(i != place && !Fits(place, i));
        UiSound.Play(UiSound.Card);
    }

    /// <summary>Whatever stands on the place aimed at moves to the free one, for as long as it is aimed at.</summary>
    void Aim(int next)
    {
        if (next == over) return;
        if (over >= 0) guests[over].GlideTo(homes[over]);
        over = next;
        if (over >= 0) guests[over].GlideTo(homes[from]);
    }

    void SetDown()
    {
        var (one, other) = (from, over);
        if (other >= 0) (guests[one], guests[other]) = (guests[other], guests[one]);
        Land();
        if (other < 0) return;
        UiSound.Play(UiSound.Card);
        Choose(other);
        Swapped?.Invoke(one, other);
    }

    void Land()
    {
        (from, over) = (-1, -1);
        busyUntil = Time.UnscaledNow + GlideSeconds;
        Escape.Actor.ActiveSelf = false;
        for (var i = 0; i < guests.Length; i++)
        {
            guests[i].GlideTo(homes[i]);
            guests[i].ScaleTo(1);
            guests[i].Fade(false);
        }
    }

    void Choose(int place)
    {
        Chosen = place;
        PlaceChosen?.Invoke(place);
    }

    Vector2 OnBoard(Vector2 screenPlace) => guests[0].Item.Actor.Parent!.Rect.FromScreen(screenPlace);

    /// <summary>What stands on a place, and how it moves.</summary>
    sealed class Guest(Component item)
    {
        Tween? way, growth;

        public Component Item => item;

        public RectTransform Rect => item.Rect;

        public void PutAt(Vector2 place)
        {
            way?.Kill();
            Rect.AnchoredPosition = place;
        }

        public void GlideTo(Vector2 place)
        {
            way?.Kill();
            if (item.IsAlive()) way = Rect.AnchoredMoveTo(place, GlideSeconds).Ease(Ease.OutCubic);
        }

        public void ScaleTo(float scale)
        {
            growth?.Kill();
            if (item.IsAlive()) growth = Rect.ScaleTo(scale, GlideSeconds).Ease(Ease.OutCubic);
        }

        public void Fade(bool isPale)
        {
            if (item.IsAlive() && (isPale || item.Get<CanvasGroup>() != null)) item.Actor.GetOrAdd<CanvasGroup>().Alpha = isPale ? UnfitAlpha : 1;
        }
    }
}
