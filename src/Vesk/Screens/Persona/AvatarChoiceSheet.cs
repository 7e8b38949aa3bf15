/*
 * Lets the user try on the options for one part of a figure, then keep or discard them. Build lays
 * out the window and fills it with strips of motions, shapes or colours. Each strip goes through
 * Offer, which stores what is tried on in Look or Motion and then calls Tried, so that a listener
 * can update the figure. Ask runs the window once, as its answer can be set only once. Look and
 * Motion hold the last option tried even when the answer is no, so the caller must drop them then.
 */
namespace Vesk;

/// <summary>The options for one of the <see cref="AvatarParts"/>. Whichever comes to rest in the middle is tried on at once.</summary>
sealed class AvatarChoiceSheet : Component
{
    /// <summary>
    /// Top equals the room that the views in AvatarParts leave free for a part, so the sheet does
    /// not cover it; change both together.
    /// </summary>
    const float Top = 1136, Height = 784, PartStep = 218, PartGap = 18, ColorStep = 116, ColorGap = 14, SkinStep = 168, SkinSize = 132;

    readonly TaskCompletionSource<bool> answer = new();

    public required TweenableUI Window { get; init; }
    public required Actor Sheet { get; init; }
    public required SimplePressButtonPane ChangeRunButton { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }

    /// <summary>The look if the user says yes.</summary>
    public required UserAvatarIDValue Look { get; set; }

    /// <summary>The motion if the user says yes; null where only the look changes.</summary>
    public OwnMotion? Motion { get; private set; }

    /// <summary>Called when something else is tried on.</summary>
    public Action? Tried { get; set; }

    public static AvatarChoiceSheet Build(AvatarParts parts, UserAvatarIDValue look)
    {
        var root = Ui.Group(nameof(AvatarChoiceSheet));
        var window = Ui.Panel("Window", PanelMotion.Sheet).On(root);
        var sheet = Ui.Picture(Draw.Sheet(), takesTouches: true).On(window).At(0, Top, Canvas.Reference.X, Height + 60).Actor;
        var tile = Ui.Picture(Draw.Flat(Palette.Turf100, 24)).On(sheet).At(44, 36, 92, 92);
        Ui.Icon(parts.Icon, 62).On(tile).Pin(Corner.Middle);
        Ui.Text(TextStyles.Heading.Left().InOneLine() with { Size = 60, Lean = TextStyles.Title.Lean }, GameText.GetText(parts.Label)).On(sheet).At(162, 36, 740, 92);
        var close = Ui.CloseButton(96).On(sheet).Pin(Corner.TopRight, -44, -34);
        var change = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Tutorial_AvatarButton"), Icons.Check).On(sheet).At(120, 604, 840);
        change.SEName = UiSound.Confirm;
        var page = root.Add(new AvatarChoiceSheet { Window = window, Sheet = sheet, ChangeRunButton = change, CloseButton = close, Look = look });
        // Has to follow the initialiser above: the strips are placed on Sheet and start from the
        // worn Look.
        page.Fill(parts);
        return page;
    }

    /// <returns>Whether the user wants to keep what they have tried on.</returns>
    public async Task<bool> Ask()
    {
        Window.Open();
        var isTaken = await Own(answer.Task);
        Window.Close();
        await Own(Window.Ended);
        return isTaken;
    }

    protected override void Awake()
    {
        // TrySetResult ignores a second press, or one on the other button while the window closes;
        // the first answer stands.
        ChangeRunButton.OnReactionComplete = _ => answer.TrySetResult(true);
        CloseButton.OnReactionComplete = _ => answer.TrySetResult(false);
    }

    void Fill(AvatarParts parts)
    {
        if (parts.Motions is { } motions)
        {
            AddMotions(motions, 236);
            return;
        }
        // Once motions are ruled out, a part without shapes is the skin, which gets one strip of
        // large colours. With both, shapes take 176 to 426 and colours 446 to 596, just above the
        // button at 604.
        var isSkin = parts.Parts == USER_AVATAR1_PARTS_TYPE.None;
        var hasBoth = !isSkin && parts.Colors != USER_AVATAR1_COLOR_TYPE.None;
        if (!isSkin) AddParts(parts.Parts, hasBoth ? 176 : 236);
        if (isSkin) AddColors(parts.Colors, 236, SkinStep, 20, SkinSize);
        else if (hasBoth) AddColors(parts.Colors, 446, ColorStep, ColorGap, 84);
    }

