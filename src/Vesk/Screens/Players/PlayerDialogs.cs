/*
 * Builds the dialogs for looking at a place in the team and for swapping two places. The dialogs
 * change no team themselves: their buttons pass a Wish or a bool to the answer callback, and the
 * caller acts on it. A null player means a free place throughout, shown with a dummy portrait and
 * empty rings, and with the position of the place instead of a player's own. Info takes its table
 * from Facts, while Compare sets two cards from Side next to each other.
 */
namespace Vesk;

/// <summary>Dialogs about footballers, for <see cref="DialogStage.Ask{T}"/>.</summary>
public static class PlayerDialogs
{
    /// <summary>What the user wants to do with a place in the team.</summary>
    public enum Wish
    {
        /// <summary>
        /// No button here answers with this; being first, it is the enum's default value.
        /// </summary>
        Nothing,
        ChoosePlayer,
        ChangePosition
    }

    /// <summary>Who has a place in a team: how strong they are and, at the press of a button, their skills.</summary>
    /// <param name="player">Null for a free place.</param>
    /// <param name="position">Of the place; none on the bench.</param>
    public static Dialog Info(Footballer? player, POSITION_ID position, Action<Wish> answer)
    {
        // Facts and skills are both built and stacked up front, and just one of them is active at
        // a time.
        var facts = Facts(player, position);
        var skills = Ui.SkillRows(width: DialogParts.Width);
        skills.Show(player?.Skills);
        skills.Actor.ActiveSelf = false;
        var view = Ui.Button<SimplePressButton>(ButtonKind.Row, ButtonSize.Medium, GameText.GetText("Word_SpecialSkill"));
        // The right side of the assignment is read before anything is set, so both values come
        // from the old state: visible facts go and the skills come. The caption is read after the
        // swap and names what the next press will show.
        view.OnReactionComplete = _ =>
        {
            (facts.ActiveSelf, skills.Actor.ActiveSelf) = (!facts.ActiveSelf, facts.ActiveSelf);
            view.Face().Text = GameText.GetText(facts.ActiveSelf ? "Word_SpecialSkill" : "Word_Return");
        };
        // The user is always in the team.
        var dialog = Ui.ItemDialog(null, "", player?.Name ?? "", "", DialogParts.Stack(24, facts, skills.Actor, view.Actor), player is { IsUser: true } ? [ChangePosition(answer)] : [ChangePosition(answer), ChoosePlayer(answer)]);
        // The bust can only be put in once the dialog has made its head, and only if that head is
        // an ItemTile.
        if (dialog.Head is ItemTile tile) tile.Picture.ShowBust(player?.Bust() ?? LoadAssetUtility.LoadSoccerPlayerImageFrontDummy());
        dialog.AddClose();
        return dialog;
    }

    static SimplePressButton ChangePosition(Action<Wish> answer)
    {
        var button = DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Label_Team_ChangePosition"), () => answer(Wish.ChangePosition));
        button.SEName = UiSound.Confirm;
        return button;
    }

    static SimplePressButton ChoosePlayer(Action<Wish> answer) => DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Team_ChoosePlayer"), () => answer(Wish.ChoosePlayer));

