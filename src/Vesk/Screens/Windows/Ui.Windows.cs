using System.Globalization;

namespace Vesk;

public static partial class Ui
{
    /// <summary>Put it in front of a screen and set it up.</summary>
    public static TrainingAcquireWindow TrainingAcquireWindow()
    {
        var page = WonPage(GameText.GetText("Label_Training_NewSkill"));
        return page.Actor.Add(new TrainingAcquireWindow { Page = page });
    }

    public static GetAwardUi GetAwardUi()
    {
        var page = WonPage(GameText.GetText("Label_Awards_Won"));
        var stars = Picture(null).On(page.Title.Actor.Parent!);
        stars.KeepsAspect = true;
        stars.Rect.Height = 64;
        return page.Actor.Add(new GetAwardUi { Page = page, Stars = stars });
    }

    /// <summary>Somebody has joined the user.</summary>
    public static WonPage NewTeammate() => WonPage(GameText.GetText("Label_Won_Title"));

    /// <summary>One present that was received. Make it anew for each.</summary>
    /// <param name="title">What an award is called; everything else has its own name.</param>
    public static Dialog OneReceive(PRESENT_TYPE type, int itemId, int amount, string title = "")
    {
        var count = amount.ToString("N0", CultureInfo.CurrentCulture);
        // The names of coins follow the number without a space.
        var (picture, plate, name) = type switch
        {
            PRESENT_TYPE.FreeCoin => (LoadAssetUtility.LoadItemIcon("Icon_ItemZC"), "", count + GameText.GetText("Word_NameZG")),
            PRESENT_TYPE.PaidCoin => (LoadAssetUtility.LoadItemIcon("Icon_ItemZR"), "", count + GameText.GetText("Word_NameZR")),
            PRESENT_TYPE.Emblem => (LoadAssetUtility.LoadItemIcon("Icon_Emblem"), count, title),
            _ => (LoadAssetUtility.LoadItemIcon(itemId), count, MasterDataManager.Instance?.GetItemMaster(itemId)?.Names.ToLString() ?? "")
        };
        var close = Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, SystemText.GetText("Close"));
        var dialog = ItemDialog(picture, plate, GameText.GetText("Label_Present_Received"), TextTags.Literal(name), null, close);
        close.OnReactionComplete = _ => dialog.Run(dialog.Close);
        return dialog;
    }

    /// <summary>Presents don't fit into the bag. Both actions come when the dialog is closed.</summary>
    /// <param name="confirm">Leads to more room.</param>
    public static Dialog LackOfSpace(Action back, Action confirm)
    {
        var no = Button<SimplePressButton>(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Word_Return"));
        var yes = Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Items_MoreRoom"));
        var dialog = Dialog("bag", GameText.GetText("Label_Items_FullTitle"), GameText.GetText("presentBox_CantReceiveItem_limit"), null, no, yes);
        no.OnReactionComplete = _ => Leave(back);
        yes.OnReactionComplete = _ => Leave(confirm);
        return dialog;

        void Leave(Action action) => dialog.Run(async () =>
        {
            await dialog.Close();
            action();
        });
    }

    /// <summary>The name of what was won and a line about it stand on a card.</summary>
    static WonPage WonPage(string word)
    {
        var root = Group("WonPage");
        var panel = Panel(root, PanelMotion.Fade);
        var content = Group("Content");
        content.SetParent(root);
        var background = Picture(Draw.WinPage(), takesTouches: true).On(content).Fill().Actor.Add(new SimplePressButtonPane());
        Moving("Rays", 1080, seconds => Draw.Burst(seconds, 0.5f, 0.41f)).On(content).Fill();
        Moving("Confetti", 1080, seconds => Draw.Confetti(seconds)).On(content).Fill();
        var banner = Picture(Draw.Banner(word, size: 190)).On(content).Across(130, 240, 60);
        banner.KeepsAspect = true;
        var thing = Picture(null).On(Picture(Draw.Flat(Palette.Chalk0, 285)).On(content).Pin(Corner.Top, 0, -494, 570, 570)).Fill(20, 20, 20, 20);
        thing.KeepsAspect = true;

        var card = Picture(Draw.Card(48)).On(content).Across(1150, 268, 90);
        card.Actor.Add(new VerticalLayout { Padding = new(52, 36), Spacing = 10, StretchesChildren = true, Alignment = Corner.Left });
        var title = Text(TextStyles.Heading with { Size = 84 }, word).On(card);
        var text = Text(TextStyles.BodyL, word).On(card);
        text.ReadsTags = true;
        var close = Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Common_Close")).On(content).Across(1712, 124, 48);
        close.Actor.Add(new KeyRole(KeyMeaning.Leave));
        return root.Add(new WonPage
        {
            Panel = panel,
            Content = content,
            Word = banner,
            Thing = thing,
            Title = title,
            Text = text,
            BgButton = background,
            CloseButton = close
        });
    }
}