    void AddMotions(OwnMotions motions, float top)
    {
        Motion = motions.Chosen;
        var cards = motions.All.Select(_ => Ui.Card(AvatarItemSelect.Size, AvatarItemSelect.Size)).ToArray();
        for (var i = 0; i < cards.Length; i++)
        {
            cards[i].Actor.Add(new SimplePressButtonPane());
            Ui.Text(TextStyles.Row.Centered() with { Size = 33, MinSize = 26, Wraps = true, MaxLines = 3, LineHeight = 1 }, motions.LabelOf(motions.All[i])).On(cards[i]).Fill(12, 12, 12, 12);
        }
        Offer(Ui.ChoiceStrip(PartStep, PartGap, cards), top, 250, IndexOf(motions.All, motion => motion == Motion),
            (place, isChosen) => cards[place].Picture = Draw.Card(36, isChosen), place =>
            {
                // The look is handed back unchanged, yet Offer still calls Tried, which is the
                // listener's cue to read Motion.
                Motion = motions.All[place];
                return Look;
            });
    }

    void AddParts(USER_AVATAR1_PARTS_TYPE type, float top)
    {
        var offers = Wardrobe.PartsFor(Look.Gender, type);
        var cells = offers.Select(part => AvatarItemSelect.Build(part, Look.Gender)).ToArray();
        var strip = Ui.ChoiceStrip(PartStep, PartGap, cells);
        Offer(strip, top, 250, IndexOf(offers, part => part.PartsId == Look.PartOf(type)),
            (place, isChosen) => cells[place].IsChosen = isChosen, place => Look.With(offers[place]));
    }

    void AddColors(USER_AVATAR1_COLOR_TYPE type, float top, float step, float gap, float size)
    {
        var offers = Wardrobe.Colors(type);
        var cells = offers.Select(color =>
        {
            var chip = Ui.ColorParts();
            chip.Rect.SizeDelta = new(size);
            chip.Setup(color.ColorCode, () => { });
            return chip;
        }).ToArray();
        var strip = Ui.ChoiceStrip(step, gap, cells);
        // The left and right keys belong to the shapes, where there are any.
        strip.Pages.TakesKeys = type == USER_AVATAR1_COLOR_TYPE.SkinColor;
        // The strip's height grows with the chips: 150 for a size of 84, about 236 for the skin's
        // 132.
        Offer(strip, top, 150 * size / 84, IndexOf(offers, color => color.ColorId == Look.ColorOf(type)),
            (place, isChosen) => cells[place].IsChosen = isChosen, place => Look.With(offers[place]));
    }

    /// <summary>
    /// Needs at least one option, as the one at chosen is marked straight away. The parameter lives
    /// on in the handler as the strip's current place: turning from 2 to 4 unmarks 2, marks 4 and
    /// stores 4.
    /// </summary>
    void Offer(ChoiceStrip strip, float top, float height, int chosen, Action<int, bool> mark, Func<int, UserAvatarIDValue> choose)
    {
        strip.On(Sheet).At(0, top, Canvas.Reference.X, height);
        strip.Pages.ScrollImmediate(chosen, -1);
        mark(chosen, true);
        // Coming to rest on the same place again is ignored. Look is set before Tried is called,
        // so a listener finds the new one.
        strip.Pages.OnTurn = place =>
        {
            if (place == chosen) return;
            mark(chosen, false);
            mark(place, true);
            chosen = place;
            Look = choose(place);
            Tried?.Invoke();
        };
    }

    /// <summary>Finds the option that is worn, or the first if it is no longer offered.</summary>
    static int IndexOf<T>(IReadOnlyList<T> offers, Func<T, bool> isWorn)
    {
        for (var i = 0; i < offers.Count; i++)
            if (isWorn(offers[i])) return i;
        return 0;
    }
}