    /// <summary>Compares two who would change places, and marks the stronger one.</summary>
    public static Dialog Compare(Footballer? one, POSITION_ID onePosition, Footballer? other, POSITION_ID otherPosition, Action<bool> answer)
    {
        const float width = 396, height = 690;
        var row = Actor.WithRect("Compared", rect => rect.SizeDelta = new(DialogParts.Width, height));
        // Each side gets the other as its opponent, so the two strength marks mirror each other.
        Side(one, onePosition, other).On(row).Pin(Corner.Left, 0, 0, width, height);
        Side(other, otherPosition, one).On(row).Pin(Corner.Right, 0, 0, width, height);
        Ui.Picture(Draw.Disc(Icons.Swap, Palette.Ink800, Palette.TextOnDark)).On(row).Pin(Corner.Top, 0, -120, 96, 96);
        var change = DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Team_ChangePosition"), () => answer(true));
        // One player is enough, since he can move to the free place; with two free places there is
        // nothing to swap.
        if (one == null && other == null) change.SetEnable(false);
        return Ui.Dialog(Icons.Swap, GameText.GetText("Label_Team_Compare"), "", row,
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(false)), change);
    }

    static Image Side(Footballer? player, POSITION_ID position, Footballer? against)
    {
        var card = Ui.Picture(Draw.Strip(30));
        var portrait = Ui.Picture(null).On(card).Pin(Corner.Top, 0, -20, 260, 260);
        portrait.ShowBust(player?.Bust() ?? LoadAssetUtility.LoadSoccerPlayerImageFrontDummy());
        // A player's own position goes first; the place's position is used only when nobody is
        // there.
        Ui.Picture(LocalPositionUtility.GetPositionMark(player?.Position ?? position)).On(card).Pin(Corner.TopLeft, 18, -18);
        // The pattern fails for a null player as well as for country 0, so neither gets a flag.
        if (player is { CountryId: not 0 }) Ui.Picture(LoadAssetUtility.LoadCountryIconNew(player.CountryId)).On(card).Pin(Corner.TopRight, -18, -18, 78, 52);
        Ui.Text(TextStyles.Row.Centered() with { Size = 40, MinSize = TextStyles.Smallest, Wraps = true, ShrinksFirst = true, MaxLines = 2, LineHeight = 1 }, "").On(card).Pin(Corner.Top, 0, -288, 376, 60).SetText(player?.Name);
        Ui.Text(TextStyles.Caption.Centered(), player == null ? "" : FootName(player.Foot), Palette.TextOnLightSecond).On(card).Pin(Corner.Top, 0, -348, 340, 44);
        Ui.Text(TextStyles.NumberM with { Size = 64 }, player?.Cp.Show() ?? "–").On(card).Pin(Corner.Top, 0, -402, 300, 76);
        // A free place counts as 0. With 5200 against 4800 the comparison is positive on this card
        // and negative on the other; equal values give 0 on both.
        Ui.Picture(Draw.Compared((player?.Cp ?? 0).CompareTo(against?.Cp ?? 0))).On(card).Pin(Corner.TopRight, -28, -420, 40, 40);
        var rings = Ui.CircleParameter(isWide: true).On(card).Pin(Corner.Bottom, 0, 28);
        if (player == null) rings.SetupEmpty();
        else rings.Setup(player.Rates.RateRed, player.Rates.RateYellow, player.Rates.RateBlue);
        return card;
    }

    static Actor Facts(Footballer? player, POSITION_ID position)
    {
        // Holds four rows: the last starts at 6 + 3 * 74 = 228 and ends at 288, so a fifth would
        // need more height.
        var facts = Actor.WithRect("Facts", rect => rect.SizeDelta = new(DialogParts.Width, 300));
        var rings = Ui.CircleParameter().On(facts).Pin(Corner.Right, -10);
        if (player == null) rings.SetupEmpty();
        else rings.Setup(player.Rates.RateRed, player.Rates.RateYellow, player.Rates.RateBlue);
        // Nobody is looked up as country 0, and a country that isn't found gives an empty text.
        var country = MasterDataManager.Instance?.GetCountryMaster(player?.CountryId ?? 0)?.Names.ToLString() ?? "";
        (string TextID, string Value)[] lines =
        [
            ("Label_Common_Cp", player?.Cp.Show() ?? ""), ("Label_Common_Position", LocalPositionUtility.GetPositionName(player?.Position ?? position)),
            ("Label_Common_Foot", player == null ? "" : FootName(player.Foot)), ("Label_Common_Country", country)
        ];
        var y = 6f;
        foreach (var (textID, value) in lines)
        {
            // An empty fact of a player is left out and the next moves up, so without a country
            // the rows are at 6, 80 and 154. A free place keeps all four captions.
            if (value.Length == 0 && player != null) continue;
            Ui.Text(TextStyles.Caption.Left().InOneLine(), GameText.GetText(textID), Palette.TextOnLightSecond).On(facts).At(10, y, 200, 60);
            Ui.Text(TextStyles.Row.Left().InOneLine(), value).On(facts).At(214, y, 340, 60);
            y += 74;
        }
        return facts;
    }

    /// <summary>Players who use both count as left-footed.</summary>
    public static string FootName(DOMINANT_ID foot) => GameText.GetText(foot == DOMINANT_ID.Right ? "Word_Right" : "Word_Left");
}
