/*
 * Lists dialogs about people and places as samples for DialogsScene, with long names and different
 * scripts to try the layout.
 */
namespace Vesk;

/// <summary>Names, clothes, requests and places.</summary>
public sealed class DialogsPeopleScene : DialogsScene
{
    public override string Name => "DialogsPeople";

    /// <summary>
    /// The long stadium name needs room to wrap, for which Show allows titles three lines.
    /// "Maximiliane &lt;3" is filled in through GameText.GetText, as names in messages should be.
    /// </summary>
    protected override IEnumerable<Action<Dialogs>> Samples =>
    [
        dialogs => dialogs.OpenStadiumTwoButtonMessageDialog(
            "Estádio Maximiliane Königsbrunner-Oberhausen", GameText.GetText("ChangeHomeStadium", "Maximiliane"), No, Yes),
        dialogs => dialogs.OpenUserNameChangeMessageDialog(GameText.GetText("Label_MyPage_NewName"), "みかづき", Back, GameText.GetText("OK"), null),
        dialogs => dialogs.OpenFriendRequestMessageDialog(
            null, "Maximiliane Königsbrunner-Oberhausen", "LV 37", GameText.GetText("Follower_RequestFinish", "Maximiliane <3"), Ok),
        dialogs => dialogs.OpenAvatarChangeMessageDialog(GameText.GetText("AvatarChange_ChangeMessage"), No, Yes)
    ];
}
